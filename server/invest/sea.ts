import { CmdCode, type net } from '@gen/net';
import { InvestGuildRankRefMgr, InvestPersonalRankRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { OPENS_AT, seasonAt, WEEK } from '@/game/view/invest/investRules';
import { resultsAt } from '../contests';
import { onDay } from '../days';
import { writePlace } from '../features/email';
import { listOf, recordOf } from '../grow';
import { findGuild, guildNameOf, idsOf, presidentOf } from '../guilds';
import type { Player } from '../Player';
import { shared } from '../records';
import { characterOf, isResident, residentsOf } from '../residents';

const HOUR = 3600_000;
const REPORTS = 50;
const LISTED = 50;

const report: net.ICmdInvestServerReport = { winnerName: '', loserName: '', pointId: 0, time: 0, battleId: 0 };

/** What a good player's teams and gifts are worth in a season. */
const GOOD = 10_300;
/** Of neighbours a guild counts so many, its best: else the largest would always win. */
const CREW = 5;

/** Who holds what on the islands, and what players have done in the season. */
const seas = shared('investSea', {
  week: 0,
  points: recordOf({ playerId: 0, teamId: 0, guildId: 0, talents: [] as number[], from: 0, until: 0, score: 0 }),
  scores: {} as Record<number, number>,
  guildScores: {} as Record<number, number>,
  last: { guild: [] as net.ICmdInvestRankEntry[], personal: [] as net.ICmdInvestRankEntry[] },
  reports: listOf(report),
  /** Up to when the residents' doings are worked out. */
  livedUntil: 0,
  /** Residents who were driven out, and when they come back for their point. */
  grudges: listOf({ playerId: 0, pointId: 0, rivalId: 0, at: 0 }),
});
export type Sea = ReturnType<typeof seas.of>;
type Holding = Sea['points'][number];

export const describePlayer = (one: Player): net.ICmdInvestPlayer => ({
  playerId: one.playerId,
  playerName: one.nickname,
  guildId: one.guildId,
  guildName: guildNameOf(one),
  vipLevel: one.vipLevel,
  playerPersonality: one.playerPersonality,
});

export function describePoint({ world }: Player, { points }: Sea, pointId: number): net.ICmdInvestPoint {
  const holding = points[pointId];
  const holder = holding && world.players.get(holding.playerId);
  return { pointId, ...(holder && { holder: describePlayer(holder), outputEndTime: holding.until }) };
}

/** Everybody who looks at the map sees it. */
export const tellPoint = (player: Player, sea: Sea, pointId: number) =>
  player.pushToAll(CmdCode.InvestPointBc, { point: describePoint(player, sea, pointId) });

export function addScore(sea: Sea, { playerId, guildId }: Pick<Holding, 'playerId' | 'guildId'>, score: number) {
  sea.scores[playerId] = (sea.scores[playerId] ?? 0) + score;
  sea.guildScores[guildId] = (sea.guildScores[guildId] ?? 0) + score;
}

/** Frees a point; what was done there until then counts. */
export function free(sea: Sea, pointId: number, at: number) {
  const holding = sea.points[pointId]!;
  delete sea.points[pointId];
  if (holding.teamId) addScore(sea, holding, (holding.score * (Math.min(at, holding.until) - holding.from)) / HOUR);
}

export const freeIds = ({ points }: Sea) =>
  InvestPointRefMgr.it
    .getRefs()
    .map(({ refId }) => refId)
    .filter(id => !points[id]);

export function tellReport(sea: Sea, entry: net.ICmdInvestServerReport) {
  sea.reports = [entry, ...sea.reports].slice(0, REPORTS);
}

export const placesOf = (scores: Record<number, number>) =>
  Object.entries(scores)
    .map(([id, score]) => ({ id: Number(id), score: Math.floor(score) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || a.id - b.id);

/** How the season stands: players by what they have done, their neighbours as in any contest. */
export function standingsOf(player: Player, sea: Sea) {
  const scores = { ...sea.scores };
  const guildScores = { ...sea.guildScores };
  const investors = residentsOf(player).filter(({ guildId }) => guildId);
  const [start, end] = [sea.week + OPENS_AT, sea.week + WEEK];
  const resultOf = resultsAt(player.now, { key: 'invest', start, end, size: investors.length });
  const rows = investors.map(one => {
    const { playerId, guildId } = one;
    return { playerId, guildId, score: GOOD * resultOf({ playerId, temper: characterOf(one)!.temper }) };
  });
  const counted = new Map<number, number>();
  for (const { playerId, guildId, score } of rows.sort((a, b) => b.score - a.score)) {
    scores[playerId] = score;
    const nth = counted.get(guildId) ?? 0;
    counted.set(guildId, nth + 1);
    if (nth < CREW) guildScores[guildId] = (guildScores[guildId] ?? 0) + score;
  }
  return { scores, guildScores };
}

/** The ranks of the season as it stands. A guild stands there with its president. */
export function ranksOf(player: Player, sea: Sea) {
  const { scores, guildScores } = standingsOf(player, sea);
  const entry = (master: Player | undefined, score: number) =>
    master ? [{ master: describePlayer(master), score }] : [];
  return {
    personal: placesOf(scores).flatMap(({ id, score }) => entry(player.world.players.get(id), score)),
    guild: placesOf(guildScores).flatMap(({ id, score }) => {
      const guild = findGuild(player, id);
      return guild ? entry(presidentOf(player, guild), score) : [];
    }),
  };
}

/** The sea as it is now: who has worked to the end is gone, and a new week is a new season. */
export function seaOf(player: Player) {
  const sea = seas.of(player);
  for (const [id, { until }] of Object.entries(sea.points)) if (until <= player.now) free(sea, Number(id), until);
  const { week } = seasonAt(player.now);
  if (week > sea.week) endSeason(player, sea, week);
  return sea;
}

function endSeason(player: Player, sea: Sea, week: number) {
  const isFirst = !sea.week;
  const { guild, personal } = ranksOf(player, sea);
  const last = { guild: guild.slice(0, LISTED), personal: personal.slice(0, LISTED) };
  // Whoever gets a letter may come by here himself.
  Object.assign(sea, { week, last, scores: {}, guildScores: {}, reports: [], grudges: [] });
  // The neighbours sailed before anybody was here to whom one could write of it.
  if (isFirst) return;
  const rowAt = <Row extends { min: number; max: number }>(rows: readonly Row[], place: number) =>
    rows.find(({ min, max }) => place >= min && place <= max);
  const write = (playerId: number, when: string, count: number, reward?: string) => {
    const one = player.world.players.get(playerId);
    if (one && reward && !isResident(one)) writePlace(player.other(playerId)!, when, count, { reward });
  };
  for (const [i, { master }] of personal.entries()) {
    const row = rowAt(InvestPersonalRankRefMgr.it.getRefs(), i + 1);
    write(master!.playerId!, '投资个人结算', i + 1, row?.reward);
  }
  for (const [i, { master }] of guild.entries()) {
    const row = rowAt(InvestGuildRankRefMgr.it.getRefs(), i + 1);
    for (const id of idsOf(findGuild(player, master!.guildId!)!))
      write(id, '投资商会结算', i + 1, id === master!.playerId ? row?.leaderReward : row?.commonReward);
  }
}

onDay('investSeason', player => {
  if (!isResident(player)) seaOf(player);
});
