import { CmdCode, net } from '@gen/net';
import { GameServerMsgRefMgr } from '@/data/ref/GameServerMsgRefMgr';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { isSilenced } from '../spokesman/punishments';

const { World, Guild, System, kuaFu, Horn, RollingAndWorld, RollingAndSystem } = net.ChatChannel;
const { NormalMsg, GameServerMsg } = net.ChatType;
/** Who comes later reads so much of what was said. */
const KEPT = 100;
/** Of the lines that were told to him alone. */
const WHISPERS_KEPT = 30;

const rooms = shared('chats', { messages: [] as net.ICmdChatVO[] });

/** Where a channel leaves its messages. What only rolls by stays nowhere. */
const KEPT_IN: Partial<Record<net.ChatChannel, net.ChatChannel>> = {
  [World]: World,
  [Guild]: Guild,
  [System]: System,
  [kuaFu]: kuaFu,
  [Horn]: World,
  [RollingAndWorld]: World,
  [RollingAndSystem]: System,
};

/** The messages of a channel; nothing for a guild's while the player is in none. */
export function roomOf(player: Player, channel: net.ChatChannel) {
  const id = channel === Guild ? player.guildId : KEPT_IN[channel];
  return id ? rooms.of(player, id) : undefined;
}

/** What was said in a channel, the latest last. */
export const heardIn = (player: Player, channel: net.ChatChannel) =>
  roomOf(player, channel)?.messages.map(({ msg }) => msg) ?? [];

export const reading = {
  /** The time of the newest message that somebody has read in each channel. */
  readUntil: {} as Partial<Record<net.ChatChannel, number>>,
  /** The last lines of the town that were told to him alone. */
  whispers: [] as net.ICmdChatVO[],
};

/** All that a player finds in a channel, the latest last. */
export function readableBy(player: Player, channel: net.ChatChannel) {
  const said = roomOf(player, channel)?.messages ?? [];
  if (channel !== System) return said;
  const readUntil = player.readUntil[System] ?? 0;
  const whispers = player.whispers.map(line => ({ ...line, isRead: line.isRead || line.sendTime <= readUntil }));
  return [...said, ...whispers].sort((a, b) => a.sendTime - b.sendTime);
}

/** Somebody has come into a guild or left his: its talk is another one, and what was said before he came is no news. */
export function changeGuildTalk(player: Player) {
  player.readUntil[Guild] = player.now;
  player.push(CmdCode.ChatAllBc, { channel: Guild });
}

export const describeSpeaker = (player: Player): net.ICmdChatPlayer => ({
  playerId: player.playerId,
  playerName: player.nickname,
  vipLevel: player.vipLevel,
  playerPersonality: player.playerPersonality,
  identityRefId: player.identityRefId,
  level: player.level,
});

/** Everybody who is in a channel hears something. */
function tellChannel<C extends Parameters<Player['push']>[0]>(
  player: Player,
  channel: net.ChatChannel,
  code: C,
  message: Parameters<typeof player.push<C>>[1],
) {
  if (channel !== Guild) return player.pushToAll(code, message);
  // Who has left his guild before he spoke talks to nobody.
  for (const one of player.everybody) {
    if (one.guildId && one.guildId === player.guildId && one.hears) one.push(code, message);
  }
}

function speak(player: Player, chat: Omit<net.ICmdChatVO, 'sendTime'>) {
  const room = roomOf(player, chat.channel);
  // Who spoke and when is all by which a message is known.
  const sendTime = Math.max(player.now, (room?.messages.at(-1)?.sendTime ?? 0) + 1);
  const said = { ...chat, sendTime };
  spread(player, said);
  if (chat.channel === kuaFu) callOver(player, said);
}

function spread(player: Player, said: net.ICmdChatVO) {
  const room = roomOf(player, said.channel);
  // Who reads it later sees it in the list, and no notice rolls again.
  const kept = { ...said, channel: KEPT_IN[said.channel]! };
  if (room) room.messages = [...room.messages, kept].slice(-KEPT);
  tellChannel(player, said.channel, CmdCode.ChatBc, { chat: said });
}

/** The neighbouring cities hear it, too. A stranger is nobody whom they know by his number. */
function callOver(player: Player, said: net.ICmdChatVO) {
  const sender = { ...said.sender!, playerId: -said.sender!.playerId, serverName: player.world.name };
  inNeighbours(player, host => spread(host, { ...said, sender }));
}

/** Does something in the other cities, each through somebody who lives there. */
function inNeighbours(player: Player, task: (host: Player) => void) {
  for (const city of player.world.neighbours) {
    const [host] = city.players.values();
    if (host) player.later(0, () => city.change(undefined, () => task(host)));
  }
}

