/*
 * Lists the packets of others and how many the player can still take today. `askServer` requests
 * the list, while `draw` reads everything afresh from RedPacketProxy and the rules, so it can run
 * again whenever one of the listed commands comes in.
 */
import { CmdCode } from '@gen/net';
import { RedpacketReceiveSubUI } from '@gen/ui/redpacket/sub/RedpacketReceiveSubUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { RedPacketProxy } from '../RedPacketProxy';
import { dailyLimit, orderOf } from '../redpacketRules';

/** What others offer. */
export class RedpacketReceiveSub extends BaseSubMediator<RedpacketReceiveSubUI> {
  static readonly NAME = 'RedpacketReceiveSub';

  init() {
    this.setViewComponent(new RedpacketReceiveSubUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSendBc, CmdCode.RedPacketList, CmdCode.RedPacketSend, CmdCode.RedPacketTakeReward];
  }

  override onInitUI() {
    this.ui.boxEmpty.lbEmpty.text = Language.m273;
  }

  override askServer() {
    RedPacketProxy.re.sendRedPacketList();
  }

  override draw() {
    const { ui } = this;
    const { re } = RedPacketProxy;
    // Names `packets` only for its type, which is why it can stand before the declaration.
    const order = (packet: (typeof packets)[0]) => orderOf(packet, GlobalData.player.playerId);
    const packets = re.getRedpacketReceivedArr();
    ui.lbLeft.text = `今天还能抢 ${dailyLimit() - re.canReceivedRedPacket}/${dailyLimit()} 个`;
    // The group decides first: an open packet (-1) stands before a taken one (0) even if it ends
    // sooner. Within a group the one that ends last leads. The sort changes the array that the
    // proxy returned.
    ui.list.array = packets.sort((a, b) => order(a) - order(b) || b.expireTime - a.expireTime);
    ui.boxEmpty.visible = !packets.length;
  }
}
