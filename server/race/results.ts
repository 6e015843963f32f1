import { inNameOf, isPlace, type PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { type Activity, isRunning, lastRun, PLANS } from '../activities';
import { riseOf } from '../activities/state';
import { onDawn } from '../days';
import { isPresident } from '../guilds';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { begin, dayOf, days, type Final, goodScore, playersOf, runIn } from './runs';
import { standingsOf } from './standings';

/** How a race has ended. It is written down on the first occasion, and kept: whoever comes back late gets his due. */
function finalOf(player: Player, activity: Activity): Final {
  if (!runIn(player, activity)) begin(player, activity);
  return runIn(player, activity)!.final ?? finish(player, activity);
}

function finish(player: Player, activity: Activity) {
  const { among } = activity.race!;
  const places = Object.values(activity.tables).flat().filter(isPlace);
  const last = Math.max(...places.filter(({ by }) => !by).map(({ rank2 }) => rank2), 1);
  const { people, teams, myTeam } = standingsOf(player, activity, last);
  const final: Final = {
    people: Object.fromEntries(people.filter(isOurs(player)).map(({ id, rank }) => [id, rank])),
    guilds: {},
    town: among === 'towns' ? (myTeam?.rank ?? 0) : 0,
    winner: people[0]?.id ?? 0,
  };
  if (among === 'guilds') {
    for (const one of playersOf(player)) {
      const team = teams.find(({ id }) => id === one.guildId);
      if (!team || !hasHelped(one, activity)) continue;
      final.guilds[one.playerId] = { rank: team.rank, score: team.score, isPresident: isPresident(one) };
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

/** Who won a race the last time that it ended here; nothing before. */
export function lastWinner(player: Player, type: number) {
  const plan = PLANS.find(({ race }) => race?.type === type)!;
  const run = lastRun(plan, player.now);
  const ended = isRunning(player, run) ? lastRun(plan, run.startTime - 1) : run;
  return ended.endTime > player.world.opened ? finalOf(player, ended).winner : undefined;
}

/** The place for which the player is rewarded, 0 for none. */
export function finalPlace(player: Player, activity: Activity, { stat, by }: Pick<PlaceRef, 'stat' | 'by'>) {
  const { people, guilds, town } = finalOf(player, activity);
  const { playerId } = player;
  if (by === 'town') return riseOf(player, activity, stat) ? town : 0;
  if (!by) return people[playerId] ?? 0;
  const guild = guilds[playerId];
  return guild && (by === 'guild' || guild.isPresident) ? guild.rank : 0;
}

/** Whether somebody has added something for the guild to which he belongs. */
export const hasHelped = (one: Player, activity: Activity) =>
  riseOf(one, activity, inNameOf(activity.race!.stat, one.guildId)) > 0;

/** What the guild has reached for which the player has done his part. */
export function guildScore(player: Player, activity: Activity) {
  if (!isRunning(player, activity)) return finalOf(player, activity).guilds[player.playerId]?.score ?? 0;
  return hasHelped(player, activity) ? standingsOf(player, activity).myTeam!.score : 0;
}

/** Before anything else happens on the day on which a race begins or has ended. */
onDawn('races', player => {
  for (const plan of PLANS) {
    const activity = lastRun(plan, player.now);
    if (!activity.race || activity.endTime < player.world.opened) continue;
    if (isRunning(player, activity)) goodScore(player, activity);
    else finalOf(player, activity);
  }
});
