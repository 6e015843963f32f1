import type { ActivityGoods, GoalRef } from '@/game/view/dynamicActivity/activityRules';

interface Named {
  name: string;
}

/** The tables of the offers for money. */
export type OfferRefs = {
  firstChargeConfigRef: { refId: number; suitIds: [woman: number, man: number] }[];
  firstChargeRef: (GoalRef & Named & { words: string })[];
  oneYuanBuyRef: (ActivityGoods & Named & { words: string })[];
  limitBuyGiftRef: (ActivityGoods & Named)[];
  /** Yuan to be paid in all, or in a day. */
  rechargeActivityRef: GoalRef[];
  stochasticRechargeRef: GoalRef[];
  stochasticLotRef: { refId: number; reward: string; weight: number }[];
};
