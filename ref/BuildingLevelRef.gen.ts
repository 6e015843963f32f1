const TOP_LEVEL = 100;

/** Shop levels at which a further place for a talent opens. */
const PLACES = [1, 3, 6, 10, 15];

/**
 * What a shop's extension level gives. `multiple` is the income in per cent, `costRate` the price of the next
 * extension in units of the shop's `extensionCost`, `renown` what that extension gives.
 */
export default {
  columns: ['level', 'multiple', 'costRate', 'renown', 'places'],
  rows: Array.from({ length: TOP_LEVEL }, (_, i) => {
    const level = i + 1;
    return [
      level,
      100 + 25 * i,
      Math.round(level ** 2 * (1 + level / 12) ** 1.9),
      5 + 3 * level,
      PLACES.filter(opens => opens <= level).length,
    ];
  }),
};
