import type { eMonthCardType } from '@/data/constants';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A card that runs longer can't be renewed yet. */
const RENEWED_AT = 10;
/** Of cards that never end. */
const FOREVER = Date.UTC(9999, 0);
const WHOLE = 10_000;

/** What the card changes, in hundredths of a per cent: on the road of the mainline, and the one for life in all shops. */
export function cardBonus(card: eMonthCardType) {
  const [first = ''] = MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!.effect.split('#');
  return Number(first.split('_')[3] ?? 0);
}

/** The part of a price or of a reward that the card is worth. */
export const bonusOf = (card: eMonthCardType, amount: number) => (amount * cardBonus(card)) / WHOLE;

/** Coins that the silver card spares who walks on. */
export const spared = (card: eMonthCardType, fare: number) => Math.round(bonusOf(card, fare));

export const isForever = (until: number) => until >= FOREVER;

/** Days that are left, with today. */
export const daysLeft = (until: number, now: number) =>
  Math.max(Math.ceil((until - now) / TimerUtils.oneDayMilliseconds), 0);

/** A card that runs can be bought again in its last days. */
export const canRenew = (until: number, now: number) => until > now && daysLeft(until, now) < RENEWED_AT;

/** Until when a card runs that is bought now: days end at midnight, and what is left is not lost. */
export function runsUntil(days: number, until: number, now: number) {
  const begin = until > now ? until : TimerUtils.zeroPoint(now);
  return days ? begin + days * TimerUtils.oneDayMilliseconds : FOREVER;
}
