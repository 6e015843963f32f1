import { leftOf } from '@/game/view/dynamicActivity/activityRules';
import type { Player } from '../Player';
import { type Activity, rowOf } from './index';
import { seeProgress } from './state';

type Row = Parameters<typeof leftOf>[0];

/** How often the player has taken a row in its time: today, this week, or since it began. */
export function timesTaken(player: Player, activity: Activity, table: string, refId: number) {
  const row = rowOf<Row>(activity, table, refId);
  return (row.limit ?? 1) - leftOf(row, seeProgress(player, activity).taken[table], player.now);
}

/** The same for all rows that he has taken. */
export const takenIn = (player: Player, activity: Activity, table: string) =>
  (activity.tables[table] as Row[])
    .map(({ refId }) => ({ refId, times: timesTaken(player, activity, table, refId) }))
    .filter(({ times }) => times);
