import { net } from '@gen/net';
import { GameServerMsgRefMgr } from '@/data/ref/GameServerMsgRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { TAKEN_BACK } from './chatRules';
import { describeShare, lineOf } from './chatShares';
import { MsgUtil } from './MsgUtil';

const { World, Guild, System, Private, kuaFu } = net.ChatChannel;

export class ChatUtils {
  static readonly CHAT_FONTSIZE_COM = 22;
  /** What rolled over the city, by the line that it has left: this leads to the same. */
  static readonly notices = new WeakMap<net.CmdChatVO, net.CmdChatVO>();
  /** The tab that the player looked at last. */
  static curChatTab = 0;
  /** The tabs in their order, and the channels that each shows. */
  static readonly chatChannels = [[kuaFu], [World], [Guild], [System], [Private]];

  static createCmdChat(
    channel: net.ChatChannel,
    msg: string,
    playerId: number,
    playerPersonality: net.CmdPlayerPersonality[],
    type: net.ChatType,
    playerName: string,
    identityRefId: number,
    vipLevel: number,
    data: string,
    level: number,
    sendTime = TimerUtils.serverTime,
    isRevoke?: boolean,
  ) {
    const sender = Object.assign(new net.CmdChatPlayer(), {
      playerId,
      playerName,
      vipLevel,
      playerPersonality,
      identityRefId,
      level,
    });
    return Object.assign(new net.CmdChatVO(), { channel, type, msg, data, sendTime, isRevoke, sender });
  }

  static createPlayer(
    playerId: number,
    playerName: string,
    vipLevel: number,
    isReader: boolean,
    lastMsg: string,
    lastSendTime: number,
    playerPersonality: net.CmdPlayerPersonality[],
    level: number,
    notReadCount = 0,
  ) {
    return Object.assign(new net.CmdPrivateChatTab(), {
      playerId,
      playerName,
      vipLevel,
      isReader,
      lastMsg,
      lastSendTime,
      playerPersonality,
      level,
      notReadCount,
    });
  }

  /** What a message says, as plain text. */
  static textOf(chat: net.CmdChatVO) {
    if (chat.isRevoke) return TAKEN_BACK;
    if (chat.type !== net.ChatType.GameServerMsg) return chat.msg;
    const row = GameServerMsgRefMgr.it.getGameServerMsgRefById(Number(chat.msg));
    return row ? MsgUtil.parseSystemMsg(row.msg, ChatUtils.argsOf(chat)) : chat.msg;
  }

  /** The little HTML of a message: what players wrote stays text, whatever it looks like. */
  static parseMsg(_chat: Pick<net.CmdChatVO, 'channel' | 'msg'>, text: string) {
    return MsgUtil.parseFace(text).replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
  }

  /** What the sender shows to the others, if the message is more than words. */
  static shareOf(chat: net.CmdChatVO) {
    if (chat.isRevoke || chat.type !== net.ChatType.GameServerMsg) return;
    const row = GameServerMsgRefMgr.it.getGameServerMsgRefById(Number(chat.msg));
    return row && describeShare(row.name, ChatUtils.argsOf(chat), chat);
  }

  /** Opens what a line of the town speaks of; nothing when it is only words. */
  static linkOf(line: net.CmdChatVO) {
    const chat = ChatUtils.notices.get(line) ?? line;
    if (chat.sender || chat.type !== net.ChatType.GameServerMsg) return;
    const row = GameServerMsgRefMgr.it.getGameServerMsgRefById(Number(chat.msg));
    const open = row && lineOf(row.name);
    return open && (() => open(ChatUtils.argsOf(chat)));
  }

  private static argsOf({ data }: net.CmdChatVO) {
    return data ? data.split('&') : [];
  }
}
