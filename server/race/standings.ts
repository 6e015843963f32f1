import type { Activity } from '../activities';
import { riseOf, scoresOf } from '../activities/state';
import type { Player } from '../Player';
import type { Neighbour } from '../towns';
import { DELEGATES, rivalsIn } from './rivals';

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

/** A guild is as good as so many of its people. */
const CREW = 10;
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

/** Calls back with everybody who has a score, and the guild for which he made it. */
function eachRunner(player: Player, activity: Activity, visit: (row: Row, guildId: number) => void) {
  const { among, stat } = activity.race!;
  const { serverId } = player.world;
  for (const { one, id, done, isPlayed } of scoresOf(player, activity)) {
    if (!done[stat] || !isPlayed) continue;
    if (among !== 'guilds') visit({ id, serverId, score: done[stat], one }, 0);
    else
      for (const share in done) {
        const [name, guildId] = share.split('@');
        if (name === stat && guildId) visit({ id, serverId, score: done[share]!, one }, Number(guildId));
      }
  }
  for (const rival of rivalsIn(player, activity)) visit(rival, rival.guildId);
}

const ranked = (rows: Row[]): Runner[] => rows.map((row, i) => ({ ...row, rank: i + 1 }));

/**
 * How everybody stands: the people, and in a race of towns or guilds those, each as good as its best. The crew is what
 * everybody has added for the player's own guild.
 */
export function standingsOf(player: Player, activity: Activity, size = ROWS) {
  const { among, stat } = activity.race!;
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
