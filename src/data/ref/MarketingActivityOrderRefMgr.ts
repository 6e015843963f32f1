import { refMgr } from './RefMgr';

/** How well a celebration may go. */
export const MarketingActivityOrderRefMgr = refMgr('MarketingActivityOrderRef', ({ rows }) => ({
  getAllRefs: () => rows,
}));
