import items from './ShopItemRef.json' with { type: 'json' };
import { MEET_CARDS } from './soulmates/meetCards.ts';

/** The shop of the first soulmate; those of the others follow. */
const FIRST_SHOP = 31;
const CARD = 8;
const FILM = 205031;
/** The first card of each is a memory of the first dates. */
const KEPT = 1;
/** By quality. */
const PRICES: Record<number, number> = { 2: 90, 3: 150, 4: 300 };

export default {
  columns: items.columns,
  rows: MEET_CARDS.filter(({ number }) => number !== KEPT).map(({ id, soulmate, number, order }) => [
    id,
    FIRST_SHOP + soulmate - 1,
    `${CARD}_${id}_1`,
    `1_${FILM}_${PRICES[order]}`,
    1,
    0,
    0,
    order * 10 + number,
  ]),
};
