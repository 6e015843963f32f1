const TOP = 100;
/** What a pet is worth as it leaves its egg, and each bite that makes it grow. */
const BORN = 6000;
const BITE = 70;

const costOf = (level: number) => 11 + 2 * level;

/** What it eats to reach the next level, and what it is worth at this one, for a pet of middling quality. */
export default {
  columns: ['level', 'cost', 'growth'],
  rows: Array.from({ length: TOP }, (_, i) => {
    const eaten = Array.from({ length: i }, (_, before) => costOf(before + 1)).reduce((sum, cost) => sum + cost, 0);
    return [i + 1, costOf(i + 1), BORN + eaten * BITE];
  }),
};
