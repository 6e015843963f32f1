/*
 * Keeps the books of the teams that work at invest points. The point is held in the shared sea,
 * while the stay belongs to the player, whose type is widened by investment. station pays what
 * offerFor has worked out and writes both; leave frees the point early and shortens the stay;
 * collect turns finished stays into a reward string and deletes them. So a stay outlasts its point
 * until it is collected, and outputEndTime decides whether a team is still out.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { harvestOf, longestStay, seasonAt, termsOf } from '@/game/view/invest/investRules';
import { ofThisWeek, ofToday } from '../days';
import { onDuty } from '../duties';
import { writeEmail } from '../features/email';
import { listOf, recordOf } from '../grow';
import { onDepart } from '../guild/membership';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { donatedBy } from './buildings';
import { free, type Sea, seaOf, tellPoint } from './sea';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
const HOUR = 3600_000;
const ENTRIES = 50;

const stay = {
  teamId: 0,
  pointId: 0,
  startTime: 0,
  plannedEndTime: 0,
  outputEndTime: 0,
  coins: 0,
  outputSeconds: 0,
  goods: 0,
  score: 0,
};
const entry = { kind: net.CmdInvestLogKind.done, pointId: 0, time: 0, rivalName: '', battleId: 0 };

export const investment = {
  investTeams: {} as Record<number, number[]>,
  /** What the teams do, or have done and not yet brought home. */
  investStays: recordOf(stay),
  investLog: listOf(entry),
  investLogSeen: 0,
  investToday: ofToday({ fights: {} as Record<number, number>, bought: 0, raids: 0 }),
  /** Who has attacked him this season: how often, and where last. */
  investEnemies: ofThisWeek({ attacks: {} as Record<number, number>, points: {} as Record<number, number> }),
};

type Kept = typeof investment;
declare module '../Player' {
  interface Player extends Kept {}
}

export const pointOf = (pointId: number) => InvestPointRefMgr.it.getRef(pointId);
const cityOf = (pointId: number) => pointOf(pointId)!.cityId;

export function log(investor: Player, kind: net.CmdInvestLogKind, pointId: number, more: Partial<typeof entry> = {}) {
  const news = { ...entry, kind, pointId, time: investor.now, ...more };
  // An entry may carry a time in the past, as those from collect do, so the list is sorted again
  // before the oldest are cut off.
  investor.investLog = [news, ...investor.investLog].sort((a, b) => b.time - a.time).slice(0, ENTRIES);
  return news;
}

/**
 * A team without a stay counts as ending at 0 and so isn't out; one whose end is exactly now is
 * back too.
 */
const isOut = (player: Player, teamId: number) => (player.investStays[teamId]?.outputEndTime ?? 0) > player.now;
/** Where a team works now, if it does. */
export const stationOf = (player: Player, teamId: number) =>
  isOut(player, teamId) ? player.investStays[teamId]!.pointId : 0;

onDuty(player => {
  // Talents are on duty only until outputEndTime, even if the stay hasn't been collected yet.
  return Object.entries(player.investTeams).flatMap(([id, talents]) => (isOut(player, Number(id)) ? talents : []));
});

/** What it costs and brings to work at a point for so long, as things stand there now. */
export function offerFor(player: Player, sea: Sea, pointId: number, hours: number) {
  const donated = donatedBy(player, player.guildId);
  // Other held points in the same city, the player's own among them. Those of his guild count
  // twice over: as friends and within neighbours.length.
  const neighbours = Object.entries(sea.points).filter(
    ([id]) => Number(id) !== pointId && cityOf(Number(id)) === cityOf(pointId),
  );
  const friends = neighbours.filter(([, { guildId }]) => guildId === player.guildId).length;
  const terms = termsOf(pointOf(pointId)!.grade, donated, friends, neighbours.length);
  // Whole hours, at least one: 2.7 becomes 2 and 0 becomes 1, up to the longest stay that the
  // donations allow.
  const wanted = player.now + Math.min(Math.max(Math.floor(hours), 1), longestStay(donated)) * HOUR;
  const until = Math.min(wanted, seasonAt(player.now).endTime);
  // Cost follows the time that is really left: if the season ends in 90 minutes, a wish for 3
  // hours costs 1.5 times the hourly price.
  const coins = Math.floor((terms.cost * player.bestMoneySpeed * (until - player.now)) / HOUR);
  return { ...terms, until, coins };
}

