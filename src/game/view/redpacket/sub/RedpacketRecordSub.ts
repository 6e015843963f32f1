/*
 * Lists the packets that the player has handed out, or an empty box when there are none. The
 * request for his personal packets is the same one that RedpacketSendSub makes; here `draw` takes
 * the records from the proxy instead of the packets still in hand.
 */
import { CmdCode } from '@gen/net';
import { RedpacketRecordSubUI } from '@gen/ui/redpacket/sub/RedpacketRecordSubUI';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { RedPacketProxy } from '../RedPacketProxy';

/** What became of the packets that the player handed out. */
export class RedpacketRecordSub extends BaseSubMediator<RedpacketRecordSubUI> {
  static readonly NAME = 'RedpacketRecordSub';

  init() {
    this.setViewComponent(new RedpacketRecordSubUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSend, CmdCode.RedPacketSendBc, CmdCode.RedPacketPersonalList];
  }

  override askServer() {
    RedPacketProxy.re.sendRedPacketPersonalList();
  }

  override draw() {
    const { records } = RedPacketProxy.re;
    this.ui.list.array = records;
    this.ui.boxEmpty.visible = !records.length;
  }
}
