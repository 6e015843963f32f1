import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';

/** A pack in its cloth. */
export interface LimitBeneRef extends ActivityGoods {
  /** A key of `LimitBeneType`. */
  kind: number;
  name: string;
  /** What is heard when somebody shakes it. */
  sound: string;
}
