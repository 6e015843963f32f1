import type { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type Activity, runOf } from './activities';
import { onDay } from './days';
import { sendEmail } from './features/email';
import type { Player } from './Player';
import { isResident } from './residents';

/** So long it is known who did what, for those who come late. */
const REMEMBERED = 8 * TimerUtils.oneDayMilliseconds;

/** Reward cells that the player has earned in an activity and not claimed. */
type Unclaimed = (player: Player, activity: Activity) => string[];

const kinds = new Map<net.CmdEnumActivityType, Unclaimed>();

/** Who misses the time to claim gets his rewards by mail: an activity says what is left. */
export const onOver = (type: net.CmdEnumActivityType, unclaimed: Unclaimed) => kinds.set(type, unclaimed);

/** The player's place by a score, 0 for none. */
export function placeOf(player: Player, score: (one: Player) => number) {
  const own = score(player);
  const isAhead = (one: Player) => score(one) > own || (score(one) === own && one.playerId < player.playerId);
  return own > 0 ? player.everybody.filter(isAhead).length + 1 : 0;
}

onDay('lateRewards', player => {
  const { activities, now } = player as Player & { activities: Record<string, { settled?: boolean }> };
  for (const id in activities) {
    const activity = runOf(id);
    if (activity && now < activity.closeTime) continue;
    if (activity && !activities[id]!.settled) settle(player, activity);
    if (activity && now < activity.closeTime + REMEMBERED) activities[id]!.settled = true;
    else delete activities[id];
  }
});

function settle(player: Player, activity: Activity) {
  // They get no letters, and to find a place takes a look at everybody.
  if (isResident(player)) return;
  const attachment = (kinds.get(activity.type)?.(player, activity) ?? []).join(',');
  const content = `「${activity.name}」落幕了，这些奖励你还没来得及领，替你收好了。`;
  if (attachment) sendEmail(player, { title: `${activity.name}的奖励`, content, attachment });
}
