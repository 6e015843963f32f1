const TOP_LEVEL = 60;

/** Aptitude in per cent of what a talent was born with, and the fragments of him that the next level takes. */
export default {
  columns: ['level', 'qualification', 'cost'],
  rows: Array.from({ length: TOP_LEVEL + 1 }, (_, level) => [level, 5 * level, level < TOP_LEVEL ? 5 + 3 * level : 0]),
};
