import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

/** How a road looks: a name of `art/scenery/gifts/passRoad.ts`. */
export type RoadTheme = 'spring' | 'harvest' | 'lanterns';

/** A stone of a road, by its number, and what is told there. */
export interface StoneRef extends GoalRef {
  name?: string;
  text?: string;
}
