import type { ActivityGoods, GoalRef, PlaceRef, TaskRef } from '@/game/view/dynamicActivity/activityRules';

/** So many coupons are spent at once. */
export const USED_AT_ONCE = 10;

// The tables of a clothing activity.

/** The figure that counts the coupons that somebody has spent there. */
export const SCORE = 'clothingScore';

/** What the activity is about. */
export interface ClothingConfigRef {
  /** The suits that it is held for: hers and his. */
  suitIds: [woman: number, man: number];
  /** What the player does with his coupons, such as "赏花", and what a time costs. */
  action: string;
  cost: string;
  /** The word for what spent coupons add up to. */
  scoreName: string;
  /** What it brings to the scene, one thing for each stage, hangs in the air. */
  isHigh: boolean;
}

/** What spent coupons bring on the way, and what is said of the thing that comes then. */
export interface ClothingStageRef extends GoalRef {
  text: string;
}

export type ClothingTaskRef = TaskRef;

export interface ClothingGiftRef extends ActivityGoods {
  name: string;
}

/** What one time of the action may bring; the larger the weight, the likelier. */
export interface ClothingUseRef {
  reward: string;
  weight: number;
}

/** The tables by their names. */
export type ClothingRefs = {
  normalClothingConfigRef: ClothingConfigRef[];
  normalClothingTaskRef: ClothingTaskRef[];
  normalClothingShopRef: ActivityGoods[];
  normalClothingGiftRef: ClothingGiftRef[];
  normalClothingStageRef: ClothingStageRef[];
  normalClothingRankRef: PlaceRef[];
  normalClothingUseRef: ClothingUseRef[];
};
