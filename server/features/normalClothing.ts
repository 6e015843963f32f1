/*
 * Runs the commands of the clothing activity, where coupons go into draws or the shop and spending
 * them raises a score. Sales, exchanges and claims are left to the shared activity helpers, which
 * are told the table and the row. Several commands lead to the same functions here, so they share
 * limits and counts. The feature has no state of its own; what was taken is looked up by activity,
 * table and row.
 */
import { net } from '@gen/net';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import { type ClothingUseRef, SCORE, USED_AT_ONCE } from '@/game/view/normalClothing/clothingRules';
import { draw } from '@/qj/util/chance';
import { type Activity, activitiesOf, activityOf, isRunning, rowOf, runningOf } from '../activities';
import { claim, claimPlace } from '../activities/rewards';
import { exchange, sell } from '../activities/sales';
import { raise } from '../activities/state';
import { timesTaken } from '../activities/taken';
import { FOR_ALL, feature } from '../feature';
import { timesCell, toItems } from '../items';
import type { Player } from '../Player';
import { onRace } from '../race/lists';
import { ResultCode, refuse } from '../refuse';

const { ClothingActivity } = net.CmdEnumActivityType;
/**
 * Also finds an activity that is over but can still be claimed from, unlike runningOf.
 */
const find = (player: Player, activityId: string) => activityOf(player, ClothingActivity, activityId);

onRace(net.CmdRankType.normalClothingActivity, player => activitiesOf(player, ClothingActivity)[0]);

/** Spent coupons count, whatever they were spent on. */
function spend(player: Player, activity: Activity, cost: string) {
  for (const { count } of toItems([cost])) raise(player, activity, SCORE, count);
}

function exchangeCoupons(player: Player, activityId: string, refId: number, count: number) {
  const activity = find(player, activityId);
  // Goes first, so that a refused exchange raises no score.
  const reward = exchange(player, activity, 'normalClothingShopRef', refId, count);
  const { cost } = rowOf<ActivityGoods>(activity, 'normalClothingShopRef', refId);
  // After the end the exchange still works, but late spending leaves the score as it was. Before
  // it, a cost of 20 coupons taken 3 times raises the score by 60.
  if (isRunning(player, activity)) spend(player, activity, timesCell(cost, count));
  return reward;
}

const takeGift = (player: Player, activityId: string, refId: number, count?: number) =>
  sell(player, find(player, activityId), 'normalClothingGiftRef', refId, count);

/**
 * Serves both rank reward commands, so a claim through one is the same as through the other.
 */
const takePlace = (player: Player, { activityId }: { activityId: string }) => ({
  activityId,
  reward: claimPlace(player, find(player, activityId), 'normalClothingRankRef'),
});

const drawLot = (rows: ClothingUseRef[]) => draw(rows, ({ weight }) => weight).reward;

export const normalClothing = feature(FOR_ALL, {
  // A count of 0 or none buys one.
  NormalClothingDirectBuy: (player, { activityId, refId, count }) => ({
    activityId,
    refId,
    reward: takeGift(player, activityId, refId, count || 1),
  }),

  NormalClothingExchange: (player, { activityId, refId, count }) => ({
    activityId,
    refId,
    reward: exchangeCoupons(player, activityId, refId, count),
  }),

  NormalClothingTakeTaskReward: (player, { activityId, refId }) => ({
    activityId,
    refId,
    reward: claim(player, find(player, activityId), 'normalClothingTaskRef', refId),
  }),

  NormalClothingTakeStageReward: (player, { activityId, refId }) => ({
    activityId,
    refId,
    reward: claim(player, find(player, activityId), 'normalClothingStageRef', refId),
  }),

  NormalClothingTakeRankReward: takePlace,
  ClothingActivityTakeRankReward: takePlace,

  ClothingActivityUse(player, { activityId, refId, count }) {
    const activity = runningOf(player, ClothingActivity, activityId);
    const { normalClothingConfigRef, normalClothingUseRef } = activity.tables;
    const { cost } = normalClothingConfigRef[0]!;
    // The client names the item it spends, which has to be the one in the configured cost. count
    // is bounded here because it sets both the price and the number of draws below.
    if (count < 1 || count > USED_AT_ONCE || toItems([cost])[0]!.itemRefId !== refId) refuse(ResultCode.badRequest);
    player.pay(timesCell(cost, count));
    spend(player, activity, timesCell(cost, count));
    // Each use is a draw of its own: a count of 10 draws 10 times from the full table, and the
    // same row can come up again. The granted lists are joined into one.
    const reward = Array.from({ length: count }, () => player.grant(drawLot(normalClothingUseRef))).flat();
    return { activityId, refId, reward };
  },

  ClothingActivityInfo(player, { activityId }) {
    const activity = find(player, activityId);
    const { normalClothingGiftRef, normalClothingShopRef } = activity.tables;
    return {
      activityId,
      shopItem: normalClothingGiftRef.map(({ refId }) => giftCounts(player, activity, refId)),
      exchangeItem: normalClothingShopRef.map(({ refId }) => exchangeCount(player, activity, refId)),
    };
  },

  ClothingActivityBuy(player, { activityId, refId }) {
    const reward = takeGift(player, activityId, refId);
    // Read after the sale, so the count includes it.
    return { activityId, shopItem: giftCounts(player, find(player, activityId), refId), reward };
  },

  ClothingActivityExchange(player, { activityId, refId }) {
    const reward = exchangeCoupons(player, activityId, refId, 1);
    return { activityId, exchangeItem: exchangeCount(player, find(player, activityId), refId), reward };
  },
});

function giftCounts(player: Player, activity: Activity, refId: number) {
  const { cost } = rowOf<ActivityGoods>(activity, 'normalClothingGiftRef', refId);
  const times = timesTaken(player, activity, 'normalClothingGiftRef', refId);
  // A gift is either free or paid, so one of the two is 0: taken twice without a cost, it gives
  // freeBuyCount 2 and buyCount 0.
  return { refId, freeBuyCount: cost ? 0 : times, buyCount: cost ? times : 0 };
}

const exchangeCount = (player: Player, activity: Activity, refId: number) => ({
  refId,
  exchangeCount: timesTaken(player, activity, 'normalClothingShopRef', refId),
});
