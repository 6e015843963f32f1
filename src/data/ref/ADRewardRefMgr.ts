import { refMgr } from './RefMgr';

/** Ads that give an item, each once a day. */
export const ADRewardRefMgr = refMgr('ADRewardRef', ({ by }) => ({
  getADRewardRefById: by('refId'),
}));
