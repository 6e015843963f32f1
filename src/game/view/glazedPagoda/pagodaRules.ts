import type { Pool, Prize } from '@/game/view/draw/drawRules';
import type { ActivityGoods, GoalRef, TaskRef } from '@/game/view/dynamicActivity/activityRules';

// The pagoda of coloured glass: for the server and the screens.

/** Counts the floors that shine. */
export const FLOORS_LIT = 'floorsLit';

/** A floor: what is told of it, the cost cell of a sachet, and how many it needs until it shines. */
export interface PagodaCostRef {
  refId: number;
  name: string;
  desc: string;
  cost: string;
  count: number;
}

/** What a sachet may bring on a floor. */
interface PagodaRewardRef extends Prize {
  floor: number;
}

export interface PagodaGiftRef extends ActivityGoods {
  name: string;
}

export type PagodaRefs = {
  glazedPagodaCostRef: PagodaCostRef[];
  glazedPagodaRewardRef: PagodaRewardRef[];
  /** What waits on each floor for who has lit it. */
  glazedPagodaFloorRef: GoalRef[];
  glazedPagodaTaskRef: TaskRef[];
  glazedPagodaGiftRef: PagodaGiftRef[];
};

/** What the server keeps of a player: his floor, and the sachets that hang there. Above the last one all is lit. */
export const freshPagoda = { floor: 1, hung: 0 };

/** What a sachet brings on this floor. Who hasn't enough for the rest of it hangs all that he has. */
export function pagodaPool(
  { activityId, closeTime }: { activityId: string; closeTime: number },
  { glazedPagodaCostRef, glazedPagodaRewardRef }: Pick<PagodaRefs, 'glazedPagodaCostRef' | 'glazedPagodaRewardRef'>,
  { floor, hung }: typeof freshPagoda,
  countOf: (itemId: number) => number,
): Pool<PagodaRewardRef> {
  const { cost, count } = glazedPagodaCostRef.find(({ refId }) => refId === floor)!;
  const [, itemId, each] = cost.split('_').map(Number);
  const payable = Math.floor(countOf(itemId!) / each!);
  const many = Math.min(count - hung, payable || count - hung);
  const prizes = glazedPagodaRewardRef.filter(row => row.floor === floor);
  return { key: activityId, prizes, price: cost, many, until: closeTime };
}
