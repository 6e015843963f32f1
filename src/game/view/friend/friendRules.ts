/** The lists, operations and answers that requests name by a number. */
export enum FriendListKind {
  friends = 1,
}

export enum FriendOpera {
  remove = 1,
}

export enum FriendAnswer {
  accept = 1,
  decline,
}

export enum FriendClaim {
  one = 1,
  all,
}

export const FRIENDS_AT_MOST = 50;
/** Of friends' gifts, so many can be taken a day; each is worth so many minutes of the own income. */
export const GIFTS_A_DAY = 20;
export const GIFT_MINUTES = 3;
/** With which partners can be found. */
export const GIFT_POINTS = 10;
/** What a gift adds to the friendship of both. */
export const GIFT_FRIENDSHIP = 1;
