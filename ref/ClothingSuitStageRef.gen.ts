const PATTERN = 209001;
const LEVELS_A_STAGE = 10;
const STAGES = 6;
/** Patterns that the first step takes: modest suits, splendid suits. */
const CURVES = [3, 5];

/** `cost` leads to the next stage; the last stage has none. */
export default {
  columns: ['refId', 'stage', 'topLevel', 'cost'],
  rows: CURVES.flatMap((first, i) =>
    Array.from({ length: STAGES }, (_, at) => {
      const stage = at + 1;
      return [i + 1, stage, stage * LEVELS_A_STAGE, stage < STAGES ? `1_${PATTERN}_${first * stage}` : ''];
    }),
  ),
  key: ['refId', 'stage'],
};
