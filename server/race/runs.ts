import { isPlace } from '@/game/view/dynamicActivity/activityRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Activity, Race } from '../activities';
import { riseOf } from '../activities/state';
import type { Player } from '../Player';
import { shared } from '../records';
import { isResident } from '../residents';
import { countOf, type Stats } from '../stats';

/** What a race is about; an activity that only rewards places is a race of this city. */
export function raceOf({ race, tables }: Pick<Activity, 'race' | 'tables'>): Race | undefined {
  const row = Object.values(tables).flat().find(isPlace);
  return race ?? (row && { among: 'city', stat: row.stat });
}

export interface Final {
  /** Places of players who are rewarded for them. */
  people: Record<number, number>;
  /** How the guild stood for which each of them had done something and to which he belonged at the end. */
  guilds: Record<number, { rank: number; score: number; isPresident: boolean }>;
  /** That of this city. */
  town: number;
  /** What the best player has reached, as far as the next race's rivals follow him. */
  record: number;
  /** Who has won, whoever plays him. */
  winner: number;
}

/** All runs that began on a day, by the keys of their plans. No guild has the number of a day: they are negative. */
export const days = shared('races', { runs: {} as Record<string, { best: number; final?: Final }> });

/** The best rival is so much better than the best player was the last time; and never weaker than a part of the usual. */
const AMBITION = 1.1;
const LEAST = 0.25;

export const dayOf = ({ startTime }: Pick<Activity, 'startTime'>) =>
  -Math.floor(startTime / TimerUtils.oneDayMilliseconds);
export const runIn = (player: Player, activity: Pick<Activity, 'startTime' | 'key'>) =>
  days.see(player, dayOf(activity))?.runs[activity.key];

export const playersOf = (player: Player) => player.everybody.filter(one => !isResident(one));

/** How good the best rival will have been. It is settled when the race begins. */
export const bestRival = (player: Player, activity: Activity) =>
  (runIn(player, activity) ?? begin(player, activity)).best;

export function begin(player: Player, activity: Activity) {
  const { key, startTime, every } = activity;
  const last = runIn(player, { key, startTime: startTime - every * TimerUtils.oneDayMilliseconds })?.final?.record;
  const usual = usualBest(player, activity);
  const run = { best: Math.round(last ? Math.max(last * AMBITION, usual * LEAST) : usual) };
  days.of(player, dayOf(activity)).runs[key] = run;
  return run;
}

function usualBest(player: Player, activity: Activity) {
  const { best = 0, isShare, stat } = raceOf(activity)!;
  if (!best || !isShare) return best;
  const figures = playersOf(player).map(one => countOf(one, stat as keyof Stats) - riseOf(one, activity, stat));
  return best * Math.max(...figures, 0);
}
