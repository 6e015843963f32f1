/*
 * Decides from the time of purchase which days have begun, when the price is due back and which
 * daily rewards wait. Days turn at midnight, whatever the hour of purchase, and the day of
 * purchase is day 1.
 */
import type { net } from '@gen/net';
import type { ZeroBuyRef } from '@gen/refs';
import { TimerUtils } from '@/qj/util/TimerUtils';

const DAY = TimerUtils.oneDayMilliseconds;

type Bought = Pick<net.ICmdZeroBuyInfo, 'buyTime' | 'receivedReturnReward'> & { dailyRewardDays: readonly number[] };

const daysPassed = (buyTime: number, now: number) => Math.floor((now - TimerUtils.zeroPoint(buyTime)) / DAY);

/** Whole days until the price comes back. */
export const daysLeft = ({ days }: ZeroBuyRef, { buyTime }: Bought, now: number) => days - 1 - daysPassed(buyTime, now);

/** The time until then; it comes at midnight. */
export const timeLeft = (gift: ZeroBuyRef, bought: Bought, now: number) =>
  daysLeft(gift, bought, now) * DAY - (now - TimerUtils.zeroPoint(now));

export const isReturnDue = (gift: ZeroBuyRef, bought: Bought, now: number) =>
  !bought.receivedReturnReward && daysLeft(gift, bought, now) <= 0;

/** The days whose daily reward waits, from 1. */
export function dueDays({ days, dailyReward }: ZeroBuyRef, { buyTime, dailyRewardDays }: Bought, now: number) {
  // With days 7, two days after the purchase gives min(7, 2 + 1) = 3; if day 2 was taken, days 1
  // and 3 wait.
  const begun = dailyReward ? Math.min(days, daysPassed(buyTime, now) + 1) : 0;
  return Array.from({ length: begun }, (_, i) => i + 1).filter(day => !dailyRewardDays.includes(day));
}
