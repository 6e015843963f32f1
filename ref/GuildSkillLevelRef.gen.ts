const SKILLS = 6;
const LEVELS = 30;

/** What the step from each level to the next costs the one who takes it: a good day's contribution, later that of a few friends. */
export default {
  columns: ['refId', 'level', 'cost'],
  key: ['refId', 'level'],
  rows: Array.from({ length: SKILLS }, (_, i) =>
    Array.from({ length: LEVELS + 1 }, (_, level) => [
      i + 1,
      level,
      level < LEVELS ? `1_100050_${10 * Math.round(4 * (level + 1) ** 1.5)}` : '',
    ]),
  ).flat(),
};
