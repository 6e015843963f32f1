import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { Pool, Prize } from '@/game/view/draw/drawRules';
import type { ActivityGoods, TaskRef } from '@/game/view/dynamicActivity/activityRules';

// The tables of a limited wish, and how one draws from it: for the server and the screens.

export interface LimitConfigRef {
  refId: number;
  /** The great prize, for her and for him. */
  suitIds: [woman: number, man: number];
  /** The light in which the tree stands. */
  mood: string;
  words: string;
  price: string;
}

export interface LimitPrizeRef extends Prize {
  male?: boolean;
}

export type LimitRefs = {
  limitLotteryConfigRef: LimitConfigRef[];
  limitLotteryPrizeRef: LimitPrizeRef[];
  limitLotteryTaskRef: TaskRef[];
  limitLotteryGiftRef: (ActivityGoods & { name: string })[];
};

/** Who comes every day and does what there is to do has the suit before the tree goes. */
const PROMISE = { grade: 5, within: 45, name: '整套衣裳' };

export const limitPool = (
  activityId: string,
  { price }: LimitConfigRef,
  prizes: readonly LimitPrizeRef[],
  isMale: boolean,
  until: number,
): Pool => ({
  key: `${activityId}/wish`,
  prizes: prizes.filter(({ male }) => male === undefined || male === isMale),
  price,
  ticket: eCURRENCY_INITIAL_TYPE.LimitLotteryRing,
  paidADay: 10,
  freeHours: 24,
  sure: PROMISE,
  until,
});
