import type { ClothingSuitRef, ClothingSuitShowRef } from '@gen/refs';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { ClothingSuitShowThemeRefMgr } from '@/data/ref/ClothingSuitShowThemeRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

const MINUTE = 60_000;
export const NOBODY = -1;
export const FREE_SEAT = 1;
/** Visits that bring something. */
export const VISITS_A_DAY = 5;
/** Likes that a player gives a day, and that one show takes. */
export const LIKES_A_DAY = 10;
export const LIKES_AT_MOST = 10;

/** A suit with the player to whom it belongs. */
export interface Exhibit {
  suitRefId: number;
  playerId: number;
}

/** What tells how far a show is. */
interface Run {
  endTime: number;
  /** What was earned in the first `counted` milliseconds. */
  earned: number;
  counted: number;
}

const suitOf = (suitRefId: number) => ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId)!;

/** Every day has its theme. */
export function themeOf(time: number) {
  const themes = ClothingSuitShowThemeRefMgr.it.getRefs();
  return themes[Math.round(TimerUtils.zeroPoint(time) / TimerUtils.oneDayMilliseconds) % themes.length]!;
}

export const themeTypesOf = (time: number) => themeOf(time).suitTypeRefIds.split('#').map(Number);

/** What a suit earns in a minute. */
export function profitOf(
  { showReward }: Pick<ClothingSuitShowRef, 'showReward'>,
  suit: Pick<ClothingSuitRef, 'suitTypeRefId' | 'clothingSuitShowBuff' | 'clothingSuitFreeShowBuff'>,
  themeTypes: readonly number[],
) {
  const base = Number(showReward.split('_')[2]);
  const isFitting = themeTypes.includes(suit.suitTypeRefId);
  return (base * (isFitting ? suit.clothingSuitShowBuff : suit.clothingSuitFreeShowBuff)) / 100;
}

/** What all seats together earn in a minute. */
export const profitOfSeats = (show: ClothingSuitShowRef, seats: readonly Exhibit[], themeTypes: readonly number[]) =>
  seats
    .filter(({ playerId }) => playerId !== NOBODY)
    .reduce((sum, { suitRefId }) => sum + profitOf(show, suitOf(suitRefId), themeTypes), 0);

/** How much of a show is over. Likes bring its end nearer. */
export const passedOf = ({ minutes }: ClothingSuitShowRef, { endTime }: Pick<Run, 'endTime'>, time: number) =>
  Math.min(Math.max(minutes * MINUTE - (endTime - time), 0), minutes * MINUTE);

export const earnedOf = (show: ClothingSuitShowRef, run: Run, profit: number, time: number) =>
  run.earned + (profit * Math.max(passedOf(show, run, time) - run.counted, 0)) / MINUTE;

/** Minutes that a like takes off a show. */
export const likeMinutes = (identityRefId: number) => 2 + identityRefId;

/** Those that earn most come first. */
export function byProfit(exhibits: readonly Exhibit[], time: number) {
  const [show] = ClothingSuitShowRefMgr.it.getRefs();
  const types = themeTypesOf(time);
  const profit = new Map(exhibits.map(one => [one, profitOf(show!, suitOf(one.suitRefId), types)]));
  return [...exhibits].sort((a, b) => profit.get(b)! - profit.get(a)! || a.suitRefId - b.suitRefId);
}
