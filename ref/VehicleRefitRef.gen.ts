/** How well a part can turn out: its name, its scores, and how many of a hundred do. */
const RESULTS: [name: string, minScore: number, maxScore: number, rate: number][] = [
  ['将就', 20, 39, 34],
  ['顺手', 40, 59, 32],
  ['讲究', 60, 74, 20],
  ['名匠', 75, 89, 11],
  ['绝活', 90, 100, 3],
];
const PARTS = 4;

export default {
  columns: ['refId', 'part', 'order', 'name', 'minScore', 'maxScore', 'rate'],
  rows: Array.from({ length: PARTS }, (_, i) =>
    RESULTS.map(([name, minScore, maxScore, rate], order) => [
      (i + 1) * 10 + order + 1,
      i + 1,
      order + 1,
      name,
      minScore,
      maxScore,
      rate,
    ]),
  ).flat(),
};
