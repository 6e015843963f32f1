import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { doneFor, ROAD_BOUGHT } from '@/game/view/dynamicActivity/activityRules';
import { FOR_ITEMS, FUND_ROAD, type GrowFundRefs } from '@/game/view/growFund/growFundRules';
import { type Activity, activityOf } from '../activities';
import { claimAll, openRoad, sellRoad } from '../activityRewards';
import { riseOf, seeProgress } from '../activityState';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkOpen } from './funcOpen';

const { GrowFundActivity } = net.CmdEnumActivityType;
const [FREE, PAID] = FUND_ROAD;

const refsOf = ({ tables }: Activity) => tables as unknown as GrowFundRefs;

function find(player: Player, activityId: string) {
  checkOpen(player, eOpenRefId.growFund);
  return activityOf(player, GrowFundActivity, activityId);
}

function infoOf(player: Player, activity: Activity): net.ICmdDynamicGrowFundInfo {
  const { growFundTypeRef, growFundTaskRef } = refsOf(activity);
  const progress = seeProgress(player, activity);
  const taken = (table: string) => Object.keys(progress.taken[table] ?? {}).map(Number);
  return {
    activityId: activity.activityId,
    type: growFundTypeRef[0]!.type,
    buy: riseOf(player, activity, ROAD_BOUGHT) > 0,
    receivedId: taken(PAID!),
    freeReceivedId: taken(FREE!),
    progress: doneFor(progress, growFundTaskRef[0]!),
  };
}

sellRoad(net.CmdPayType.DynamicGrowFund, GrowFundActivity, 'growFundTypeRef', (player, activity) =>
  player.push(CmdCode.DynamicGrowFundBuyBc, { info: infoOf(player, activity) }),
);

export const growFund = feature({
  DynamicGrowFundInfo: (player, { activityId }) => ({ info: infoOf(player, find(player, activityId)) }),

  DynamicGrowFundReward: (player, { activityId, refId }) => ({
    activityId,
    reward: claimAll(player, find(player, activityId), FUND_ROAD, refId),
  }),

  DynamicGrowFundOnceReward: (player, { activityId }) => ({
    activityId,
    reward: claimAll(player, find(player, activityId), FUND_ROAD),
  }),

  DynamicGrowFundBuy(player, { activityId }) {
    const activity = find(player, activityId);
    const { priceType, cost } = refsOf(activity).growFundTypeRef[0]!;
    if (priceType !== FOR_ITEMS) refuse(ResultCode.badRequest);
    openRoad(player, activity);
    player.pay(cost);
    return { info: infoOf(player, activity) };
  },
});
