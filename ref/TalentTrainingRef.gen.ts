const TOP_LEVEL = 1500;
const EVERY = 10;

/** How far training can take a talent from this level on. */
export default {
  columns: ['level', 'operate', 'atkLowerLimitMax', 'atkUpperLimitMax', 'hpLowerLimitMax', 'hpUpperLimitMax'],
  rows: Array.from({ length: TOP_LEVEL / EVERY + 1 }, (_, i) => {
    const level = Math.max(i * EVERY, 1);
    const most = 600 + i * 600 + 8 * i ** 2;
    return [level, most, Math.round(most / 10), Math.round(most / 5), most, most * 2];
  }),
};
