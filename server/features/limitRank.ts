/*
 * Runs races by spending, one kind within a city and one among all towns, with the same tables and
 * helpers for both. A rise of the statistic that a race counts brings points, and so do parcels
 * and presents from its shop. Exchanging leaves the points as they are and books the cost as
 * spent, so a player keeps his place in the ranking. City requests find their race by type, parcel
 * or exchange key, those of the towns by activityId.
 */
import { net } from '@gen/net';
import { isGoal } from '@/game/view/dynamicActivity/activityRules';
import {
  CHARGED,
  type ConsumePresentRef,
  type ConsumeRefs,
  exchangeKey,
  freshPurchases,
  POINTS,
} from '@/game/view/kfLimitRank/consumeRules';
import { type Activity, activitiesOf, activityOf, isRunning } from '../activities';
import { claim, claimPlace } from '../activities/rewards';
import { keeps, raise, riseOf } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import { timesCell } from '../items';
import { Player } from '../Player';
import { standingsOf } from '../race/standings';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { onStat } from '../stats';
import { hasFunction } from './funcOpen';
import { useItem } from './item';
import { listed } from './rank';

const { kfLimitRank, limitRank: ofCity } = net.CmdEnumActivityType;

/**
 * Both kinds of activity start from freshPurchases. The accessor from the first call serves for
 * both, as buy and exchange are given either kind.
 */
const stateOf = keeps(ofCity, freshPurchases);
keeps(kfLimitRank, freshPurchases);

const typeOf = (activity: Activity<ConsumeRefs>) => activity.tables.kfLimitRankTypeRef[0]!;

// With a worth of 2, a rise of 30 in the counted statistic brings 60 points. A payment in yuan is
// noted for the presents as well, whatever statistic the race counts.
onStat((player, stat, _, rise) => {
  if (isResident(player)) return;
  for (const activity of [...activitiesOf(player, ofCity), ...activitiesOf(player, kfLimitRank)]) {
    const { counts, worth } = typeOf(activity);
    if (!isRunning(player, activity) || !hasFunction(player, activity.fnId!)) continue;
    if (counts === stat) raise(player, activity, POINTS, rise * worth);
    if (stat === 'yuanPaid') noteCharge(player, activity);
  }
});

/** Presents are for what was charged on one day. */
function noteCharge(player: Player, activity: Activity) {
  // Only the difference is added: with 30 charged today and 10 noted, CHARGED rises by 20. Calling
  // this again without a new charge changes nothing, so it may run both on payment and before a
  // claim.
  const more = player.cumulativeChargeDaily - riseOf(player, activity, CHARGED);
  if (more > 0) raise(player, activity, CHARGED, more);
}

const find = (player: Player, activityId: string) => activityOf(player, kfLimitRank, activityId);
const ofType = (player: Player, type: number) => activityOf(player, ofCity, activity => typeOf(activity).type === type);
/**
 * The request names only the parcel, so the race is the one whose shop lists it.
 */
const selling = (player: Player, refId: number) =>
  activityOf(player, ofCity, activity => activity.tables.kfLimitRankShopRef.some(row => row.refId === refId));

/** Gives a present, which brings points as long as there is a race. */
function takePresent(player: Player, activity: Activity<ConsumeRefs>, { refId, score }: ConsumePresentRef) {
  const isGoing = isRunning(player, activity);
  // He may have charged it before the race was open to him.
  if (isGoing) noteCharge(player, activity);
  const reward = claim(player, activity, 'kfLimitRankShopRef', refId);
  if (isGoing) raise(player, activity, POINTS, score);
  // Set to 1 and not added up, as a present is had once. LimitRankBuy reads this entry for its
  // answer.
  stateOf(player, activity).bought[refId] = 1;
  return reward;
}

/** Sells a parcel. It brings its points, and not once more what was spent on it. */
function buy(player: Player, activity: Activity<ConsumeRefs>, refId: number, count: number) {
  const row = activity.tables.kfLimitRankShopRef.find(one => one.refId === refId) ?? refuse(ResultCode.badRequest);
  // Presents branch off before the test for a running race, so they can still be taken after it.
  // For them count plays no part and nothing is paid.
  if (isGoal(row)) return takePresent(player, activity, row);
  if (!isRunning(player, activity)) refuse(ResultCode.activityOver);
  const { bought } = stateOf(player, activity);
  if (count < 1) refuse(ResultCode.badRequest);
  // The limit holds for all purchases together: with an amount of 5 and 3 bought, 2 more pass and
  // 3 are refused.
  if ((bought[refId] ?? 0) + count > row.amount) refuse(ResultCode.soldOut);
  // Has to be read before the payment, which may itself raise the points through onStat.
  const before = riseOf(player, activity, POINTS);
  player.pay(timesCell(row.price, count));
  // Tops the points up to what the parcels are worth. From 100 points, two parcels of 120 should
  // lead to 340; if paying has already brought 200, only the missing 40 are added.
  raise(player, activity, POINTS, before + row.score * count - riseOf(player, activity, POINTS));
  bought[refId] = (bought[refId] ?? 0) + count;
  return player.grant(refId, count);
}

