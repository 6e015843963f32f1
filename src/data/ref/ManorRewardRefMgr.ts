import { refMgr } from './RefMgr';

/** Rewards of the furniture book: for a number of kinds, or for a whole suit. */
export const ManorRewardRefMgr = refMgr('ManorRewardRef', ({ by, rows }) => ({
  getRef: by('refId'),

  getRewardOfSuit(suitId: number) {
    return rows.find(row => row.suitId === suitId);
  },

  getRefs: () => rows,
}));
