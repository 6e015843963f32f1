import { inNameOf, isPlace, type PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type Activity, isRunning, lastRun, PLANS } from './activities';
import { riseOf } from './activityState';
import { onDawn } from './days';
import type { Player } from './Player';
import { raceOf, standingsOf } from './races';
import { shared } from './records';
import { isResident } from './residents';
import { countOf, type Stats } from './stats';

interface Final {
  /** Places of players who are rewarded for them: their own, and that of the guild for which each ran at the end. */
  people: Record<number, number>;
  guilds: Record<number, number>;
  /** That of this city. */
  town: number;
  /** What the best player has reached. */
  record: number;
  /** Who has won, whoever plays him. */
  winner: number;
}

/** All runs that began on a day, by the keys of their plans. No guild has the number of a day: they are negative. */
const days = shared('races', { runs: {} as Record<string, { best: number; final?: Final }> });

/** The best rival is so much better than the best player was the last time; and never weaker than a part of the usual. */
const AMBITION = 1.1;
const LEAST = 0.25;

const dayOf = ({ startTime }: Pick<Activity, 'startTime'>) => -Math.floor(startTime / TimerUtils.oneDayMilliseconds);
const runIn = (player: Player, activity: Pick<Activity, 'startTime' | 'key'>) =>
  days.see(player, dayOf(activity))?.runs[activity.key];

const playersOf = (player: Player) => player.everybody.filter(one => !isResident(one));

/** How good the best rival will have been. It is settled when the race begins. */
export const bestRival = (player: Player, activity: Activity) =>
  (runIn(player, activity) ?? begin(player, activity)).best;

function begin(player: Player, activity: Activity) {
  const { key, startTime, every } = activity;
  const last = runIn(player, { key, startTime: startTime - every * TimerUtils.oneDayMilliseconds })?.final?.record;
  const usual = usualBest(player, activity);
  const run = { best: Math.round(last ? Math.max(last * AMBITION, usual * LEAST) : usual) };
  days.of(player, dayOf(activity)).runs[key] = run;
  return run;
}

function usualBest(player: Player, activity: Activity) {
  const { best = 0, isShare, stat } = raceOf(activity)!;
  if (!isShare) return best;
  const figures = playersOf(player).map(one => countOf(one, stat as keyof Stats) - riseOf(one, activity, stat));
  return best * Math.max(...figures, 0);
}

/** How a race has ended. It is written down on the first occasion, and kept: whoever comes back late gets his due. */
export function finalOf(player: Player, activity: Activity): Final {
  if (!runIn(player, activity)) begin(player, activity);
  return runIn(player, activity)!.final ?? finish(player, activity);
}

function finish(player: Player, activity: Activity) {
  const { among, stat } = raceOf(activity)!;
  const places = Object.values(activity.tables).flat().filter(isPlace);
  const last = Math.max(...places.filter(({ by }) => !by).map(({ rank2 }) => rank2), 1);
  const { people, teams, myTeam } = standingsOf(player, activity, last);
  const final: Final = {
    people: Object.fromEntries(people.filter(isOurs(player)).map(({ id, rank }) => [id, rank])),
    guilds: {},
    town: among === 'towns' ? (myTeam?.rank ?? 0) : 0,
    record: Math.max(...playersOf(player).map(one => riseOf(one, activity, stat)), 0),
    winner: people[0]?.id ?? 0,
  };
  if (among === 'guilds') {
    const ranks = new Map(teams.map(({ id, rank }) => [id, rank]));
    for (const one of playersOf(player)) {
      const isIn = riseOf(one, activity, inNameOf(stat, one.guildId)) > 0;
      if (isIn) final.guilds[one.playerId] = ranks.get(one.guildId)!;
    }
  }
  days.of(player, dayOf(activity)).runs[activity.key]!.final = final;
  return final;
}

const isOurs =
  (player: Player) =>
  ({ id }: { id: number }) => {
    const one = player.world.players.get(id);
    return !!one && !isResident(one);
  };

/** The place for which the player is rewarded, 0 for none. */
export function finalPlace(player: Player, activity: Activity, { stat, by }: Pick<PlaceRef, 'stat' | 'by'>) {
  const { people, guilds, town } = finalOf(player, activity);
  if (by === 'town') return riseOf(player, activity, stat) ? town : 0;
  return (by === 'guild' ? guilds : people)[player.playerId] ?? 0;
}

/** Before anything else happens on the day on which a race begins or has ended. */
onDawn('races', player => {
  for (const plan of PLANS) {
    const activity = lastRun(plan, player.now);
    if (!raceOf(activity) || activity.endTime < player.world.opened) continue;
    if (isRunning(player, activity)) bestRival(player, activity);
    else finalOf(player, activity);
  }
});
