import players from './PlayerLevelRef.gen.ts';

const TOP_LEVEL = 150;
/** Up to here one extends as fast as one earns; from then on shops grow up together with their owner. */
const FREE = 50;
/** From here on a level takes four of the owner's, brings next to no renown, and the price stays: refunds remain exact. */
const GROWN = 100;

/** Shop levels at which a further place for a talent opens. */
const PLACES = [1, 3, 6, 10, 15];

/** What the owner has on reaching a level. */
const renownOf = (playerLevel: number) => players.rows[playerLevel - 2]![1]!;

/**
 * What a shop's extension level gives. `multiple` is the income in per cent, `costRate` the price of the next
 * extension in units of the shop's `extensionCost`, `renown` what that extension gives, `needRenown` what the first
 * shop's owner has by then: the other shops follow one by one until the last has its turn with the first one's next.
 */
export default {
  columns: ['level', 'multiple', 'costRate', 'renown', 'places', 'needRenown'],
  rows: Array.from({ length: TOP_LEVEL }, (_, i) => {
    const level = i + 1;
    const priced = Math.min(level, GROWN);
    return [
      level,
      100 + 25 * i,
      Math.round(priced ** 2 * (1 + priced / 12) ** 1.9),
      level < GROWN ? 5 + 3 * level : 5,
      PLACES.filter(opens => opens <= level).length,
      level < FREE ? 0 : renownOf(level + 3 * Math.max(level - GROWN, 0)),
    ];
  }),
};
