import type { Pool, Prize } from '@/game/view/draw/drawRules';
import type { GoalRef, TaskRef } from '@/game/view/dynamicActivity/activityRules';

/** So many of the last finds are told. */
export const LOGGED = 20;

// The treasure island: for the server and the screens.

/** Counts the draws. */
export const TREASURES = 'treasures';

/** Whoever finds something of this grade is told of. */
export const NOTABLE = 4;

interface TreasureConfigRef {
  price: string;
  ticket: number;
  /** The suits come within so many draws. */
  within: number;
  paidADay: number;
}

/** The id of a prize is its field: where that is, and what one finds there besides. */
interface TreasureRef extends Prize {
  place: string;
  tale: string;
}

export type TreasureRefs = {
  treasureConfigRef: TreasureConfigRef[];
  treasureRef: TreasureRef[];
  treasureDailyRef: GoalRef[];
  treasureTaskRef: TaskRef[];
};

const FREE_HOURS = 24;
const GREAT = 5;

export const treasurePool = <One extends Prize>(
  { activityId, closeTime }: { activityId: string; closeTime: number },
  { price, ticket, within, paidADay }: TreasureConfigRef,
  prizes: readonly One[],
): Pool<One> => ({
  key: activityId,
  prizes,
  price,
  ticket,
  paidADay,
  freeHours: FREE_HOURS,
  sure: { grade: GREAT, within, name: '整套衣裳' },
  until: closeTime,
});
