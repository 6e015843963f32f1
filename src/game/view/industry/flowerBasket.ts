/** Flower baskets that a player can give in a day. */
export const BASKETS_PER_DAY = 3;
/** How many a shop takes in a day. */
export const BASKETS_PER_SHOP = 5;
/** Minutes of income that a basket brings to the shop, and to the giver. */
export const BASKET_MINUTES = 5;
