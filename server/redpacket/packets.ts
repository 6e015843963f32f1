import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RedpacketMgr } from '@/data/ref/RedpacketMgr';
import { GUILD_PACKET } from '@/game/view/redpacket/redpacketRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { describeSpeaker, post, postAs } from '../chat/channels';
import { writeEmail } from '../features/email';
import { hasFunction } from '../features/funcOpen';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { tally } from '../stats';
import { pickUnheard, readWords } from '../words';

const { World, Guild, System } = net.ChatChannel;
const HOUR = 3600_000;
const OPEN_TIME = 8 * HOUR;
/** Who handed one out can look it up for so long. */
const KEPT = 3 * TimerUtils.oneDayMilliseconds;
/** From so many diamonds on the whole city hears of it. */
const BIG = 200;

/** Occasions of wishes that fit any packet. */
const ANY_TIME = ['any', 'thanks', 'friend'];
const BLESSINGS = readWords<'kind' | 'occasion' | 'text'>('blessings').filter(({ kind }) => kind === 'blessing');

const packets = shared('packets', {
  refId: 0,
  senderId: 0,
  /** The guild for which it is; none when it is for everybody. */
  guildId: 0,
  blessing: '',
  sentAt: 0,
  expireTime: 0,
  /** What the next ones get. */
  shares: [] as number[],
  takes: [] as { playerId: number; diamonds: number; time: number }[],
  /** Who looked into it when it was empty. */
  late: [] as number[],
  /** What nobody took went back. */
  isOver: false,
});
export type Packet = ReturnType<typeof packets.of>;

/** Luck decides, but nobody goes away empty, and nothing is left. */
export function share(diamonds: number, count: number, random = Math.random) {
  let left = diamonds;
  return Array.from({ length: count }, (_, i) => {
    const others = count - i - 1;
    const most = Math.min(Math.floor((2 * left) / (others + 1)), left - others);
    const part = others ? 1 + Math.floor(random() * most) : left;
    left -= part;
    return part;
  });
}

export const isOpen = (player: Player, { shares, expireTime }: Packet) => shares.length > 0 && player.now <= expireTime;
export const isFor = ({ guildId, playerId }: Player, packet: Packet) =>
  packet.senderId !== playerId && (!packet.guildId || packet.guildId === guildId);
export const hasTaken = ({ playerId }: Player, { takes }: Packet) => takes.some(take => take.playerId === playerId);

export const allPackets = (player: Player) => packets.all(player);
export const findPacket = (player: Player, id: number) => packets.find(player, id) ?? refuse(ResultCode.packetExpired);

export function describePacket(player: Player, packet: Packet): net.ICmdRedPacketInfoVO {
  const whoIs = (id: number) => describeSpeaker(player.world.players.get(id)!);
  return {
    baseInfo: { uniqueId: packet.id, refId: packet.refId },
    playerInfo: whoIs(packet.senderId),
    expireTime: Math.floor(packet.expireTime / 1000),
    takeInfo: packet.takes.map(({ playerId, diamonds, time }) => ({ playerInfo: whoIs(playerId), diamonds, time })),
    blessing: packet.blessing,
  };
}

function tellOf(player: Player, packet: Packet) {
  const push = { packet: describePacket(player, packet) };
  if (!packet.guildId) return player.pushToAll(CmdCode.RedPacketSendBc, push);
  for (const one of player.everybody) {
    if (one.guildId === packet.guildId && one.hears) one.push(CmdCode.RedPacketSendBc, push);
  }
}

/** A wish for the occasion, or, when it lies in the street already, one that always fits. */
function bless(sender: Player, occasion: string) {
  const heard = allPackets(sender)
    .toSorted((a, b) => a.sentAt - b.sentAt)
    .map(({ blessing }) => blessing);
  const fitting = BLESSINGS.filter(blessing => blessing.occasion === occasion && !heard.includes(blessing.text));
  const others = BLESSINGS.filter(blessing => ANY_TIME.includes(blessing.occasion));
  return pickUnheard(fitting.length ? fitting : others, heard)?.text;
}

/** From now on others can reach for it. */
export function handOut(sender: Player, refId: number, id = sender.newId()) {
  const { type, diamondCount, count, occasion, name } = RedpacketMgr.it.getRedPacketRefById(refId)!;
  const isForGuild = type === GUILD_PACKET;
  if (isForGuild && !sender.guildId) refuse(ResultCode.packetNoGuild);
  const packet = Object.assign(packets.of(sender, id), {
    refId,
    senderId: sender.playerId,
    guildId: isForGuild ? sender.guildId : 0,
    blessing: bless(sender, occasion) ?? name,
    sentAt: sender.now,
    expireTime: sender.now + OPEN_TIME,
    shares: share(diamondCount, count),
  });
  postAs(sender, isForGuild ? Guild : World, 'packet', id, refId, packet.blessing);
  if (!isForGuild && diamondCount >= BIG) post(sender, net.ChatChannel.Rolling, 'packetNews', sender.nickname);
  tellOf(sender, packet);
  return packet;
}

/** The next share goes to whoever is first. */
export function takeShare(player: Player, packet: Packet, time = player.now) {
  const diamonds = packet.shares.pop() ?? refuse(ResultCode.packetEmpty);
  packet.takes.push({ playerId: player.playerId, diamonds, time });
  if (!packet.shares.length) cheer(player, packet);
  tellOf(player, packet);
  return diamonds;
}

/** The city hears of the luck of real players, and of who was lucky with what they gave. */
function cheer(player: Player, { senderId, takes, guildId }: Packet) {
  const best = takes.reduce((a, b) => (b.diamonds > a.diamonds ? b : a));
  const winner = player.other(best.playerId) ?? player;
  if (!isResident(winner)) tally(winner, 'luckiest');
  const isNews = !isResident(winner) || !isResident(player.world.players.get(senderId)!);
  if (!guildId && isNews) post(player, System, 'luck', winner.nickname, best.diamonds);
}

/** Real players who may still want a share: those of whom something was seen within a day. */
export const expected = (player: Player, packet: Packet) =>
  player.everybody.filter(
    one =>
      !isResident(one) &&
      isFor(one, packet) &&
      !hasTaken(one, packet) &&
      (one.session?.socket || player.now - one.lastOfflineTime < TimerUtils.oneDayMilliseconds) &&
      hasFunction(one, eOpenRefId.Redpacket),
  ).length;

/** What nobody took goes back by mail, and what is long over is forgotten. */
export function clearPackets(player: Player) {
  for (const { id, expireTime, isOver } of packets.all(player)) {
    if (player.now <= expireTime) continue;
    if (!isOver) giveBack(player, packets.find(player, id)!);
    if (player.now > expireTime + KEPT) packets.remove(player, id);
  }
}

function giveBack(player: Player, packet: Packet) {
  packet.isOver = true;
  const count = packet.shares.reduce((sum, diamonds) => sum + diamonds, 0);
  const sender = count ? player.other(packet.senderId) : undefined;
  if (sender) writeEmail(sender, '红包过期没抢完', { count });
}
