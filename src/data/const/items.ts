/** Kinds of items: the `type` column of ItemRef. */
export enum eITEM_TYPE {
  item = 1,
  talentFragment = 2,
  vehicle = 4,
  clothes = 5,
  talent = 10,
  training = 12,
  suit = 20,
  vehicleFragment = 26,
  friendGift = 23,
  dyActivityItem = 25,
}

/** How an item is used: the `useType` column of ItemRef. */
export enum eUSE_TYPE {
  compose = 2,
}

/** What the item-use dialog was opened for. */
export enum eUSE_DECOMPOSE {
  use = 1,
}

/** Which detail dialog shows an item. */
export enum eITEM_SHOW_DIALOG_TYPE {
  curr = 1,
}
