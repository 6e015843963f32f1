import { FEAST_SUITS } from './clothes/feastSuits';
import { PIECES, SUITS } from './clothes/wardrobe';
import { WISH_SUITS } from './clothes/wishSuits';
import { PLAIN_STARS, priceIn, worthOfPiece } from './ItemWorthRef.gen';

const CLOTHES_SHOP = 2;
/** Suits of this collection come from activities, wishes and soulmates alone. */
const RARE = '星级套装';
const GOLD = 100005;
const DIAMONDS = 100002;
/** What one looks forward to all year costs so many times what it is worth. */
const DREAMED_OF = 1.9;

/** Clothes of the feasts come back here, a piece of each kind a week. */
const DREAM_SHOP = 5;
const DREAM = 1_000_000;
const GLAZE = 200099;
const A_WEEK = 2;
const A_DAY = 1;
const COMING_BACK = Object.values(FEAST_SUITS).flat();

const collections = new Map(SUITS.map(({ id, collection }) => [id, collection]));
const goods = PIECES.filter(({ suit }) => suit && collections.get(suit) !== RARE);

/** What hangs in the wish tree is also sold below it, once; clothes of the feasts, too, for whoever has all that. */
const WISH_SHOP = 3;
const WISHED = 2_000_000;
const GEM = 200112;
const HANGING = WISH_SUITS.flatMap(({ great, fine, silver, card }) => [...great, fine, ...silver, card]);

/**
 * Every piece of the everyday suits. One may buy a second, for the wardrobe makes something of it, but only one a day of
 * the fine ones, which cost diamonds.
 */
export default {
  columns: ['refId', 'shopId', 'item', 'price', 'amount', 'period', 'ladder', 'sort'],
  rows: [
    ...goods.map(({ id, stars }, i) => {
      const worth = worthOfPiece(stars);
      const [price, amount, period] =
        stars > PLAIN_STARS ? [priceIn(DIAMONDS, worth * DREAMED_OF), 1, A_DAY] : [priceIn(GOLD, worth), 0, 0];
      return [id, CLOTHES_SHOP, `5_${id}_1`, price, amount, period, 0, i + 1];
    }),
    ...PIECES.filter(({ suit }) => COMING_BACK.includes(suit)).map(({ id, stars }, i) => {
      return [DREAM + id, DREAM_SHOP, `5_${id}_1`, priceIn(GLAZE, worthOfPiece(stars)), 1, A_WEEK, 0, i + 1];
    }),
    ...PIECES.filter(({ suit }) => [...HANGING, ...COMING_BACK].includes(suit)).map(({ id, stars, suit }, i) => {
      const worth = worthOfPiece(stars) * (HANGING.includes(suit) ? 1 : DREAMED_OF);
      return [WISHED + id, WISH_SHOP, `5_${id}_1`, priceIn(GEM, worth), 1, 0, 0, i + 1];
    }),
  ],
};
