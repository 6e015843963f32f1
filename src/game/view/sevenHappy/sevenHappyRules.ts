import type { ActivityGoods, TaskRef } from '@/game/view/dynamicActivity/activityRules';

export interface HappyGiftRef extends ActivityGoods {
  name: string;
}

/** The tables of the festival. */
export type SevenHappyRefs = {
  sevenHappyConfigRef: { refId: number; suitIds: [woman: number, man: number] }[];
  sevenHappyTaskRef: TaskRef[];
  /** Yuan to be paid in a day, or in all. */
  sevenHappyChargeRef: TaskRef[];
  sevenHappyShopRef: HappyGiftRef[];
  sevenHappyExchangeRef: ActivityGoods[];
};
