/** Kinds of items: the `type` column of ItemRef. */
export enum eITEM_TYPE {
  item = 1,
  talentFragment = 2,
  vehicle = 4,
  clothes = 5,
  clothesBackground = 6,
  soulmateClothing = 7,
  soulmateCard = 8,
  talent = 10,
  training = 12,
  suit = 20,
  vehicleFragment = 26,
  friendGift = 23,
  pet = 24,
  dyActivityItem = 25,
  /** A figure shown in counters; it does not lie in the bag. */
  currency = 999,
}

/** How an item is used: the `useType` column of ItemRef. */
export enum eUSE_TYPE {
  /** Gives its `reward`. */
  reward = 1,
  compose = 2,
  /** Gives the shops' income of `effectValue` seconds. */
  income = 3,
  /** Is given to a friend. */
  flower = 4,
  /** Gives one of the things in its `reward`, as the player chooses. */
  choice = 5,
  /** Lets something happen in one of the shops. */
  event = 6,
  /** Trains a talent. */
  training = 7,
  /** Builds up the guild: experience for it, contribution for the player. */
  guildBuild = 8,
  /** Is given to a soulmate. */
  soulmateGift = 9,
}

/** What the item-use dialog was opened for. */
export enum eUSE_DECOMPOSE {
  use = 1,
  decompose = 2,
}

/** Which detail dialog shows an item. */
export enum eITEM_SHOW_DIALOG_TYPE {
  curr = 1,
}