/** Sends a team to a free point. */
export function station(player: Player, sea: Sea, teamId: number, pointId: number, hours: number) {
  const { until, coins, output, goods, score } = offerFor(player, sea, pointId, hours);
  // Paid before the point and the stay are written, so a payment that throws leaves both
  // untouched.
  player.pay(DOLLAR, coins);
  const { now, playerId, guildId } = player;
  const talents = player.investTeams[teamId]!;
  // Point and stay share the same until. The score is a rate per hour, which free multiplies by
  // the time worked.
  sea.points[pointId] = { playerId, teamId, guildId, talents, from: now, until, score };
  const times = { startTime: now, plannedEndTime: until, outputEndTime: until };
  const made = { teamId, pointId, ...times, coins, outputSeconds: output, goods, score };
  // There is one stay for each team: an older one under this teamId is replaced, along with
  // whatever it still had to bring.
  player.investStays[teamId] = made;
  log(player, net.CmdInvestLogKind.stationed, pointId);
  tellPoint(player, sea, pointId);
  return made;
}

/** Brings in what the teams have earned that are back. */
export function collect(player: Player) {
  const back = Object.values(player.investStays).filter(({ teamId }) => !isOut(player, teamId));
  const coins = back.reduce((sum, one) => {
    const harvest = harvestOf(one, player.now);
    // Seconds are turned into coins at the speed the player has when he collects, not the one he
    // had when the team set out.
    return sum + harvest.coins + harvest.seconds * player.makeMoneySpeed;
  }, 0);
  const goods = back.flatMap(one => {
    const { goods } = InvestCityRefMgr.it.getRef(cityOf(one.pointId))!;
    const count = harvestOf(one, player.now).goods;
    return count ? [`1_${goods}_${count}`] : [];
  });
  for (const one of back) {
    delete player.investStays[one.teamId];
    // A stay cut short by leave has an earlier outputEndTime and gets no done entry.
    if (one.outputEndTime === one.plannedEndTime)
      log(player, net.CmdInvestLogKind.done, one.pointId, { time: one.outputEndTime });
  }
  // Coins are rounded down only after adding up: 0.6 and 0.6 bring 1, while 0.9 alone brings
  // nothing. With no yield at all, cell is an empty string.
  return {
    teamIds: back.map(({ teamId }) => teamId),
    cell: [...(coins >= 1 ? [`1_${DOLLAR}_${Math.floor(coins)}`] : []), ...goods].join(','),
  };
}

/** A team leaves its point before its time. Residents keep no book of it. */
export function leave(player: Player, sea: Sea, pointId: number, at = player.now) {
  // Read first, because free deletes the point.
  const { teamId } = sea.points[pointId]!;
  free(sea, pointId, at);
  const one = player.investStays[teamId];
  // Changes the stay in place, so collect finds it later with the shorter time. It can't end
  // before it began, even if at lies earlier.
  if (one) one.outputEndTime = Math.max(at, one.startTime);
  return one;
}

/** Who leaves his guild calls his teams home; what they bring comes by mail, for he can't go to the pier any more. */
onDepart(player => {
  const sea = seaOf(player);
  for (const [id, { playerId }] of Object.entries(sea.points)) {
    if (playerId !== player.playerId) continue;
    leave(player, sea, Number(id));
    tellPoint(player, sea, Number(id));
  }
  // leave has just set the ends to now, which counts as back, so these stays are collected at
  // once.
  const { cell } = collect(player);
  if (cell && !isResident(player)) writeEmail(player, '投资队伍离会回港', { reward: cell });
});

export const tellRaid = (player: Player, entry: net.ICmdInvestLogEntry, stay?: net.ICmdInvestStay) =>
  player.push(CmdCode.InvestRaidBc, { entry, stay });