/** Takes back what a player said, wherever it was heard. Tells whether there was anything. */
export function withdraw(player: Player, channel: net.ChatChannel, sendTime: number) {
  if (channel === kuaFu) inNeighbours(player, host => erase(host, channel, -player.playerId, sendTime));
  return erase(player, channel, player.playerId, sendTime);
}

function erase(player: Player, channel: net.ChatChannel, senderId: number, sendTime: number) {
  const isIt = (chat: net.ICmdChatVO) => chat.sendTime === sendTime && chat.sender?.playerId === senderId;
  const said = roomOf(player, channel)?.messages.find(isIt);
  if (!said) return false;
  Object.assign(said, { isRevoke: true, msg: '', data: '' });
  tellChannel(player, channel, CmdCode.ChatRevokeBc, { channel, senderId, sendTime });
  return true;
}

/** What happened while no real player was here goes into a list afterwards, in the order of time. */
function recall(player: Player, chat: net.ICmdChatVO) {
  const room = rooms.of(player, chat.channel);
  room.messages = [...room.messages, chat].sort((a, b) => a.sendTime - b.sendTime).slice(-KEPT);
}

export function recallTalk(player: Player, msg: string, sendTime: number) {
  if (isSilenced(player, World, sendTime)) return;
  recall(player, { sender: describeSpeaker(player), channel: World, type: NormalMsg, msg, sendTime });
}

/** What somebody of a neighbouring town said. */
export const recallStranger = (player: Player, sender: net.ICmdChatPlayer, msg: string, sendTime: number) =>
  recall(player, { sender, channel: kuaFu, type: NormalMsg, msg, sendTime });

export const recallNews = (player: Player, sendTime: number, row: string, ...args: string[]) =>
  recall(player, { channel: System, ...rowOf(row, args), sendTime });

/** A line of the town that only one player reads, now or when he comes back. What he did himself is no news. */
export function whisper(player: Player, msg: string, isRead = false) {
  if (isResident(player)) return;
  // What has come is known by its time: nothing new is as old as what was read.
  const sendTime = Math.max(player.now, (player.whispers.at(-1)?.sendTime ?? 0) + 1);
  const chat = { channel: System, type: NormalMsg, msg, sendTime, isRead };
  player.whispers = [...player.whispers, chat].slice(-WHISPERS_KEPT);
  player.push(CmdCode.ChatBc, { chat });
}

/** Lines that called him somewhere greet him no more: he has come, or it is over. */
export function hush(player: Player, call: string) {
  const calls = player.whispers.filter(({ msg, isRead }) => !isRead && msg.includes(call));
  for (const line of calls) line.isRead = true;
  if (calls.length) player.push(CmdCode.ChatAllBc, { channel: System });
}

/** A player or resident says something, unless he is silenced. The text is checked by whoever calls. */
export function say(player: Player, channel: net.ChatChannel, msg: string) {
  if (!isSilenced(player, channel)) speak(player, { sender: describeSpeaker(player), channel, type: NormalMsg, msg });
}

/**
 * Tells a channel something: a row of GameServerMsgRef by its name, and what goes into its places.
 *
 *     post(player, net.ChatChannel.System, 'guildFound', guild.name);
 */
export const post = (player: Player, channel: net.ChatChannel, row: string, ...args: (string | number)[]) =>
  speak(player, { channel, ...rowOf(row, args) });

/** The same beside the player's head, as something that he shows to the others: a red packet, an outfit. */
export const postAs = (player: Player, channel: net.ChatChannel, row: string, ...args: (string | number)[]) =>
  speak(player, { sender: describeSpeaker(player), channel, ...rowOf(row, args) });

/** Like `postAs`, for what leads to the one thing that is open now: earlier invitations of this kind lead nowhere. */
export function inviteAs(player: Player, channel: net.ChatChannel, row: string, ...args: (string | number)[]) {
  const { type, msg } = rowOf(row, []);
  const room = roomOf(player, channel);
  if (room) room.messages = room.messages.filter(chat => chat.type !== type || chat.msg !== msg);
  postAs(player, channel, row, ...args);
}

function rowOf(row: string, args: (string | number)[]) {
  const { refId } = GameServerMsgRefMgr.it.getGameServerMsgRefByName(row) ?? refuse(ResultCode.badRequest);
  return { type: GameServerMsg, msg: `${refId}`, data: args.map(arg => `${arg}`.replaceAll('&', '＆')).join('&') };
}
