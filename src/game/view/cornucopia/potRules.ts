import type { ActivityGoods, GoalRef } from '@/game/view/dynamicActivity/activityRules';
import { TimerUtils } from '@/qj/util/TimerUtils';

// The pots that are full again every morning: for the server and the screen.

/** A pot for money. Buying it brings nothing yet but its days. */
export interface PotRef extends ActivityGoods {
  name: string;
  words: string;
  note: string;
}

/** What a pot holds on its first day, its second, and so on. */
export interface PotDayRef extends GoalRef {
  potRefId: number;
}

/** When the player bought each pot. */
export const freshPots = { boughtAt: {} as Record<number, number | undefined> };

/** Which day of a pot it is, from 1 on; 0 for one that he doesn't have. */
export function dayOfPot({ boughtAt }: typeof freshPots, potRefId: number, now: number) {
  const since = boughtAt[potRefId];
  if (!since) return 0;
  return Math.round((TimerUtils.zeroPoint(now) - TimerUtils.zeroPoint(since)) / TimerUtils.oneDayMilliseconds) + 1;
}

/** The table of a pot's days. */
export const daysTable = (potRefId: number) => `cornucopiaDay${potRefId}Ref`;
