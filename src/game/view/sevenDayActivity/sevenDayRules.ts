import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { ActivityGoods, GoalRef, TaskRef } from '@/game/view/dynamicActivity/activityRules';
import type { StoneRef } from '@/game/view/road/roadRules';
import { TimerUtils } from '@/qj/util/TimerUtils';

export const SCORE = eCURRENCY_INITIAL_TYPE.SEVEN_DAY_ACTIVITY_SCORE;
export const DAYS = 7;

/** On this day of the week it begins. */
interface OfDay {
  day: number;
}

export type SevenDayTaskRef = TaskRef & OfDay;

export interface SevenDayPackageRef extends ActivityGoods, OfDay {
  name: string;
  originalPrice: string;
}

export type SevenDayRefs = {
  sevenDayGoalTaskRef: SevenDayTaskRef[];
  sevenDayGoalShopRef: SevenDayPackageRef[];
  /** What the points bring on the way. */
  sevenDayActiveRef: StoneRef[];
};

/** The day of the week, from 1. */
export const dayIn = (startTime: number, now: number) =>
  Math.floor((now - startTime) / TimerUtils.oneDayMilliseconds) + 1;

export const isBegun = (row: GoalRef | OfDay, startTime: number, now: number) =>
  !('day' in row) || row.day <= dayIn(startTime, now);