/** Gives something for points, until the activity is gone. */
function exchange(player: Player, activity: Activity<ConsumeRefs>, key: string, count: number) {
  const rows = activity.tables.kfLimitRankPointsRef;
  const row = rows.find(one => exchangeKey(one) === key) ?? refuse(ResultCode.badRequest);
  const state = stateOf(player, activity);
  const { exchanged } = state;
  if (count < 1) refuse(ResultCode.badRequest);
  if ((exchanged[key] ?? 0) + count > row.count) refuse(ResultCode.soldOut);
  // What can be exchanged is the points less those spent before: of 290 points with 200 spent, 90
  // are left, and a cost of 100 is refused.
  if (riseOf(player, activity, POINTS) - state.spent < row.cost * count) refuse(ResultCode.itemShort);
  state.spent += row.cost * count;
  // Both bookings are made only after all refusals, so a refused exchange uses up neither points
  // nor stock.
  exchanged[key] = (exchanged[key] ?? 0) + count;
  return player.grant(timesCell(row.reward, count));
}

const REWARD = 'kfLimitRankRewardRef';

/** Races by what is spent. */
export const limitRank = feature(FOR_ALL, {
  LimitRankInfo(player, { type }) {
    const { bought, exchanged } = stateOf.read(player, ofType(player, type));
    // Object.entries gives its keys as strings. Parcel ids are turned back into numbers, while
    // exchange keys are strings by nature and stay as they are.
    return {
      type,
      shopInfo: Object.entries(bought).map(([id, buyCount]) => ({ shopRefId: Number(id), buyCount })),
      exchangeInfo: Object.entries(exchanged).map(([refId, exchangeCount]) => ({ refId, exchangeCount })),
    };
  },

  LimitRankBuy(player, { shopRefId, count }) {
    const activity = selling(player, shopRefId);
    const reward = buy(player, activity, shopRefId, count);
    // Whether the row was a parcel or a present, buy has written this entry, so it exists here. It
    // holds the total so far, not just this purchase.
    return { shopInfo: { shopRefId, buyCount: stateOf(player, activity).bought[shopRefId]! }, reward };
  },

  LimitRankUse(player, { shopRefId, count }) {
    // The result is not needed. The call is there for its refusal, so that only items from the
    // shop of a city race can be used this way.
    selling(player, shopRefId);
    return { reward: useItem(player, shopRefId, count) };
  },

  LimitRankExchange(player, { refId, count }) {
    const activity = activityOf(player, ofCity, one =>
      one.tables.kfLimitRankPointsRef.some(row => exchangeKey(row) === refId),
    );
    const reward = exchange(player, activity, refId, count);
    return { refId, exchangeInfo: { refId, exchangeCount: stateOf(player, activity).exchanged[refId]! }, reward };
  },

  LimitRankReward: (player, { type }) => ({ type, reward: claimPlace(player, ofType(player, type), REWARD) }),

  LimitScoreRank(player, { type }) {
    // The standings can hold others than a Player, and those are left out of the list. Someone
    // without a place gets rank -1 and score 0.
    const { people, me } = standingsOf(player, ofType(player, type));
    return {
      type,
      rank: people.flatMap(({ one, score }) => (one instanceof Player ? listed(one, score) : [])),
      myRank: { myRank: me?.rank ?? -1, myScore: me?.score ?? 0 },
    };
  },

  KfLimitRankBuy: (player, { activityId, itemId, count }) => ({
    activityId,
    reward: buy(player, find(player, activityId), itemId, count),
  }),

  KfLimitRankExchange: (player, { activityId, key, count }) => ({
    activityId,
    reward: exchange(player, find(player, activityId), key, count),
  }),

  // The place rewarded is the town's or the player's own, depending on the table chosen by
  // isServer. Each has to be claimed by a request of its own.
  KfLimitRankReward: (player, { activityId, isServer }) => ({
    activityId,
    reward: claimPlace(player, find(player, activityId), isServer ? 'kfLimitServerRankRewardRef' : REWARD),
  }),
});
