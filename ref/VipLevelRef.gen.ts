const LEVELS = 16;

/** What each VIP level allows. */
export default {
  columns: ['level', 'globalTalentBuyLimit'],
  rows: Array.from({ length: LEVELS }, (_, level) => [level, 2 + Math.ceil(level / 2)]),
};
