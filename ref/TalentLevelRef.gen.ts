import { curve } from './curve.ts';

const TOP_LEVEL = 1500;

/** What the step up from a level costs, in coins; between these levels the price grows by an even factor. */
const priceOf = curve([
  [1, 60],
  [10, 900],
  [30, 16_000],
  [60, 250_000],
  [130, 18_000_000],
  [300, 5_000_000_000],
  [420, 57_000_000_000],
  [480, 75_000_000_000],
  [550, 110_000_000_000],
  [600, 900_000_000_000],
  [700, 5_000_000_000_000],
  [800, 8_500_000_000_000],
  [TOP_LEVEL, 9_500_000_000_000],
]);

let total = 0;

/** `total` is what all levels up to this one have cost. */
export default {
  columns: ['level', 'cost', 'total'],
  rows: Array.from({ length: TOP_LEVEL }, (_, i) => {
    const row = [i + 1, priceOf(i + 1), total];
    total += priceOf(i + 1);
    return row;
  }),
};
