import { WidgetRedpacketUI } from '@gen/ui/mainCity/item/WidgetRedpacketUI';

/** Somebody who brings red packets into the city, or waits for those that the player can hand out. */
export class RedpacketBox extends WidgetRedpacketUI {
  waits = false;

  /** How many can be taken, and whether there is one to hand out. */
  show(count: number, hasOwn: boolean) {
    this.boxPacket.visible = count > 0;
    this.lbCount.text = `${count}`;
    this.imgTips.visible = hasOwn;
    this.lbName.text = count > 0 ? '抢红包' : '发红包';
    this.waits = count > 0 || hasOwn;
  }
}
