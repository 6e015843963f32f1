import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Activity } from './activities';
import { riseOf, scoresOf } from './activityState';
import { chance } from './battles/chance';
import type { Player } from './Player';
import { bestRival, raceOf } from './raceRuns';
import { characterOf, RESIDENTS, residentsOf } from './residents';
import { type Neighbour, neighboursOf, resultOf } from './towns';

/** Somebody in a race, or a guild, or a town. */
export interface Runner {
  id: number;
  serverId: number;
  score: number;
  rank: number;
  /** Who it is; of a guild the one who has added most. */
  one: Player | Neighbour;
}
type Row = Omit<Runner, 'rank'>;

/** Each town sends as many people, and all of them count for it. */
const DELEGATES = 25;
/** A guild is as good as so many of its people. */
const CREW = 10;
const LAST_HOUR = 3600_000;
/** What is done in the last hour, of all that is done in a race. */
const SPRINT = 0.1;
const ROWS = 100;

const isAhead = (one: Row, other: Row) => one.score > other.score || (one.score === other.score && one.id < other.id);

/** Puts somebody into his place, as long as he is among the best: thousands need no sorting. */
function insert(rows: Row[], row: Row, size: number) {
  if (rows.length >= size && !isAhead(row, rows[size - 1]!)) return;
  let place = rows.length;
  while (place && isAhead(row, rows[place - 1]!)) place--;
  rows.splice(place, 0, row);
  if (rows.length > size) rows.pop();
}

/**
 * How rivals run, in a race with a `best`: how far each gets is settled when it begins, and nobody's doings change it. Some
 * do more at its beginning and some at its end, and all of them a tenth in the last hour.
 */
function rivalry(player: Player, activity: Activity) {
  const { startTime: start, endTime: end } = activity;
  const now = Math.min(player.now, end);
  const best = bestRival(player, activity);
  const hurry = Math.max(1 - (end - now) / LAST_HOUR, 0);
  return (one: Parameters<typeof resultOf>[0]) => {
    const result = resultOf(one, { start, end }, now) * (1 - SPRINT);
    const sprint = hurry && resultOf(one, { start, end }, end) * SPRINT * hurry;
    return Math.floor(best * (result + sprint));
  };
}

/** Calls back with everybody who has a score, and the guild for which he made it. */
function eachRunner(player: Player, activity: Activity, visit: (row: Row, guildId: number) => void) {
  const { among, isLocal, stat, best } = raceOf(activity)!;
  const { serverId } = player.world;
  const rival = best ? rivalry(player, activity) : undefined;
  const day = Math.floor(activity.startTime / TimerUtils.oneDayMilliseconds);
  const isSent = (id: number) => among !== 'towns' || chance(id * 31 + day)() < DELEGATES / RESIDENTS;
  for (const { one, id, done, isPlayed } of scoresOf(player, activity)) {
    if (!done[stat] || (rival && !isPlayed)) continue;
    if (among !== 'guilds') visit({ id, serverId, score: done[stat], one }, 0);
    else
      for (const share in done) {
        const [name, guildId] = share.split('@');
        if (name === stat && guildId) visit({ id, serverId, score: done[share]!, one }, Number(guildId));
      }
  }
  if (!rival) return;
  for (const one of residentsOf(player)) {
    const { playerId, guildId } = one;
    const { temper } = characterOf(one)!;
    if (isSent(playerId)) visit({ id: playerId, serverId, score: rival({ playerId, serverId, temper }), one }, guildId);
  }
  if (among === 'city' || isLocal) return;
  for (const one of neighboursOf(player)) {
    visit({ id: one.playerId, serverId: one.serverId, score: rival(one), one }, one.guildId);
  }
}

const ranked = (rows: Row[]): Runner[] => rows.map((row, i) => ({ ...row, rank: i + 1 }));

/**
 * How everybody stands: the people, and in a race of towns or guilds those, each as good as its best. The crew is what
 * everybody has added for the player's own guild.
 */
export function standingsOf(player: Player, activity: Activity, size = ROWS) {
  const { among, stat } = raceOf(activity)!;
  const isOfTowns = among === 'towns';
  const best: Row[] = [];
  const crew: Row[] = [];
  const groups = new Map<number, Row[]>();
  const own = { id: player.playerId, score: riseOf(player, activity, stat) } as Row;
  let me: Row | undefined;
  let ahead = 0;
  eachRunner(player, activity, (row, guildId) => {
    if (!row.score) return;
    if (row.id === own.id) me = row;
    else if (isAhead(row, own)) ahead++;
    insert(best, row, size);
    const group = isOfTowns ? row.serverId : guildId;
    if (!group) return;
    if (guildId === player.guildId) insert(crew, row, ROWS);
    const members = groups.get(group);
    if (members) insert(members, row, isOfTowns ? DELEGATES : CREW);
    else groups.set(group, [row]);
  });
  const sums = Array.from(groups, ([id, rows]) => ({ ...rows[0]!, id, score: sum(rows) }));
  const teams = ranked(sums.sort((a, b) => (isAhead(a, b) ? -1 : 1)));
  const myTeam = teams.find(({ id }) => id === (isOfTowns ? player.world.serverId : player.guildId));
  return { people: ranked(best), me: me && { ...me, rank: ahead + 1 }, teams, myTeam, crew: ranked(crew) };
}

const sum = (rows: Row[]) => rows.reduce((all, { score }) => all + score, 0);
