import { leftOf } from '@/game/view/dynamicActivity/activityRules';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { type Activity, rowOf } from './index';
import { progressOf, seeProgress } from './state';

type Row = Parameters<typeof leftOf>[0];

/** Notes that a row was taken, as often as its limit allows, by who can pay for it. */
export function take(player: Player, activity: Activity, table: string, row: Row, count = 1, cost?: string) {
  const { taken } = progressOf(player, activity);
  taken[table] ??= {};
  const purchases = taken[table];
  const { refId, limit = 1 } = row;
  const left = leftOf(row, purchases, player.now);
  if (count > left) refuse(row.limit ? ResultCode.soldOut : ResultCode.alreadyTaken);
  if (cost) player.pay(cost);
  purchases[refId] = { times: limit - left + count, at: player.now };
}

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
