import levels from './PlayerLevelRef.gen.ts';

const MOST = levels.rows.at(-1)![2]!;

/** The price of a shop's next worker, by the number it has: in per cent of the shop's `workerCost`. */
export default {
  columns: ['workers', 'costRate'],
  rows: Array.from({ length: MOST }, (_, workers) => [
    workers,
    Math.round(100 * (1 + workers / 10) ** 1.6 * (1 + workers / 150) ** 1.5),
  ]),
};
