import levels from './PlayerLevelRef.gen.ts';

const MOST = levels.rows.at(-1)![2]!;
/** From here on the price stays, so that the workers of a finished city remain exact whole numbers. */
const DEAREST = 600;

/** The price of a shop's next worker, by the number it has: in per cent of the shop's `workerCost`. */
export default {
  columns: ['workers', 'costRate'],
  rows: Array.from({ length: MOST }, (_, workers) => {
    const step = Math.min(workers, DEAREST);
    return [workers, Math.round(100 * (1 + step / 10) ** 1.6 * (1 + step / 150) ** 1.5)];
  }),
};
