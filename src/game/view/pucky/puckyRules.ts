import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';

/** What a fish has on its leaf. */
export interface PuckyRef extends ActivityGoods {
  koi: string;
  name: string;
  words: string;
}
