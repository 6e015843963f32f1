import { refMgr } from './RefMgr';

/** The ladder of make-money targets; `refId` counts from 1 without gaps. */
export const DollarRewardRefMgr = refMgr('DollarRewardRef', ({ by, rows }) => ({
  getAllRefs: () => rows,

  getDollarRewardRefById: by('refId'),
}));
