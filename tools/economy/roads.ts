/*
 * Goes through four kinds of activity and sends a request for what their tables list, without
 * checking first whether it is due: a refusal only makes tries return false, and the walk goes on.
 * Rewards are claimed before the purchases and exchanges of the same activity, so what they bring
 * in can be spent in the same pass.
 */
import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import type { Hand } from './rounds.ts';

const { EasyPassActivity, GrowFundActivity, SevenHappy, sevenDayActivity } = net.CmdEnumActivityType;

type Rows = { refId: number }[];

/** Claims whatever lies beside the roads, and spends what was found there. */
export function walkRoads(me: Player, { tries }: Hand) {
  for (const { activityId, tables } of activitiesOf(me, sevenDayActivity)) {
    for (const { refId: taskRefId } of tables.sevenDayGoalTaskRef as Rows)
      tries('SevenDayActivityTaskReward', { activityId, taskRefId });
    for (const { refId } of tables.sevenDayActiveRef as Rows)
      tries('SevenDayActivityActiveReward', { activityId, refId });
  }
  for (const { tables } of activitiesOf(me, EasyPassActivity)) {
    tries('EasyPassTakeTaskReward');
    tries('EasyPassTakeLevelReward');
    // No cost is reckoned here. Each exchange is repeated one piece at a time, and the server's
    // refusal is what moves the loop on to the next.
    for (const { refId } of tables.easyPassExchangeRef as Rows)
      while (tries('EasyPassExchange', { refId: `${refId}`, count: 1 }));
  }
  for (const { activityId } of activitiesOf(me, GrowFundActivity))
    tries('DynamicGrowFundOnceReward', { activityId, refId: 1 });
  for (const { activityId, tables } of activitiesOf(me, SevenHappy)) {
    for (const { refId: taskRefId } of tables.sevenHappyTaskRef as Rows)
      tries('SevenHappyTakeTaskReward', { activityId, taskRefId });
    tries('SevenHappyBuyShopItem', { activityId, refId: 1, count: 1 });
    for (const { refId } of tables.sevenHappyExchangeRef as Rows)
      while (tries('SevenHappyExchange', { activityId, refId, count: 1 }));
  }
}
