/*
 * Lets players earn red packets by their progress, hand them out to the city and take shares from
 * those of others. A packet first lies in the player's own state; sending it moves it to the
 * shared packets and invites the town. Taking a share goes through a chain of checks, then counts
 * it for the day and grants the diamonds. Old packets are cleared and the town's own gifts are
 * made both hourly and when somebody opens the list.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { RedpacketMgr } from '@/data/ref/RedpacketMgr';
import { ofToday, onHour } from '../days';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import {
  allPackets,
  clearPackets,
  describePacket,
  findPacket,
  handOut,
  hasTaken,
  isFor,
  isOpen,
  type Packet,
  takeShare,
} from '../redpacket/packets';
import { catchUpWithTown, inviteTown, letTownGive } from '../redpacket/town';
import { ResultCode, refuse } from '../refuse';
import { isResident, onLife } from '../residents';
import { onStat, tally } from '../stats';

const state = {
  /** Those that he has not handed out yet. */
  packets: [] as { uniqueId: number; refId: number }[],
  packetsToday: ofToday({ taken: 0 }),
  /** All diamonds that he ever handed out. */
  packetScore: 0,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

onRank(net.CmdRankType.redPacketRank, player => player.packetScore);

/**
 * Expects an id from the packet table; another one would fail here.
 */
const diamondsIn = (refId: number) => RedpacketMgr.it.getRedPacketRefById(refId)!.diamondCount;

/** Whoever gets on has something to share. */
onStat((one, stat, value, rise) => {
  if (isResident(one)) return;
  for (const { refId, stat: cause, every } of RedpacketMgr.it.getAllRefs()) {
    // A packet is due when the value passes a multiple of every. With every at 10, a rise from 18
    // to 23 gives one, from 23 to 27 none. A leap over several multiples at once still brings one
    // packet for the row.
    if (cause !== stat || Math.floor(value / every) === Math.floor((value - rise) / every)) continue;
    const packet = { uniqueId: one.newId(), refId };
    one.packets.push(packet);
    one.push(CmdCode.RedPacketNewBc, { packet });
  }
});

onHour('redpacket', player => {
  if (isResident(player)) return;
  clearPackets(player);
  letTownGive(player);
});

onLife((resident, draw) => {
  // Goes on when the draw is 0, one case in four. Residents gain score for the ranking this way
  // without a packet being handed out here.
  if (draw(0, 3)) return;
  resident.packetScore += diamondsIn(draw(5, 6));
});

/** Reads the blessing, and nothing else is left. */
function noteLate(player: Player, packet: Packet) {
  // Notes a player once for each packet, and just when all shares are gone and he got none, so
  // opening it again does not raise the tally.
  if (packet.shares.length || hasTaken(player, packet) || packet.late.includes(player.playerId)) return;
  packet.late.push(player.playerId);
  tally(player, 'packetsMissed');
}

const door: Door = { fnId: eOpenRefId.Redpacket, looks: ['RedPacketList', 'RedPacketPersonalList', 'RedPacketInfo'] };

export const redpacket = feature(door, state, {
  RedPacketList(player) {
    // Clearing, the town's gifts and catching up come before reading the packets, so the answer
    // already shows their result.
    clearPackets(player);
    letTownGive(player);
    catchUpWithTown(player);
    const offered = allPackets(player).filter(packet => isFor(player, packet));
    return { packets: offered.map(packet => describePacket(player, packet)), takenToday: player.packetsToday.taken };
  },

  RedPacketPersonalList(player) {
    const own = allPackets(player).filter(({ senderId }) => senderId === player.playerId);
    // Two different lists: packets are those still to be sent, records those he has sent and that
    // still exist.
    return { packets: player.packets, records: own.map(packet => describePacket(player, packet)) };
  },

  RedPacketInfo(player, { uniqueId }) {
    const packet = findPacket(player, uniqueId);
    // The sender may look at his own packet in any case, others if it is meant for them.
    if (packet.senderId !== player.playerId && !isFor(player, packet)) refuse(ResultCode.badRequest);
    // Noted before the packet is described, so the answer already contains it.
    if (packet.senderId !== player.playerId) noteLate(player, packet);
    return { packet: describePacket(player, packet) };
  },

  RedPacketSend(player, { uniqueId }) {
    const own = player.packets.find(packet => packet.uniqueId === uniqueId) ?? refuse(ResultCode.badRequest);
    // Taken out before it is handed out, so the same packet cannot be sent a second time: the
    // search above would no longer find it.
    player.packets = player.packets.filter(packet => packet !== own);
    // The full content counts at once, no matter how many shares are taken later.
    player.packetScore += diamondsIn(own.refId);
    tally(player, 'packetsSent');
    const packet = handOut(player, own.refId, uniqueId);
    inviteTown(player, packet);
    return { packet: describePacket(player, packet) };
  },

  RedPacketTakeReward(player, { uniqueId, playerId }) {
    const packet = findPacket(player, uniqueId);
    const today = player.packetsToday;
    // The sender named in the request must be the real one, not merely the id of the packet.
    if (packet.senderId !== playerId || !isFor(player, packet)) refuse(ResultCode.badRequest);
    if (hasTaken(player, packet)) refuse(ResultCode.alreadyTaken);
    // A closed packet with shares left has run out of time; one without shares is empty.
    if (!isOpen(player, packet)) refuse(packet.shares.length ? ResultCode.packetExpired : ResultCode.packetEmpty);
    if (today.taken >= Number(ConstantRefMgr.it.getConstantRefById('redPacketDailyCount')!.value)) {
      refuse(ResultCode.packetLimit);
    }
    // Counted after the last refusal, so failed attempts do not use up the daily number.
    today.taken++;
    const reward = player.grant(eCURRENCY_INITIAL_TYPE.DIAMONDS, takeShare(player, packet));
    return { packet: describePacket(player, packet), reward, takenToday: today.taken };
  },
});
