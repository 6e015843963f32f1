/*
 * Settles a race once and reads from the kept result the place a player is rewarded for. finalOf
 * returns the final stored in the run, or has finish build it from the standings and store it;
 * finalPlace picks the entry of the person, guild or town. finalOf does not check that the race is
 * over, so calling it earlier would freeze the standings of that moment.
 */
import { inNameOf, isPlace, type PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { type Activity, isRunning, lastRun, PLANS } from './activities';
import { riseOf } from './activityState';
import { onDawn } from './days';
import type { Player } from './Player';
import { begin, bestRival, dayOf, days, type Final, playersOf, raceOf, runIn } from './raceRuns';
import { standingsOf } from './races';
import { isResident } from './residents';

/** How a race has ended. It is written down on the first occasion, and kept: whoever comes back late gets his due. */
export function finalOf(player: Player, activity: Activity): Final {
  if (!runIn(player, activity)) begin(player, activity);
  return runIn(player, activity)!.final ?? finish(player, activity);
}

function finish(player: Player, activity: Activity) {
  const { among, stat } = raceOf(activity)!;
  const places = Object.values(activity.tables).flat().filter(isPlace);
  // Only places without `by` go to single people, so they set the length of the list: ranks 1 to
  // 20 need 20 rows, and town rows alone leave 1, enough for the winner.
  const last = Math.max(...places.filter(({ by }) => !by).map(({ rank2 }) => rank2), 1);
  const { people, teams, myTeam } = standingsOf(player, activity, last);
  // Residents drop out after the ranking, so a player behind two of them keeps rank 3.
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
      // What counts is a score for the guild he is in now: after moving from 7 to 8 without adding
      // anything there, he gets no entry.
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
