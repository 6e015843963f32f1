/*
 * Drives the box for red packets in the city: how many can be taken, and whether the player has
 * one to hand out. The numbers come from RedPacketProxy; each notification listed here leads to a
 * fresh draw(), provided the feature is open. Two of the pushes can also open a dialog: a new
 * packet of his own that is large enough, and an untouched one from a friend.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import type { Notification } from '@/qj/facade/Notification';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { openPackets } from './openPackets';
import { RedPacketProxy } from './RedPacketProxy';
import type { RedpacketBox } from './RedpacketBox';
import { RedpacketReceiveDialog } from './RedpacketReceiveDialog';
import { RedpacketSendDialog } from './RedpacketSendDialog';
import { packetRef } from './redpacketRules';

/** From so many diamonds on a packet is worth a moment of its own. */
const BIG = 150;

/** Tells who is in the city of red packets. */
export class WidgetRedpacket extends SMediator<RedpacketBox> {
  static readonly NAME = 'WidgetRedpacket';

  override listNotificationInterests() {
    // FuncOpenBc is here because everything is ignored while the feature is closed; without it the
    // box would wait for some other packet news before its first drawing.
    return [
      CmdCode.RedPacketList,
      CmdCode.RedPacketTakeReward,
      CmdCode.RedPacketPersonalList,
      CmdCode.RedPacketSend,
      CmdCode.RedPacketSendBc,
      CmdCode.RedPacketNewBc,
      CmdCode.FuncOpenBc,
    ];
  }

  override handleNotification(notification: Notification) {
    if (!OpenMgr.it.checkOpenId(eOpenRefId.Redpacket)) return;
    this.draw();
    if (notification.getName() === CmdCode.RedPacketNewBc) this.offer(notification.getBody());
    if (notification.getName() === CmdCode.RedPacketSendBc) this.invite(notification.getBody());
  }

  override onAwake() {
    super.onAwake();
    UIHelper.bindClick(this.owner, openPackets);
    // The packets on offer are requested by the proxy with its daily data; his own have to be
    // asked for here, or canSend() would know of none but those pushed since.
    RedPacketProxy.re.sendRedPacketPersonalList();
  }

  private draw() {
    // The count is capped by what is left of the day: with 5 open packets and 2 shares left it
    // shows 2.
    this.owner.show(RedPacketProxy.re.getMinCount(), RedPacketProxy.re.canSend());
    // Sent after show(), which sets the waits flag of the box, so a listener that reads the flag
    // finds the new value.
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private offer(packet: net.CmdRedPacketVO) {
    // The lesson leads to it.
    if (packetRef(packet).diamondCount < BIG || GuideNewProxy.re.isToTeach(eOpenRefId.Redpacket)) return;
    // A packet of exactly 150 diamonds qualifies, one of 149 doesn't. The list around the packet
    // is what RedpacketSendDialog expects as its arguments.
    ViewMgr.it.updateBackMainCityOpen([{ view: RedpacketSendDialog, args: [packet] }]);
  }

  /** Friends come to the door with theirs. */
  private invite(packet: net.CmdRedPacketInfoVO) {
    // The same push also brings later states of a packet. Those with a take are skipped, so a
    // friend's packet isn't held out again each time somebody takes a share.
    if (packet.takeInfo.length || !FriendProxy.re.getFriendInfo(packet.playerInfo!.playerId)) return;
    ViewMgr.it.updateBackMainCityOpen([{ view: RedpacketReceiveDialog, args: packet }]);
  }
}
