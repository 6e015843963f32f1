import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';

export interface BasketRef extends ActivityGoods {
  name: string;
  /** So many different things go in. */
  size: number;
  /** So often each of them. */
  times: number;
}

export interface ShelfRef {
  refId: number;
  reward: string;
  /** What the shopkeeper says when it goes into the basket. */
  says: string;
}

export type SelectShopRefs = {
  selectShopBasketRef: BasketRef[];
  selectShopShelfRef: ShelfRef[];
};

/** What the player wants in each basket. */
export const freshPicks = { picks: {} as Record<number, number[]> };
