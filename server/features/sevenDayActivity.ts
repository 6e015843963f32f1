/*
 * Lets a player buy gifts and claim two kinds of reward in this activity. Each request resolves
 * the player's activity through `find` and then leaves the payment or the claim to the shared
 * `sell` or `claim`, naming the table and the row. The registered `measure` supplies the progress
 * of a goal, while the sale asks `isBegun` for itself.
 */
import { net } from '@gen/net';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import { isBegun, type SevenDayPackageRef } from '@/game/view/sevenDayActivity/sevenDayRules';
import { activityOf, rowOf } from '../activities';
import { claim, measure } from '../activities/rewards';
import { sell } from '../activities/sales';
import { seeProgress } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const { sevenDayActivity: type } = net.CmdEnumActivityType;

const find = (player: Player, activityId: string) => activityOf(player, type, activityId);

/** What a later day asks for is not done before it. */
measure(type, (player, activity, goal) =>
  isBegun(goal, activity.startTime, player.now) ? doneFor(seeProgress(player, activity), goal) : 0,
);

export const sevenDayActivity = feature(FOR_ALL, {
  SevenDayActivityPurchaseGift(player, { activityId, refId }) {
    const activity = find(player, activityId);
    const goods = rowOf<SevenDayPackageRef>(activity, 'sevenDayGoalShopRef', refId);
    // The measure above answers for goals and has no part in a sale, so goods of a later day are
    // refused here, before `sell` is called.
    if (!isBegun(goods, activity.startTime, player.now)) refuse(ResultCode.badRequest);
    return { reward: sell(player, activity, 'sevenDayGoalShopRef', refId) };
  },

  SevenDayActivityTaskReward: (player, { activityId, taskRefId }) => ({
    reward: claim(player, find(player, activityId), 'sevenDayGoalTaskRef', taskRefId),
  }),

  SevenDayActivityActiveReward: (player, { activityId, refId }) => ({
    reward: claim(player, find(player, activityId), 'sevenDayActiveRef', refId),
  }),
});
