import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

// The mountain: for the server and the screen.

/** Somebody who keeps a ledge, from the foot up. */
export interface ClimbingStageRef {
  refId: number;
  name: string;
  keeper: string;
  /** His id in the talent table, or a picture where nobody of the town stands. */
  look: number | string;
  /** What he says, and when he lets the player by. */
  text: string;
  beaten: string;
  /** How strong he is, in hundredths of what the player was at the foot. */
  share: number;
  reward: string;
}

export type ClimbingRefs = {
  climbingStageRef: ClimbingStageRef[];
  climbingChestRef: GoalRef[];
};

/** The figure that counts the ledges behind the player. */
export const LEDGES_PASSED = 'ledges';
/** So many in a day: the mountain stays where it is. */
export const PASSED_A_DAY = 3;

/** What the server keeps of a player; `power` is what he was at the foot. */
export const freshClimb = { power: 0, climbed: { today: 0 } };

export const keeperPower = (power: number, { share }: ClimbingStageRef) => Math.floor((power * share) / 100);
