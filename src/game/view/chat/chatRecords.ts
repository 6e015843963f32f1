import { net } from '@gen/net';
import { eNOTICE_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NoticeVO } from '@/data/NoticeVO';
import { NotifyName } from '@/data/NotifyName';
import { GameServerMsgRefMgr } from '@/data/ref/GameServerMsgRefMgr';
import { EventCenter } from '@/qj/facade/EventCenter';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ChatUtils } from './ChatUtils';
import { MsgUtil } from './MsgUtil';

/** A message of somebody, built here. */
export const written = (channel: net.ChatChannel, msg: string, by: net.ICmdChatPlayer, data = '', time?: number) =>
  ChatUtils.createCmdChat(
    channel,
    msg,
    by.playerId,
    (by.playerPersonality ?? []) as net.CmdPlayerPersonality[],
    net.ChatType.NormalMsg,
    by.playerName,
    by.identityRefId,
    by.vipLevel,
    data,
    by.level,
    time,
  );

export const ownPlayer = (): net.ICmdChatPlayer => ({ ...GlobalData.player, playerName: GlobalData.player.nickname });

/** Somebody with whom the player has not talked yet. */
export const partnerOf = ({ playerId, playerName, vipLevel, playerPersonality, level }: net.CmdChatPlayer) =>
  ChatUtils.createPlayer(playerId, playerName, vipLevel, true, '', TimerUtils.serverTime, playerPersonality, level);

export const prankOf = ({ playerId: targetId, prankOptId, startTime, endTime }: net.CmdChatPlayer) =>
  Object.assign(new net.CmdPrankInfo(), { targetId, prankOptId, startTime, endTime, counts: [] });

/** What rolls over the city: a row of the server's texts, or the text itself. What a player shouts is always his own words. */
export function textOfNotice({ channel, msg, data }: net.CmdChatVO) {
  if (channel === net.ChatChannel.Horn) return msg;
  const template = GameServerMsgRefMgr.it.getGameServerMsgRefById(Number(msg))?.msg;
  return MsgUtil.parseSystemMsg(template ? MsgUtil.parseFace(template) : msg, data ? data.split('&') : [Language.p12]);
}

/** Lets a text run over the city. */
export function roll(text: string, byPlayer: boolean) {
  const html = ChatUtils.parseMsg({ channel: net.ChatChannel.Rolling, msg: text }, text);
  const notice = byPlayer ? NoticeVO.createCustom(html) : NoticeVO.createSystem(html);
  const args = { nType: eNOTICE_TYPE.ROLL_SYSTEM, notice, hasNotice: notice.isOpen() };
  EventCenter.eventAll(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
}
