/** Contribution, diamonds and hammers for a week of trials, as a guild of the third level has them. */
const PLACES: [from: number, to: number, contribution: number, diamonds: number, hammers: number][] = [
  [1, 1, 400, 120, 4],
  [2, 2, 320, 90, 3],
  [3, 3, 260, 70, 3],
  [4, 5, 200, 50, 2],
  [6, 10, 150, 30, 1],
  [11, 50, 100, 20, 1],
];
/** Goes to the first one. */
const TITLE = ',1_1900051_1';
/** From these levels on there is so much more, in per cent. */
const GRADES = [
  [3, 100],
  [5, 130],
  [7, 160],
  [9, 200],
] as const;

export default {
  columns: ['refId', 'guildLevel', 'rank1', 'rank2', 'reward'],
  rows: GRADES.flatMap(([guildLevel, ratio], grade) =>
    PLACES.map(([from, to, ...amounts], i) => {
      const [contribution, diamonds, hammers] = amounts.map(amount => Math.round((amount * ratio) / 100));
      const reward = `1_100050_${contribution},1_100002_${diamonds},1_200110_${hammers}${from === 1 ? TITLE : ''}`;
      return [10 * grade + i + 1, guildLevel, from, to, reward];
    }),
  ),
};
