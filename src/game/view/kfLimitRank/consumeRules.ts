import type { GoalRef, PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import type { RankActivityRef } from '@/game/view/dyRankActivity/DyRankActivityNewVO';

// Races by what is spent, of this city and of all towns: what their tables hold, and what the server keeps of a player.

/** The figure by which they are run; it is also what the exchange takes. */
export const POINTS = 'points';
/** The most diamonds that somebody has charged on one of its days. */
export const CHARGED = 'charged';

export interface ConsumeTypeRef {
  type: number;
  /** What is counted, how many points that gives, and how it is told. */
  counts: string;
  worth: number;
  rule: string;
  /** Where it is spent, and what the button says that leads there. */
  way: number;
  action: string;
}

export interface ConsumeShopRef {
  /** The item that is sold. */
  refId: number;
  /** How many a player may have. */
  amount: number;
  /** The points that one brings. */
  score: number;
  /** Empty for a present. */
  price: string;
  vipExp: number;
}

/** A present to whoever charges `vipExp` diamonds on a day: who forgets it then gets it in the end. */
export type ConsumePresentRef = ConsumeShopRef & GoalRef;

export interface ConsumePointsRef {
  type: number;
  sort: number;
  reward: string;
  cost: number;
  count: number;
}

export interface ConsumePlaceRef extends PlaceRef {
  /** The last place. */
  maxRank: number;
}

export type ConsumeRefs = {
  /** What it looks like among the other races. */
  kfLimitRankRef: RankActivityRef[];
  kfLimitRankTypeRef: ConsumeTypeRef[];
  kfLimitRankShopRef: (ConsumeShopRef | ConsumePresentRef)[];
  kfLimitRankPointsRef: ConsumePointsRef[];
  kfLimitRankStageRef: GoalRef[];
  kfLimitRankRewardRef: ConsumePlaceRef[];
  /** In races of all towns. */
  kfLimitServerRankRewardRef?: ConsumePlaceRef[];
};

/** What the server keeps of a player besides his points. */
export const freshPurchases = {
  /** By item, and by `exchangeKey`. */
  bought: {} as Record<number, number>,
  exchanged: {} as Record<string, number>,
  /** Points that he has exchanged. */
  spent: 0,
};
export type ConsumeState = typeof freshPurchases;

export const exchangeKey = ({ type, sort }: Pick<ConsumePointsRef, 'type' | 'sort'>) => `${type}_${sort}`;
