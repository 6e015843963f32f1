import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Activity } from '../activities';
import { riseOf } from '../activities/state';
import { measureAt, standardOf } from '../contests';
import type { Player } from '../Player';
import { shared } from '../records';
import { isResident } from '../residents';
import { countOf, type Stats } from '../stats';
import { GOOD_A_DAY } from './good';

export interface Final {
  /** Places of players who are rewarded for them. */
  people: Record<number, number>;
  /** How the guild stood for which each of them had done something and to which he belonged at the end. */
  guilds: Record<number, { rank: number; score: number; isPresident: boolean }>;
  /** That of this city. */
  town: number;
  /** Who has won, whoever plays him. */
  winner: number;
}

/** All runs that began on a day, by the keys of their plans. No guild has the number of a day: they are negative. */
export const days = shared('races', { runs: {} as Record<string, { best: number; final?: Final }> });

export const dayOf = ({ startTime }: Pick<Activity, 'startTime'>) =>
  -Math.floor(startTime / TimerUtils.oneDayMilliseconds);
export const runIn = (player: Player, activity: Pick<Activity, 'startTime' | 'key'>) =>
  days.see(player, dayOf(activity))?.runs[activity.key];

export const playersOf = (player: Player) => player.everybody.filter(one => !isResident(one));

/** How far a good player gets, by whom rivals run. It is settled when the race begins, or when there is a first player. */
export const goodScore = (player: Player, activity: Activity) =>
  runIn(player, activity)?.best || begin(player, activity).best;

export function begin(player: Player, activity: Activity) {
  const { isShare, stat, best = GOOD_A_DAY[stat as keyof Stats] ?? 0 } = activity.race!;
  const now = (one: Player) => countOf(one, stat as keyof Stats);
  const before = (one: Player) => now(one) - riseOf(one, activity, stat);
  const good =
    activity.runs *
    measureAt(
      best,
      standardOf(player, ({ level }) => level),
    );
  // Whoever has come since had nothing before.
  const share = isShare ? standardOf(player, before) || standardOf(player, now) : 1;
  const run = { ...runIn(player, activity), best: playersOf(player).length ? good * share : 0 };
  days.of(player, dayOf(activity)).runs[activity.key] = run;
  return run;
}
