import type { ActivityGoods, Purchases } from '@/game/view/dynamicActivity/activityGoods';

// The tables of a clothing activity, and what the server keeps of a player.

/** What the activity is about. */
export interface ClothingConfigRef {
  /** The suits that it is held for: hers and his. */
  suitIds: [woman: number, man: number];
  /** What the player does with his coupons, such as "赏花", and what a time costs. */
  action: string;
  cost: string;
  /** The word for what spent coupons add up to. */
  scoreName: string;
}

export interface ClothingTaskRef {
  refId: number;
  desc: string;
  stat: string;
  targetValue: number;
  reward: string;
  /** Jump id of the place where it is done; empty for none. */
  targetLocation: string;
}

export interface ClothingShopRef extends ActivityGoods {
  buyType: number;
}

export interface ClothingGiftRef extends ActivityGoods {
  name: string;
  resetType: number;
}

export interface ClothingStageRef {
  refId: number;
  score: number;
  reward: string;
}

export interface ClothingRankRef {
  rank1: number;
  rank2: number;
  reward: string;
}

/** What one time of the action may bring; the larger the weight, the likelier. */
export interface ClothingUseRef {
  reward: string;
  weight: number;
}

/** The tables by their names. */
export interface ClothingRefs {
  normalClothingConfigRef: ClothingConfigRef[];
  normalClothingTaskRef: ClothingTaskRef[];
  normalClothingShopRef: ClothingShopRef[];
  normalClothingGiftRef: ClothingGiftRef[];
  normalClothingStageRef: ClothingStageRef[];
  normalClothingRankRef: ClothingRankRef[];
  normalClothingUseRef: ClothingUseRef[];
}

/** What the server keeps of a player. */
export interface ClothingState {
  gifts: Purchases;
  exchanged: Purchases;
  tasks: number[];
  stages: number[];
  /** Coupons spent. */
  score: number;
  rankTaken: boolean;
}
