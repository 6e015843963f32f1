import { refMgr } from './RefMgr';

/** What somebody who was away may still have, a day. */
export const RewardRecoveryRefMgr = refMgr('RewardRecoveryRef', ({ by, rows }) => ({
  getRewardRecoveryRefById: by('refId'),
  getRefs: () => rows,
}));
