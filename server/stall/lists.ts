/*
 * Builds the weekly rankings of stall earnings, for single people, guilds or whole towns, in the
 * home market or that of all towns. The requested type picks market, week and grouping from a
 * table; one unranked row per earner is gathered, merged by group if asked, then filtered, sorted
 * and numbered. Players count with what they really earned, residents and people of other towns
 * with a contest result scaled to a weekly figure.
 */
import { net } from '@gen/net';
import { weekOf } from '@/game/view/stall/stallRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { resultsAt } from '../contests';
import { shownOutfit } from '../features/dress';
import { guildNameOf, seeGuild } from '../guilds';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { characterOf, isResident, residentsOf } from '../residents';
import { neighbourOf, neighboursOf } from '../towns';
import { earnedIn } from './runs';

/**
 * The rank is left out because it exists only once stallRanks has filtered and sorted the rows.
 */
type Row = Omit<net.ICmdKfStallRankRow, 'rank'>;

/** What a good player takes in a week. */
const GOOD = { own: 340_000, kf: 280_000 };
const ROWS = 100;
const TOLD = 3;
/** Each town sends as many. */
const DELEGATES = 25;

const { stallRank, stallGuildRank, stallLastRank, stallGuildLastRank } = net.CmdRankType;
const Kf = net.CmdKfRankType;

/** The lists by their types: of which market, which week, and of whom. */
const LISTS: Record<number, { market: 'own' | 'kf'; isLast?: boolean; by?: 'guildName' | 'serverId' }> = {
  [stallRank]: { market: 'own' },
  [stallGuildRank]: { market: 'own', by: 'guildName' },
  [stallLastRank]: { market: 'own', isLast: true },
  [stallGuildLastRank]: { market: 'own', isLast: true, by: 'guildName' },
  [Kf.kfStallRank]: { market: 'kf' },
  [Kf.kfStallLastRank]: { market: 'kf', isLast: true },
  [Kf.kfStallGuildRank]: { market: 'kf', by: 'guildName' },
  [Kf.kfStallGuildLastRank]: { market: 'kf', isLast: true, by: 'guildName' },
  [Kf.kfStallServerRank]: { market: 'kf', by: 'serverId' },
};

/** Everybody who has earned something in the week that holds the time. */
function earners(player: Player, market: 'own' | 'kf', time: number) {
  const week = weekOf(time);
  const { serverId } = player.world;
  const residents = residentsOf(player).sort((a, b) => b.level - a.level);
  // The sort by level comes first so that this cut keeps the 25 highest residents; players are
  // added later and are not cut.
  const sent = market === 'kf' ? residents.slice(0, DELEGATES) : residents;
  const others = market === 'kf' ? neighboursOf(player) : [];
  const contest = { key: `stalls-${market}`, ...week, size: sent.length + others.length };
  // Residents and guests get their results from the same contest, so that they can be compared in
  // one list.
  const resultOf = resultsAt(player.now, contest);
  const own = [...player.everybody.filter(one => !isResident(one)), ...sent].map((one): Row => {
    const { playerId, nickname: playerName, playerPersonality } = one;
    const temper = characterOf(one)?.temper;
    // With a temper the score is a share of the market's figure: a result of 0.5 in the home
    // market makes 170,000. Without one it is real earnings, uncollected takings included.
    const score = temper ? GOOD[market] * resultOf({ playerId, temper }) : earnedIn(one, week.start, market);
    const { name: guildName = '', badgeRefId } = seeGuild(one) ?? {};
    return { playerId, playerName, playerPersonality, serverId, guildName, badgeRefId, score: Math.floor(score) };
  });
  const guests = others.map(one => {
    const { playerId, playerName, playerPersonality, serverId, guildName } = one;
    return { playerId, playerName, playerPersonality, serverId, guildName, score: Math.floor(GOOD.kf * resultOf(one)) };
  });
  return [...own, ...guests];
}

/** One row for all of a guild, or of a town. */
function together(rows: Row[], by: 'guildName' | 'serverId') {
  const groups = new Map<string, Row[]>();
  for (const row of rows) {
    // The town is part of the key, so guilds of the same name in two towns stay apart.
    const key = `${row.serverId} ${row[by]}`;
    // Somebody without a guild is dropped here, so the guildless never form a group of their own.
    if (row[by]) groups.set(key, [...(groups.get(key) ?? []), row]);
  }
  return [...groups.values()].map(group => ({
    ...{ playerId: 0, playerName: '', playerPersonality: [] },
    serverId: group[0]!.serverId,
    guildName: by === 'guildName' ? group[0]!.guildName : '',
    badgeRefId: by === 'guildName' ? group[0]!.badgeRefId : undefined,
    score: group.reduce((sum, { score }) => sum + score, 0),
  }));
}

/** What somebody wears, wherever he lives. */
export const lookOf = (player: Player, playerId: number) => {
  const one = player.world.players.get(playerId);
  return one ? (shownOutfit(one).outfit.look.clothingRefId ?? []) : (neighbourOf(player, playerId)?.look ?? []);
};

export function stallRanks(player: Player, type: number): net.ICmdKfStallRankInfoRspMsg {
  const { market, isLast, by } = LISTS[type] ?? refuse(ResultCode.badRequest);
  // Seven days back falls in the week before, whatever the weekday. Players' totals reach no
  // further, as score keeps two weeks.
  const time = player.now - (isLast ? 7 * TimerUtils.oneDayMilliseconds : 0);
  // In the first week there was no last one.
  const all = isLast && weekOf(time).end <= player.world.opened ? [] : earners(player, market, time);
  // Zero scores go before the numbering, so ranks run from 1 without gaps. Equal scores keep the
  // order they were gathered in and still get different ranks.
  const rows = (by ? together(all, by) : all)
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map((row, i) => ({ ...row, rank: i + 1 }));
  // Merged rows carry playerId 0, so a group is recognised by its town and, for guilds, also by
  // name.
  const isMine = (row: Row) =>
    by
      ? row.serverId === player.world.serverId && (by === 'serverId' || row.guildName === guildNameOf(player))
      : row.playerId === player.playerId;
  const players = by || !isLast ? [] : rows.slice(0, TOLD);
  // The player's own row is sought in the full list: ranked 140th, he still gets it although 100
  // rows are sent. If he earned nothing it is undefined.
  return {
    type,
    rows: rows.slice(0, ROWS),
    mine: rows.find(isMine),
    players: players.map(({ rank, score, serverId, playerName, playerId }) => ({
      ...{ rank, score, serverId, playerName },
      clothingRefIds: lookOf(player, playerId),
    })),
  };
}
