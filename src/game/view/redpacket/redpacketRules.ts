import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { RedpacketMgr } from '@/data/ref/RedpacketMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** The type of packets that only a guild's members can take. */
export const GUILD_PACKET = 2;

export const packetRef = ({ refId }: net.CmdRedPacketVO) => RedpacketMgr.it.getRedPacketRefById(refId)!;

/** A guild's packet needs a guild. */
export const fitsGuild = (packet: net.CmdRedPacketVO) =>
  packetRef(packet).type !== GUILD_PACKET || GlobalData.player.guildId > 0;

export const dailyLimit = () => Number.parseInt(ConstantRefMgr.it.getConstantRefById('redPacketDailyCount')!.value, 10);

export const isFinished = ({ baseInfo, takeInfo }: net.CmdRedPacketInfoVO) =>
  takeInfo.length >= packetRef(baseInfo!).count;

export const endOf = ({ expireTime }: net.CmdRedPacketInfoVO) => expireTime * 1000;

export const isExpired = (packet: net.CmdRedPacketInfoVO) => endOf(packet) < TimerUtils.serverTime;

export const takeOf = ({ takeInfo }: net.CmdRedPacketInfoVO, playerId: number) =>
  takeInfo.find(take => take.playerInfo!.playerId === playerId);

/** What can be taken comes first, then what was taken, what is empty, and what is over. */
export function orderOf(packet: net.CmdRedPacketInfoVO, playerId: number) {
  if (isExpired(packet)) return 2;
  if (isFinished(packet)) return 1;
  return takeOf(packet, playerId) ? 0 : -1;
}
