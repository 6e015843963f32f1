const TOP_LEVEL = 25;
const FIRST_LOAD = 12;

/** Goods that have to be sold at a profit until the next level, and how many the caravan carries. */
export default {
  columns: ['level', 'exp', 'load'],
  rows: Array.from({ length: TOP_LEVEL }, (_, i) => [i + 1, i + 1 < TOP_LEVEL ? 60 * (i + 1) : 0, FIRST_LOAD + i]),
};
