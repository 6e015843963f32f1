import { SUITS } from './clothes/wardrobe.ts';

/** Suits that tell of one thing. */
export default {
  columns: ['refId', 'name'],
  rows: [...new Set(SUITS.map(({ collection }) => collection))].map((name, i) => [i + 1, name]),
};
