/*
 * Ties payments to the activities that reward them. At load time it registers how goods sold for
 * money are announced, what is added to certain rewards, and how the days since the first payment
 * are counted. The request handlers find the activity and leave checks and booking to claim and
 * sell. First-charge gifts depend on a counter that starts with a payment and grows with the days.
 */
import { CmdCode, net } from '@gen/net';
import { draw } from '@/qj/util/chance';
import { activitiesOf, activityOf, runningOf } from '../activities';
import { addBonus, claim } from '../activities/rewards';
import { sell, sellForMoney } from '../activities/sales';
import { raise, riseOf } from '../activities/state';
import { onDay } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onStat } from '../stats';
import { suitCell } from './suit';

const { DynamicOneYuanBuy, DynamicOneYuanAllBuy, LimitBuyGiftActivityType } = net.CmdPayType;
const { firstCharge, oneYuanBuy, limitBuyGift, rechargeActivity, stochasticRecharge } = net.CmdEnumActivityType;
const SUIT_DAY = 1;

// Both ways to pay sell from the same table and send the same message.
for (const payType of [DynamicOneYuanBuy, DynamicOneYuanAllBuy])
  sellForMoney(payType, oneYuanBuy, 'oneYuanBuyRef', (player, _, { refId }, reward) =>
    player.push(CmdCode.OneYuanBuyRewardBc, { refId: [refId], reward }),
  );

sellForMoney(LimitBuyGiftActivityType, limitBuyGift, 'limitBuyGiftRef', (player, { activityId }, { refId }, reward) =>
  player.push(CmdCode.DyLimitBuyGiftBc, { activityId, refId, reward }),
);

/**
 * Takes it for granted that every player has this activity; without one the helpers below would
 * fail.
 */
const firstChargeOf = (player: Player) => activitiesOf(player, firstCharge)[0]!;

/** The day of the first payment is the first one. */
function countDays(player: Player, days: number) {
  // Adds to the counter and does not set it, so the callers must make sure that the first payment
  // counts once.
  raise(player, firstChargeOf(player), 'daysSinceCharge', days);
}
const hasCharged = (player: Player) => riseOf(player, firstChargeOf(player), 'daysSinceCharge') > 0;

// The check keeps later payments from adding days.
onStat((player, stat) => {
  if (stat === 'yuanPaid' && !hasCharged(player)) countDays(player, 1);
});
// Who has not paid stays at 0. After a payment the counter is 1, a day later 2, and five days on
// 7, as several days can pass in one call.
onDay('firstCharge', (player, days) => {
  if (hasCharged(player)) countDays(player, days);
});

/** The first day brings clothes. */
addBonus(firstCharge, (player, { tables }, { refId }) => {
  // The table holds the two suits in this order, and suitCell gets both along with the player.
  const [woman, man] = tables.firstChargeConfigRef[0]!.suitIds;
  return refId === SUIT_DAY ? suitCell(player, woman!, man!) : '';
});

/** An envelope holds change of which nobody knows how much. */
addBonus(stochasticRecharge, (_, { tables }) => draw(tables.stochasticLotRef, ({ weight }) => weight).reward);

export const offers = feature(FOR_ALL, {
  FirstChargeDailyReward(player, { refId, days }) {
    // The row to claim is found by the day. The refId of the request is merely sent back.
    return { refId, days, reward: claim(player, activityOf(player, firstCharge), 'firstChargeRef', days) };
  },

  DyLimitBuyGiftBuy(player, { activityId, refId, count }) {
    const activity = runningOf(player, limitBuyGift, activityId);
    return { activityId, refId, reward: sell(player, activity, 'limitBuyGiftRef', refId, count) };
  },

  DyRechargeActivityReward(player, { activityId, refId }) {
    const activity = runningOf(player, rechargeActivity, activityId);
    return { activityId, refId, reward: claim(player, activity, 'rechargeActivityRef', refId) };
  },

  StochasticRechargeOpen(player, { activityId }) {
    const activity = runningOf(player, stochasticRecharge, activityId);
    // There is one row to claim, 1; the drawn change is added to it by the bonus registered above.
    return { activityId, reward: claim(player, activity, 'stochasticRechargeRef', 1) };
  },
});
