/*
 * Lists the packets the player holds and can hand out, with a button that leads to
 * RedpacketObtain. `askServer` requests his personal packets, and `draw` reads them from
 * RedPacketProxy each time, so the view keeps no list of its own.
 */
import { CmdCode } from '@gen/net';
import { RedpacketSendSubUI } from '@gen/ui/redpacket/sub/RedpacketSendSubUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { RedPacketProxy } from '../RedPacketProxy';
import { RedpacketObtain } from '../RedpacketObtain';

/** What the player can hand out. */
export class RedpacketSendSub extends BaseSubMediator<RedpacketSendSubUI> {
  static readonly NAME = 'RedpacketSendSub';

  init() {
    this.setViewComponent(new RedpacketSendSubUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSend, CmdCode.RedPacketPersonalList, CmdCode.RedPacketNewBc];
  }

  override onInitUI() {
    this.ui.boxEmpty.lbEmpty.text = Language.m272;
    // Bound here and not in `draw`, which runs again with new data.
    bindView(this.ui.btnObtain, RedpacketObtain);
  }

  override askServer() {
    RedPacketProxy.re.sendRedPacketPersonalList();
  }

  override draw() {
    const { ui } = this;
    const packets = RedPacketProxy.re.getRedpacketSendArr();
    ui.list.array = packets;
    ui.boxEmpty.visible = !packets.length;
    // The opposite of the empty box, so the two are never seen together.
    ui.lbFree.visible = packets.length > 0;
  }
}
