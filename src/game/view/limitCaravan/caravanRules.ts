import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';

/** What a camel brings. */
export interface CaravanRef extends ActivityGoods {
  camel: string;
  name: string;
  words: string;
  /** Who leads it, by his id in the talent table. */
  keeper: number;
}
