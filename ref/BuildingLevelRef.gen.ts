const TOP_LEVEL = 140;
/** From here on prices climb faster: who looks in for a moment a day gets on, who stays gets ahead. */
const STEEP = 40;
/** And from here on they stay, so that what a finished shop took remains an exact whole number. */
const DEAREST = 98;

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
    const step = Math.min(level, DEAREST);
    return [
      level,
      100 + 25 * i,
      Math.round(step ** 2 * (1 + step / 12) ** 1.9 * Math.max(step / STEEP, 1) ** 1.5),
      5 + 3 * level,
      PLACES.filter(opens => opens <= level).length,
    ];
  }),
};
