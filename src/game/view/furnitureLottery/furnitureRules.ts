import type { Pool, Prize } from '@/game/view/draw/drawRules';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';

// The tables of a furniture lottery, and how one draws from its pools: for the server and the screens.

export interface FurniturePoolRef {
  refId: number;
  name: string;
  /** What people tell of this furniture. */
  words: string;
  /** The room in which it stands. */
  imgBigBg: string;
  cost: string;
  tenCost: string;
}

export interface FurniturePrizeRef extends Prize {
  poolId: number;
}

export const GOODS = 1;
export const PACKAGES = 2;

export interface FurnitureShopRef extends ActivityGoods {
  /** Where it is sold; 0 for everywhere. */
  poolId: number;
  name: string;
  type: typeof GOODS | typeof PACKAGES;
}

export type FurnitureRefs = {
  furnitureLotteryPoolRef: FurniturePoolRef[];
  furnitureLotteryPrizeRef: FurniturePrizeRef[];
  furnitureLotteryShopRef: FurnitureShopRef[];
};

/** The large piece of a pool comes within so many draws. */
const PROMISE = { grade: 5, within: 20, name: '大件' };

export const furniturePool = (
  activityId: string,
  { refId, cost }: FurniturePoolRef,
  prizes: readonly FurniturePrizeRef[],
  until: number,
): Pool => ({
  key: `${activityId}/${refId}`,
  prizes: prizes.filter(({ poolId }) => poolId === refId),
  price: cost,
  sure: PROMISE,
  until,
});
