import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { InvestBuildingRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { seasonAt, TEAM_SIZE } from '@/game/view/invest/investRules';
import { pick } from '@/qj/util/chance';
import { squadOf } from '../battle/teams';
import { onHour } from '../days';
import { hasFunction } from '../features/funcOpen';
import type { Player } from '../Player';
import { isResident, onLife, residentsOf } from '../residents';
import { talentTeam } from '../talents';
import { donate } from './buildings';
import { raid } from './raids';
import { free, freeIds, type Sea, seaOf, tellPoint, tellReport } from './sea';

const HOUR = 3600_000;
/** Something may happen so often, and nobody makes up for more than half a day. */
const BEAT = HOUR / 2;
const LONGEST = 12 * HOUR;
/** So many points are left to players, and one that is free for long is taken by somebody. */
const FREE = 4;
const MOVES_IN = 0.75;
const STAY = { least: 3, more: 6 };
/** How often in a beat residents quarrel, and somebody looks at a player's point. */
const QUARREL = 0.2;
const RAID = 0.05;
/** A player is left alone after so many visits a day, and so long after he came. */
const RAIDS = 2;
const SETTLES = 2 * HOUR;
/** Nobody comes who is much stronger, or has no chance. */
const MATCH = [0.5, 1.1] as const;
const ASKED = 6;

/** The strongest of his people. */
function teamOf(resident: Player) {
  const { talents } = resident;
  const team = talentTeam(resident);
  return Object.keys(talents)
    .map(Number)
    .sort((a, b) => team.powerOf(b) - team.powerOf(a))
    .slice(0, TEAM_SIZE);
}

/** Whoever waits to get his point back looks for no other. */
const freeResidents = (player: Player, { points, grudges }: Sea) => {
  const busy = new Set([...Object.values(points), ...grudges].map(({ playerId }) => playerId));
  return residentsOf(player).filter(({ guildId, playerId }) => guildId && !busy.has(playerId));
};

function moveIn(resident: Player, sea: Sea, pointId: number, from: number, talents = teamOf(resident)) {
  if (talents.length < TEAM_SIZE) return;
  const { playerId, guildId } = resident;
  const until = Math.min(from + (STAY.least + STAY.more * Math.random()) * HOUR, seasonAt(from).endTime);
  sea.points[pointId] = { playerId, guildId, teamId: 0, talents, from, until, score: 0 };
}

/** Residents among themselves: nobody looks, so nothing is kept but the news. */
function quarrel(player: Player, sea: Sea, at: number) {
  const held = Object.entries(sea.points).filter(([, { teamId }]) => !teamId);
  const [id, holding] = pick(held) ?? [];
  const winner = pick(freeResidents(player, sea).filter(({ guildId }) => guildId !== holding?.guildId));
  if (!id || !holding || !winner) return;
  const loser = player.world.players.get(holding.playerId)!;
  free(sea, Number(id), at);
  moveIn(winner, sea, Number(id), at);
  const names = { winnerName: winner.nickname, loserName: loser.nickname };
  tellReport(sea, { ...names, pointId: Number(id), time: at, battleId: 0 });
}

/** A resident tries to take a point from a player, and stays when he has won. */
function visit(player: Player, sea: Sea, residentId: number, pointId: number, at: number) {
  const resident = player.other(residentId)!;
  const host = player.other(sea.points[pointId]!.playerId)!;
  const talents = teamOf(resident);
  if (talents.length < TEAM_SIZE || host.investToday.raids >= RAIDS) return;
  host.investToday.raids++;
  if (raid(resident, sea, talents, pointId, at).isVictory) moveIn(resident, sea, pointId, at, talents);
}

const isPlayers = (sea: Sea, pointId: number) => !!sea.points[pointId]?.teamId;

/** Whoever was driven out by somebody who still sits there. */
function settleGrudges(player: Player, sea: Sea, at: number) {
  const due = sea.grudges.filter(grudge => grudge.at <= at);
  sea.grudges = sea.grudges.filter(grudge => grudge.at > at);
  for (const { playerId, pointId, rivalId } of due) {
    const isThere = isPlayers(sea, pointId) && sea.points[pointId]!.playerId === rivalId;
    const isFree = freeResidents(player, sea).some(one => one.playerId === playerId);
    if (isThere && isFree) visit(player, sea, playerId, pointId, at);
  }
}

function lookAround(player: Player, sea: Sea, at: number) {
  const id = pick(
    Object.keys(sea.points)
      .map(Number)
      .filter(id => isPlayers(sea, id)),
  );
  if (!id || sea.points[id]!.from > at - SETTLES) return;
  const { playerId, guildId, talents } = sea.points[id]!;
  const own = squadOf(player.world.players.get(playerId)!, talents).player.power;
  const others = freeResidents(player, sea).filter(one => one.guildId !== guildId);
  const asked = Array.from({ length: ASKED }, () => pick(others)).filter(one => !!one);
  const [least, most] = MATCH;
  const match = asked.find(one => {
    const power = squadOf(one, teamOf(one)).player.power;
    return power > own * least && power < own * most;
  });
  if (match) visit(player, sea, match.playerId, id, at);
}

function beat(player: Player, sea: Sea, at: number) {
  for (const [id, { until }] of Object.entries(sea.points)) if (until <= at) free(sea, Number(id), until);
  if (seasonAt(at).state === net.InvestState.show) return;
  settleGrudges(player, sea, at);
  const open = freeIds(sea);
  const isNew = open.length === InvestPointRefMgr.it.getRefs().length;
  while (open.length > FREE && (isNew || Math.random() < MOVES_IN)) {
    const pointId = pick(open)!;
    const resident = pick(freeResidents(player, sea));
    if (!resident) return;
    open.splice(open.indexOf(pointId), 1);
    moveIn(resident, sea, pointId, at);
  }
  if (Math.random() < QUARREL) quarrel(player, sea, at);
  if (Math.random() < RAID) lookAround(player, sea, at);
}

/** The sea with all that residents have done there meanwhile. */
export function livelySea(player: Player) {
  const sea = seaOf(player);
  const now = player.now;
  // A clock that was set back takes no hour from the sea.
  const since = sea.livedUntil > now ? now - BEAT : Math.max(sea.livedUntil, now - LONGEST);
  if (now - since < BEAT) return sea;
  const before = { ...sea.points };
  // Who is touched on the way may come by here himself.
  sea.livedUntil = now;
  for (let at = Math.max(since + BEAT, seasonAt(now).week); at <= now; at += BEAT) beat(player, sea, at);
  for (const { refId } of InvestPointRefMgr.it.getRefs())
    if (before[refId] !== sea.points[refId]) tellPoint(player, sea, refId);
  return sea;
}

onHour('investSea', player => {
  if (!isResident(player) && player.guildId && hasFunction(player, eOpenRefId.Invest)) livelySea(player);
});

/** They give something to their guild's buildings, too. */
onLife((resident, draw, days) => {
  const count = draw(0, 4) * Math.min(days, 3);
  if (!resident.guildId || !count) return;
  const buildings = InvestBuildingRefMgr.it.getRefs();
  donate(resident, buildings[draw(0, buildings.length - 1)]!.refId, count);
});
