export interface GuildNameTaskRef {
  refId: number;
  /** How many members there have to be, or, for other types, how many who bear the guild's prefix. */
  type: number;
  name: string;
  count: number;
  reward: string;
}

/** Rows of this type are for every member. */
export const GATHERING = 1;
export const PREFIX_LENGTH = 2;

/** What the server keeps of each player. */
export interface GuildNameState {
  claimed: number[];
}

/** A name that is nothing but the prefix doesn't count. */
export const bearsPrefix = (nickname: string, prefix: string) =>
  prefix !== '' && nickname.includes(prefix) && nickname.replace(prefix, '') !== '';
