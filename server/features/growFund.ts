/*
 * Answers requests about growth funds and tells players when a fund is bought or its progress
 * rises. Purchases by payment come in through sellRoad and purchases for items through a request;
 * claims of either side go through claimAll. Answers and pushes that show a fund share infoOf, so
 * they describe it alike.
 */
import { CmdCode, net } from '@gen/net';
import { FOR_ITEMS, FUND_ROAD, fundInfoOf, type GrowFundRefs } from '@/game/view/growFund/growFundRules';
import { type Activity, activitiesOf, activityOf } from '../activities';
import { claimAll } from '../activities/rewards';
import { openRoad, sellRoad } from '../activities/sales';
import { seeProgress } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { onStat } from '../stats';

const { GrowFundActivity } = net.CmdEnumActivityType;

const find = (player: Player, activityId: string) => activityOf(player, GrowFundActivity, activityId);

function infoOf(player: Player, activity: Activity<GrowFundRefs>) {
  const { growFundTypeRef, growFundTaskRef } = activity.tables;
  return fundInfoOf(activity.activityId, growFundTypeRef[0]!, growFundTaskRef, seeProgress(player, activity));
}

sellRoad(net.CmdPayType.DynamicGrowFund, GrowFundActivity, 'growFundTypeRef', (player, activity) =>
  player.push(CmdCode.DynamicGrowFundBuyBc, { info: infoOf(player, activity) }),
);

onStat((player, stat) => {
  if (isResident(player)) return;
  // The stat in a fund's first task row stands for the whole fund, so funds that follow another
  // stat are not sent.
  const raised = activitiesOf(player, GrowFundActivity).filter(
    ({ tables }) => tables.growFundTaskRef[0]!.stat === stat,
  );
  if (raised.length)
    player.push(CmdCode.DynamicGrowFundProgressUpdateBc, { infos: raised.map(fund => infoOf(player, fund)) });
});

export const growFund = feature(FOR_ALL, {
  DynamicGrowFundInfo: (player, { activityId }) => ({ info: infoOf(player, find(player, activityId)) }),

  DynamicGrowFundReward: (player, { activityId, refId }) => ({
    activityId,
    reward: claimAll(player, find(player, activityId), FUND_ROAD, refId),
  }),

  // The refId of the request is not read. Without one, claimAll goes over the whole road instead
  // of a single goal.
  DynamicGrowFundOnceReward: (player, { activityId }) => ({
    activityId,
    reward: claimAll(player, find(player, activityId), FUND_ROAD),
  }),

  DynamicGrowFundBuy(player, { activityId }) {
    const activity = find(player, activityId);
    const { priceType, cost } = activity.tables.growFundTypeRef[0]!;
    if (priceType !== FOR_ITEMS) refuse(ResultCode.badRequest);
    // The fund opens before the cost is taken. The test expects that it is still unbought when the
    // diamonds are lacking.
    openRoad(player, activity);
    player.pay(cost);
    return { info: infoOf(player, activity) };
  },
});
