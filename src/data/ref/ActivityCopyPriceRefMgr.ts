import { refMgr } from './RefMgr';

/** What repeated purchases of one kind cost. */
export const ActivityCopyPriceRefMgr = refMgr('ActivityCopyPriceRef', ({ rows }) => ({
  /** The row of the next purchase. The last price holds for all that follow. */
  getNextPrice(type: number, bought: number) {
    const prices = rows.filter(row => row.type === type);
    return prices.find(row => row.time === bought + 1) ?? prices.at(-1);
  },
}));
