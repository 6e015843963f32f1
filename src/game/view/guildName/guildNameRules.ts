import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

export interface GuildNameTaskRef extends GoalRef {
  /** What is counted: members, or, for other types, those who bear the guild's prefix. */
  type: number;
  name: string;
}

/** Rows of this type are for every member. */
export const GATHERING = 1;
export const PREFIX_LENGTH = 2;

/** A name that is nothing but the prefix doesn't count. */
export const bearsPrefix = (nickname: string, prefix: string) =>
  prefix !== '' && nickname.includes(prefix) && nickname.replace(prefix, '') !== '';
