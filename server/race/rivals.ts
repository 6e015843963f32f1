import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Activity } from '../activities';
import { chance } from '../battle/chance';
import { resultsAt } from '../contests';
import type { Player } from '../Player';
import { characterOf, RESIDENTS, residentsOf, type Temper } from '../residents';
import { type Neighbour, neighboursOf } from '../towns';
import { goodScore } from './runs';

/** Somebody whom nobody plays. */
interface Rival {
  id: number;
  playerId: number;
  serverId: number;
  guildId: number;
  temper: Temper;
  one: Player | Neighbour;
}

/** Each town sends as many people, and all of them count for it. */
export const DELEGATES = 25;
const LAST_HOUR = 3600_000;
/** What is done in the last hour, of all that is done in a race. */
const SPRINT = 0.1;
/** Towns end so close together. This one is a little behind, so that it takes a player to win. */
const SPREAD = 0.05;
const AT_HOME = 0.95;

function fieldOf(player: Player, { race, startTime }: Activity) {
  const { among, isLocal } = race!;
  const { serverId } = player.world;
  const day = Math.floor(startTime / TimerUtils.oneDayMilliseconds);
  const isSent = (id: number) => among !== 'towns' || chance(id * 31 + day)() < DELEGATES / RESIDENTS;
  const residents = residentsOf(player).flatMap((one): Rival[] => {
    const { playerId, guildId } = one;
    return isSent(playerId)
      ? [{ id: playerId, playerId, serverId, guildId, temper: characterOf(one)!.temper, one }]
      : [];
  });
  if (among === 'city' || isLocal) return residents;
  const guests = neighboursOf(player).map((one): Rival => {
    const { playerId, serverId, guildId, temper } = one;
    return { id: playerId, playerId, serverId, guildId, temper, one };
  });
  return [...residents, ...guests];
}

/** Rivals run as neighbours do in any contest, and all of them do a tenth in the last hour. */
export function rivalsIn(player: Player, activity: Activity) {
  const race = activity.race!;
  const { key, startTime: start, endTime: end } = activity;
  const now = Math.min(player.now, end);
  const good = goodScore(player, activity);
  const hurry = Math.max(1 - (end - now) / LAST_HOUR, 0);
  const field = fieldOf(player, activity);
  const contest = { key, start, end, size: field.length };
  const ends = field.map(resultsAt(end, contest));
  const results = field.map(resultsAt(now, contest));
  const weigh = race.among === 'towns' ? balance(player, field, ends, start) : () => 1;
  return field.map((rival, i) => {
    const result = results[i]! * (1 - SPRINT) + ends[i]! * SPRINT * hurry;
    return { ...rival, score: Math.floor(good * weigh(rival.serverId) * result) };
  });
}

/**
 * Lets the people of each town get so far that the towns are close together in the end, each time in another order. The
 * first of all gets as far as without it.
 */
function balance({ world }: Player, field: Rival[], ends: number[], start: number) {
  const sums = new Map<number, number>();
  for (const [i, { serverId }] of field.entries()) sums.set(serverId, (sums.get(serverId) ?? 0) + ends[i]!);
  const day = Math.floor(start / TimerUtils.oneDayMilliseconds);
  const luck = (id: number) => (id === world.serverId ? AT_HOME : 1 + SPREAD * (2 * chance(id * 7 + day)() - 1));
  const weightOf = (id: number) => luck(id) / sums.get(id)!;
  const first = Math.max(...field.map(({ serverId }, i) => weightOf(serverId) * ends[i]!));
  const weights = new Map([...sums.keys()].map(id => [id, (weightOf(id) * Math.max(...ends)) / first]));
  return (serverId: number) => weights.get(serverId)!;
}
