import type { ActivityGoods, GoalRef, TaskRef } from '@/game/view/dynamicActivity/activityRules';
import { TimerUtils } from '@/qj/util/TimerUtils';

export interface ChargeRef extends GoalRef {
  /** Needed of what payments of these days have brought. */
  vipExp: number;
  /** The figure that the progress is shown against. */
  showProgress: number;
  desc: string;
}

interface InvestmentRef extends GoalRef {
  /** The first row names what opens them all. */
  productId: number;
}

/** The tables of the big wheel, one a page. */
export type CyclicityRefs = {
  cyclicityActivityLoginRef: GoalRef[];
  cyclicityActivityTaskRef: TaskRef[];
  cyclicityActivityInvestmentRef: InvestmentRef[];
  cyclicityActivityChargeRef: ChargeRef[];
  cyclicityActivityCollectRef: ActivityGoods[];
};

export const VIP_EXP_A_YUAN = 10;

/** The figure that nobody has to raise: the wheel goes round once a day. */
export const ROUNDS = 'rounds';
export const roundsSince = (startTime: number, now: number) =>
  Math.floor((now - startTime) / TimerUtils.oneDayMilliseconds) + 1;
