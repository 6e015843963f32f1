import { refMgr } from './RefMgr';

/** What falls from the wish tree, by pool and figure. */
export const WishPrizeRefMgr = refMgr('WishPrizeRef', ({ rows }) => ({
  getRefs: (poolId: number, isMale: boolean) => rows.filter(row => row.poolId === poolId && !!row.male === isMale),
}));

/** What people have written on the slips in the tree. */
export const WishSlipRefMgr = refMgr('WishSlipRef', ({ rows }) => ({ getRefs: () => rows }));
