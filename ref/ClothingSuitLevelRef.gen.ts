const LEVELS = 60;
/** Experience that the first level takes: modest suits, splendid suits. */
const CURVES = [60, 100];

export default {
  columns: ['refId', 'expLevel', 'exp'],
  rows: CURVES.flatMap((first, i) =>
    Array.from({ length: LEVELS }, (_, level) => [i + 1, level + 1, first * (level + 1)]),
  ),
  key: ['refId', 'expLevel'],
};
