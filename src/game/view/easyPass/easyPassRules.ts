import type { ActivityGoods, TaskRef } from '@/game/view/dynamicActivity/activityRules';
import type { RoadTheme, StoneRef } from '@/game/view/road/roadRules';

/** The item that a level is made of. */
export const PASS_EXP = 100128;
/** Begins on the first level. */
export const LEVEL_EXP = 1000;
export const TOP_LEVEL = 50;
/** Diamonds for a level. */
export const LEVEL_COST = 120;

export const levelOf = (exp: number) => Math.min(Math.floor(exp / LEVEL_EXP) + 1, TOP_LEVEL);
export const expOf = (level: number) => (level - 1) * LEVEL_EXP;

interface PassConfigRef {
  refId: number;
  productId: number;
  road: RoadTheme;
  /** What stands at the end: hers and his. */
  suitIds: [woman: number, man: number];
}

/** The tables of a season. */
export type EasyPassRefs = {
  easyPassConfigRef: PassConfigRef[];
  /** The id of a row is its level. */
  easyPassBaseRef: StoneRef[];
  easyPassAdvancedRef: StoneRef[];
  easyPassTaskRef: TaskRef[];
  easyPassExchangeRef: ActivityGoods[];
};

/** Both sides of the road. */
export const PASS_ROAD = ['easyPassBaseRef', 'easyPassAdvancedRef'] satisfies (keyof EasyPassRefs)[];
