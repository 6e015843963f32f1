import { WidgetRedpacketUI } from '@gen/ui/mainCity/item/WidgetRedpacketUI';

/** Red packets that wait in the city. */
export class RedpacketBox extends WidgetRedpacketUI {
  /** How many can be taken, and whether there is one to hand out. */
  show(count: number, hasOwn: boolean) {
    this.boxPacket.visible = count > 0;
    this.lbCount.text = `${count}`;
    this.imgTips.visible = hasOwn;
    this.visible = count > 0 || hasOwn;
  }
}
