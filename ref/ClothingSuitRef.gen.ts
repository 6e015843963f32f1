/*
 * Makes one row for each suit, gathering its pieces by id and deriving bonuses and reward from its
 * stars.
 */
import { PIECES, SUITS } from './clothes/wardrobe.ts';

const DIAMONDS = 100002;
const THREAD = 200067;
const PATTERN = 209001;
const SHOPS = 8;

/**
 * Numbered by first appearance, just as ClothingSuitTypeRef does it; the two must agree.
 */
const collections = [...new Set(SUITS.map(({ collection }) => collection))];

/** Three shops that a suit helps, the first one most. */
const shopsOf = (i: number) => [0, 3, 5].map(step => ((i + step) % SHOPS) + 1).join('#');

/**
 * Shops wrap around after the eighth: the suit at index 6 helps 7, 2 and 4.
 */
export default {
  columns: [
    'refId',
    'name',
    'star',
    'clothingRefIds',
    'suitTypeRefId',
    'expLevelRefId',
    'clothingSuitShowBuff',
    'clothingSuitFreeShowBuff',
    'male',
    'shops',
    'reward',
    'desc',
  ],
  rows: SUITS.map(({ id, name, stars, sex, collection, desc }, i) => [
    id,
    name,
    stars,
    PIECES.filter(({ suit }) => suit === id)
      .map(piece => piece.id)
      .join('#'),
    collections.indexOf(collection) + 1,
    stars > 4 ? 2 : 1,
    stars * 10,
    stars * 5,
    sex === 'm' ? 1 : 0,
    shopsOf(i),
    `1_${DIAMONDS}_${stars * 45},1_${THREAD}_${stars * 5},1_${PATTERN}_${stars}`,
    desc,
  ]),
};
