/*
 * Handles what players send to and read from the chat channels. A sent message passes the checks
 * on channel, text and pace, is paid for if it is a horn, then is delivered and counted, and at
 * last told to the hearers that other features registered. Reading first calls the registered
 * readers, then counts what is unread and adds the senders' pranks. Private letters are written
 * and taken back through their own module, the other channels through the shared one. The pace and
 * the reading marks live on the player.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { GameServerMsgRefMgr } from '@/data/ref/GameServerMsgRefMgr';
import { REGRET_MS } from '@/game/view/chat/chatRules';
import { StringUtil } from '@/qj/util/StringUtil';
import { post, readableBy, reading, say, withdraw } from '../chat/channels';
import { checkText } from '../checkText';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkSilence } from '../spokesman/punishments';
import { tally } from '../stats';
import { checkOpen } from './funcOpen';
import { describePrank, prankOf } from './prank';
import { takeBackPrivate, writeTo } from './privateChat';

const { World, Guild, Private, Horn, kuaFu } = net.ChatChannel;
/** So many messages in so many milliseconds are a talk; more are a flood. */
const TALK = 5;
const TALK_TIME = 10_000;

const state = {
  /** When the last messages were sent. */
  spokeAt: [] as number[],
  ...reading,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)!.value;

type Hearer = (speaker: Player, channel: net.ChatChannel, text: string, targetId?: number) => void;
/**
 * Both lists are filled once for the whole server, not per player, and are called in the order of
 * registration.
 */
const hearers: Hearer[] = [];

/** Calls back when a player has said something. */
export const onChat = (hearer: Hearer) => hearers.push(hearer);

type Reader = (reader: Player, channel: net.ChatChannel) => void;
const readers: Reader[] = [];

/** Calls back before a player reads what was said in a channel. */
export const onRead = (reader: Reader) => readers.push(reader);

/** The text as it may be said, on one line. */
function checked(text: string) {
  // Runs of control characters, private-use characters and white space become one blank, so a
  // message cannot break the line.
  const words = text.replace(/[\p{Cc}\p{Co}\s]+/gu, ' ').trim();
  const length = StringUtil.getUtf8len(words);
  const longest = constant('CHAT_MSG_MAX_LEN');
  if (length < Number(constant('CHAT_MSG_MIN_LEN')) || length > Number(longest)) refuse(ResultCode.chatLength, longest);
  checkText(words);
  return words;
}

export function checkPace(player: Player) {
  // Times ahead of now, left over when the clock was set back, are dropped; otherwise they would
  // count as recent until the clock caught up.
  const recent = player.spokeAt.filter(time => player.now - time < TALK_TIME && time <= player.now);
  if (recent.length >= TALK) refuse(ResultCode.chatFlood);
  // Old times are dropped here too, so the list holds at most five.
  player.spokeAt = [...recent, player.now];
}

/**
 * Channels that are absent here, such as System, can be read but not written to by players.
 */
const CHANNELS: Partial<Record<net.ChatChannel, number>> = {
  [World]: eOpenRefId.chat,
  [Guild]: eOpenRefId.chat,
  [Horn]: eOpenRefId.chat,
  [Private]: eOpenRefId.privateChat,
  [kuaFu]: eOpenRefId.kfChat,
};

export function checkChannel(player: Player, channel: net.ChatChannel) {
  const fnId = CHANNELS[channel] ?? refuse(ResultCode.badRequest);
  checkOpen(player, fnId);
  if (channel === Guild && !player.guildId) refuse(ResultCode.chatNoGuild);
  checkSilence(player, channel);
}

/**
 * The prank is looked up at reading time and put on a copy, so old messages show what the sender
 * wears now and the stored ones stay unchanged.
 */
const withPrank = (player: Player, chat: net.ICmdChatVO) => {
  const sender = chat.sender && player.world.players.get(chat.sender!.playerId);
  return sender ? { ...chat, sender: { ...chat.sender!, ...prankOf(sender) } } : chat;
};

export const chat = feature(FOR_ALL, state, {
  SendChat(player, { channel, msg, targetPlayerId }) {
    checkChannel(player, channel);
    const text = checked(msg);
    // Comes after the text check, so a text that was refused does not use up the pace, and before
    // the horn is paid, so a flood costs nothing.
    checkPace(player);
    if (channel === Horn) {
      player.pay(constant('hornCost'));
      tally(player, 'horns');
    }
    if (channel === Private) writeTo(player, targetPlayerId ?? refuse(ResultCode.chatNoTarget), text);
    else say(player, channel, text);
    tally(player, 'messages');
    // Hearers come last, when the message is delivered; a refused one never reaches them.
    for (const hear of hearers) hear(player, channel, text, targetPlayerId);
  },

  GetChat(player, { channel }) {
    // The pranks that he has left come with the talk of the town.
    if (channel === World) player.push(CmdCode.PlayerPrankBc, { prank: describePrank(player) });
    // Has to run before the messages are fetched, so that what a reader adds is already among
    // them.
    for (const prepare of readers) prepare(player, channel);
    const messages = readableBy(player, channel);
    // A channel that was never marked as read counts from the player's registration, so older talk
    // is not unread for a newcomer. His own messages do not count either.
    const since = player.readUntil[channel] ?? player.registerTime;
    const unread = messages.filter(({ sendTime, sender }) => sendTime > since && sender?.playerId !== player.playerId);
    return {
      chats: messages.map(chat => withPrank(player, chat)),
      lastReadInfos: [{ channel, notReadCount: unread.length }],
    };
  },

  SetChatRead(player, { channel, sendTime }) {
    if (!(channel in net.ChatChannel)) refuse(ResultCode.badRequest);
    // The mark is a time, not a message: everything up to and including sendTime counts as read.
    player.readUntil[channel] = sendTime;
  },

  ChatTakeBack(player, { channel, sendTime, targetPlayerId }) {
    if (player.now - sendTime > REGRET_MS) refuse(ResultCode.chatTooLate);
    if (channel === Private) takeBackPrivate(player, targetPlayerId ?? refuse(ResultCode.badRequest), sendTime);
    else if (!withdraw(player, channel, sendTime)) refuse(ResultCode.badRequest);
  },

  /** Players choose among the rows that are made for it; who does it to whom is the server's to say. */
  ChatRefMsg(player, { msgRefId, channel, targetId }) {
    const row = GameServerMsgRefMgr.it.getGameServerMsgRefById(msgRefId);
    const target = player.world.players.get(targetId);
    // Besides unknown rows and targets, greeting oneself is refused, as is any channel but World
    // and Guild.
    if (!row?.byPlayers || !target || target === player || (channel !== World && channel !== Guild)) {
      refuse(ResultCode.badRequest);
    }
    checkChannel(player, channel);
    checkPace(player);
    post(player, channel, row.name, player.nickname, target.nickname);
  },
});
