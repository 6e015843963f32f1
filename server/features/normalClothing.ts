import { net } from '@gen/net';
import { leftOf } from '@/game/view/dynamicActivity/activityGoods';
import type {
  ClothingGiftRef,
  ClothingRefs,
  ClothingShopRef,
  ClothingStageRef,
  ClothingState,
  ClothingTaskRef,
  ClothingUseRef,
} from '@/game/view/normalClothing/clothingRules';
import { draw } from '@/qj/util/chance';
import { type Activity, activitiesOf, activityOf, isRunning, keeps, riseOf, rowOf } from '../activities';
import { feature } from '../feature';
import { timesCell, toItems } from '../items';
import { onOver, placeOf } from '../lateRewards';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { sell } from '../sell';
import { onRank } from './rank';

const { ClothingActivity } = net.CmdEnumActivityType;
const RANK = net.CmdRankType.normalClothingActivity;
/** Coupons that a keen resident spends in a day. */
const PACE = 160;
const AT_ONCE = 10;

const fresh: ClothingState = {
  gifts: {},
  exchanged: {},
  tasks: [],
  stages: [],
  score: 0,
  rankTaken: false,
};
const stateOf = keeps(ClothingActivity, fresh);

const refsOf = ({ tables }: Activity) => tables as unknown as ClothingRefs;
const find = (player: Player, activityId: string) => activityOf(player, ClothingActivity, activityId);

function findRunning(player: Player, activityId: string) {
  const activity = find(player, activityId);
  return isRunning(player, activity) ? activity : refuse(ResultCode.activityOver);
}

onRank(RANK, player => {
  const [activity] = activitiesOf(player, ClothingActivity);
  return activity ? stateOf.read(player, activity).score : 0;
});

onLife((resident, draw, days) => {
  for (const activity of activitiesOf(resident, ClothingActivity)) {
    if (days && isRunning(resident, activity)) stateOf(resident, activity).score += draw(0, PACE);
  }
});

function takeGift(player: Player, activityId: string, refId: number, count: number) {
  const activity = findRunning(player, activityId);
  const gift = rowOf<ClothingGiftRef>(activity, 'normalClothingGiftRef', refId);
  return sell(player, gift, stateOf(player, activity).gifts, count, gift.resetType);
}

/** Spent coupons count, whatever they were spent on. */
function spend(player: Player, activity: Activity, cost: string) {
  for (const { count } of toItems([cost])) stateOf(player, activity).score += count;
}

/** Goods may be exchanged until the activity is gone. */
function exchange(player: Player, activityId: string, refId: number, count: number) {
  const activity = find(player, activityId);
  const goods = rowOf<ClothingShopRef>(activity, 'normalClothingShopRef', refId);
  const reward = sell(player, goods, stateOf(player, activity).exchanged, count, goods.buyType);
  if (isRunning(player, activity)) spend(player, activity, timesCell(goods.cost, count));
  return reward;
}

/** What the player's place brings; nothing without one. */
function rankReward(player: Player, activity: Activity) {
  const place = placeOf(player, one => stateOf.read(one, activity).score);
  return refsOf(activity).normalClothingRankRef.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2)?.reward;
}

function takeRankReward(player: Player, activityId: string) {
  const activity = find(player, activityId);
  if (isRunning(player, activity)) refuse(ResultCode.activityRuns);
  const reward = rankReward(player, activity) ?? refuse(ResultCode.notCollected);
  const state = stateOf(player, activity);
  if (state.rankTaken) refuse(ResultCode.alreadyTaken);
  state.rankTaken = true;
  return player.grant(reward);
}

onOver(ClothingActivity, (player, activity) => {
  const { score, stages, rankTaken } = stateOf.read(player, activity);
  const reached = refsOf(activity).normalClothingStageRef.filter(row => row.score <= score);
  const left = reached.filter(({ refId }) => !stages.includes(refId)).map(({ reward }) => reward);
  const place = rankTaken ? undefined : rankReward(player, activity);
  return place ? [...left, place] : left;
});

const drawLot = (rows: ClothingUseRef[]) => draw(rows, ({ weight }) => weight).reward;

