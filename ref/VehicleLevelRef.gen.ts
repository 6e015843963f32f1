const TOP = 80;
/** What a vehicle is worth as it is built, and each piece of iron that goes into it, for one of middling quality. */
const NEW = 6000;
const IRON = 360;

const costOf = (level: number) => 2 + Math.floor(level / 2);

/** The iron for the next level, and what a vehicle is worth at this one. */
export default {
  columns: ['level', 'cost', 'growth'],
  rows: Array.from({ length: TOP + 1 }, (_, level) => {
    const spent = Array.from({ length: level }, (_, before) => costOf(before)).reduce((sum, cost) => sum + cost, 0);
    return [level, costOf(level), NEW + spent * IRON];
  }),
};
