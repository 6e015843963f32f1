import { SUITS } from './clothes/wardrobe.ts';

const CLOTHES_SHOP = 41;
const WORKSHOP = 277;
const [DIAMONDS, PATTERN, BROCADE] = [100002, 209001, 209002];

/** Suits to collect, from the first ones of a beginner to the finest, and where they come from. */
const TARGETS: [suitId: number, way: number][] = [
  [508036, CLOTHES_SHOP],
  [508053, CLOTHES_SHOP],
  [508001, CLOTHES_SHOP],
  [508070, CLOTHES_SHOP],
  [508012, CLOTHES_SHOP],
  [508071, CLOTHES_SHOP],
  [508028, CLOTHES_SHOP],
  [508061, CLOTHES_SHOP],
  [508096, WORKSHOP],
  [508102, WORKSHOP],
  [508087, WORKSHOP],
  [508099, WORKSHOP],
  [508024, CLOTHES_SHOP],
  [508079, CLOTHES_SHOP],
];

export default {
  columns: ['id', 'suitRefId', 'way', 'reward'],
  rows: TARGETS.map(([suitId, way], i) => {
    const { stars } = SUITS.find(({ id }) => id === suitId)!;
    return [i + 1, suitId, way, `1_${DIAMONDS}_${stars * 20},1_${PATTERN}_${stars},1_${BROCADE}_${stars}`];
  }),
};
