import { net } from '@gen/net';
import { pick } from '@/qj/util/chance';
import { heardIn, say } from '../chat/channels';
import type { Player } from '../Player';
import { shared } from '../records';
import { characterOf, isResident, residentsOf } from '../residents';
import { pickUnheard, readWords } from '../words';
import { allPackets, expected, findPacket, handOut, hasTaken, isFor, isOpen, type Packet, takeShare } from './packets';

const HOUR = 3600_000;
/** The town lets real players reach first, and then takes a share now and then. */
const PACE = 20_000;
const AN_HOUR = 2;
/** What residents have to hand out. */
const KINDS = [3, 5, 6, 6];

const ANSWERS = readWords<'kind' | 'occasion' | 'text'>('blessings').filter(({ kind }) => kind === 'answer');

const streets = shared('packetStreet', { hour: 0 });

/** Residents take what is due by now, but leave a share for every real player who may still come. */
function letTownReach(player: Player, packet: Packet) {
  const due = Math.floor((Math.min(player.now, packet.expireTime) - packet.sentAt) / PACE);
  const residents = residentsOf(player);
  const ids = new Set(residents.map(({ playerId }) => playerId));
  let taken = packet.takes.filter(({ playerId }) => ids.has(playerId)).length;
  if (taken >= due || !packet.shares.length) return;
  const kept = expected(player, packet);
  const free = residents.filter(one => isFor(one, packet) && !hasTaken(one, packet));
  while (taken < due && packet.shares.length > kept && free.length) {
    const [one] = free.splice(Math.floor(Math.random() * free.length), 1);
    taken++;
    const diamonds = takeShare(one!, packet, packet.sentAt + taken * PACE);
    if (packet.sentAt + (taken + 1) * PACE > player.now) thank(one!, packet, diamonds);
  }
}

/** Some say what they think of their luck, when it was a real player's packet. */
function thank(one: Player, { senderId, guildId, takes }: Packet, diamonds: number) {
  const sender = one.world.players.get(senderId)!;
  if (isResident(sender) || Math.random() < 0.6) return;
  const best = Math.max(...takes.map(take => take.diamonds));
  const luck = diamonds === best ? 'best' : diamonds > best / 3 ? 'good' : 'small';
  const occasion = characterOf(one)?.temper === 'shy' ? 'shy' : luck;
  const channel = guildId ? net.ChatChannel.Guild : net.ChatChannel.World;
  const fitting = ANSWERS.filter(line => line.occasion === occasion);
  const answer = pickUnheard(fitting, heardIn(one, channel));
  if (answer) one.later(2 + Math.random() * 6, () => say(one, channel, answer.text));
}

/** The town hears of a packet, and comes by and by. */
export function inviteTown(host: Player, { id, shares }: Packet) {
  for (let i = 1; i <= shares.length; i++) {
    host.later((i * PACE) / 1000, () => {
      const packet = findPacket(host, id);
      if (isOpen(host, packet)) letTownReach(host, packet);
    });
  }
}

/** What the town did with all packets while nobody looked. */
export function catchUpWithTown(player: Player) {
  for (const { id, shares, isOver } of allPackets(player)) {
    if (shares.length && !isOver) letTownReach(player, findPacket(player, id));
  }
}

/** In an hour in which somebody is there, residents hand some out themselves. */
export function letTownGive(player: Player) {
  const hour = Math.floor(player.now / HOUR);
  const street = streets.of(player);
  if (street.hour === hour) return;
  street.hour = hour;
  for (let i = 0; i < AN_HOUR; i++) {
    const giver = pick(residentsOf(player));
    giver?.later(30 + Math.random() * 60 + i * 1500, () => inviteTown(giver, handOut(giver, pick(KINDS)!)));
  }
}