/** Claims something once. */
function claim(
  player: Player,
  claimed: number[],
  { refId, reward }: { refId: number; reward: string },
  isEarned: boolean,
) {
  if (claimed.includes(refId)) refuse(ResultCode.alreadyTaken);
  if (!isEarned) refuse(ResultCode.notCollected);
  claimed.push(refId);
  return player.grant(reward);
}

export const normalClothing = feature({
  NormalClothingDirectBuy: (player, { activityId, refId, count }) => ({
    activityId,
    refId,
    reward: takeGift(player, activityId, refId, count || 1),
  }),

  NormalClothingExchange: (player, { activityId, refId, count }) => ({
    activityId,
    refId,
    reward: exchange(player, activityId, refId, count),
  }),

  NormalClothingTakeTaskReward(player, { activityId, refId }) {
    const activity = find(player, activityId);
    const task = rowOf<ClothingTaskRef>(activity, 'normalClothingTaskRef', refId);
    const isDone = riseOf(player, activity, task.stat) >= task.targetValue;
    return { activityId, refId, reward: claim(player, stateOf(player, activity).tasks, task, isDone) };
  },

  NormalClothingTakeStageReward(player, { activityId, refId }) {
    const activity = find(player, activityId);
    const stage = rowOf<ClothingStageRef>(activity, 'normalClothingStageRef', refId);
    const { stages, score } = stateOf(player, activity);
    return { activityId, refId, reward: claim(player, stages, stage, score >= stage.score) };
  },

  NormalClothingTakeRankReward: (player, { activityId }) => ({
    activityId,
    reward: takeRankReward(player, activityId),
  }),

  ClothingActivityUse(player, { activityId, refId, count }) {
    const activity = findRunning(player, activityId);
    const { normalClothingConfigRef, normalClothingUseRef } = refsOf(activity);
    const { cost } = normalClothingConfigRef[0]!;
    if (count < 1 || count > AT_ONCE || toItems([cost])[0]!.itemRefId !== refId) refuse(ResultCode.badRequest);
    player.pay(timesCell(cost, count));
    spend(player, activity, timesCell(cost, count));
    const reward = Array.from({ length: count }, () => player.grant(drawLot(normalClothingUseRef))).flat();
    return { activityId, refId, reward };
  },

  ClothingActivityInfo(player, { activityId }) {
    const activity = find(player, activityId);
    const { normalClothingGiftRef, normalClothingShopRef } = refsOf(activity);
    return {
      activityId,
      shopItem: normalClothingGiftRef.map(({ refId }) => giftCounts(player, activity, refId)),
      exchangeItem: normalClothingShopRef.map(({ refId }) => exchangeCount(player, activity, refId)),
    };
  },

  ClothingActivityBuy(player, { activityId, refId }) {
    const reward = takeGift(player, activityId, refId, 1);
    return { activityId, shopItem: giftCounts(player, find(player, activityId), refId), reward };
  },

  ClothingActivityExchange(player, { activityId, refId }) {
    const reward = exchange(player, activityId, refId, 1);
    return { activityId, exchangeItem: exchangeCount(player, find(player, activityId), refId), reward };
  },

  ClothingActivityTakeRankReward: (player, { activityId }) => ({
    activityId,
    reward: takeRankReward(player, activityId),
  }),
});

function giftCounts(player: Player, activity: Activity, refId: number) {
  const gift = rowOf<ClothingGiftRef>(activity, 'normalClothingGiftRef', refId);
  const { gifts } = stateOf.read(player, activity);
  const times = gift.limit - leftOf(gift, gifts, player.now, gift.resetType);
  return { refId, freeBuyCount: gift.cost ? 0 : times, buyCount: gift.cost ? times : 0 };
}

function exchangeCount(player: Player, activity: Activity, refId: number) {
  const goods = rowOf<ClothingShopRef>(activity, 'normalClothingShopRef', refId);
  const { exchanged } = stateOf.read(player, activity);
  return { refId, exchangeCount: goods.limit - leftOf(goods, exchanged, player.now, goods.buyType) };
}
