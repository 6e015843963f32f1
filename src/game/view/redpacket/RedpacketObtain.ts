/*
 * Lists every kind of packet from the reference table in a dialog; it takes no arguments and asks
 * the server for nothing.
 */
import { RedpacketObtainUI } from '@gen/ui/redpacket/RedpacketObtainUI';
import { RedpacketMgr } from '@/data/ref/RedpacketMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** All kinds of packets, and what brings them. */
export class RedpacketObtain extends BaseMediator<RedpacketObtainUI> {
  static readonly NAME = 'RedpacketObtain';

  init() {
    this.toDialog();
    this.setViewComponent(new RedpacketObtainUI());
  }

  override onInitUI() {
    this.ui.list.array = RedpacketMgr.it.getAllRefs();
  }
}
