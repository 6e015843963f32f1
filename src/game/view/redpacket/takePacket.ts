import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RedPacketProxy } from './RedPacketProxy';
import { dailyLimit, isExpired, isFinished, takeOf } from './redpacketRules';

/** Who has got how much; `fresh` when the player has just opened it. */
export const showTakes = (packet: net.CmdRedPacketInfoVO, fresh = false) =>
  openView(async () => (await import('./RedpacketGrabInfoDialog')).RedpacketGrabInfoDialog, [packet, fresh]);

/** Reaches for a share, and shows how it went. */
export async function takeShare({ baseInfo, playerInfo }: net.CmdRedPacketInfoVO) {
  await RedPacketProxy.re.sendRedPacketTakeReward(baseInfo!.uniqueId, playerInfo!.playerId);
  return showTakes(RedPacketProxy.re.getPacket(baseInfo!.uniqueId)!, true);
}

/** Whether a tap on a packet can still bring anything; when not, the player sees why. */
export function canTake(packet: net.CmdRedPacketInfoVO) {
  const { playerId } = GlobalData.player;
  const isKnown = packet.playerInfo!.playerId === playerId || takeOf(packet, playerId);
  if (isKnown || isFinished(packet) || isExpired(packet)) {
    if (!isKnown) UIHelper.showTips(isFinished(packet) ? Language.m278 : Language.w248);
    showTakes(packet);
    return false;
  }
  if (RedPacketProxy.re.canReceivedRedPacket < dailyLimit()) return true;
  UIHelper.showTips(Language.kk38);
  return false;
}

/** A packet of which the chat tells. */
export async function openPacket(uniqueId: number) {
  const packet = await RedPacketProxy.re.sendRedPacketInfo(uniqueId);
  if (canTake(packet)) {
    await openView(async () => (await import('./RedpacketReceiveDialog')).RedpacketReceiveDialog, packet);
  }
}
