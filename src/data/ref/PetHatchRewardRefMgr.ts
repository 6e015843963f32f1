import { refMgr } from './RefMgr';

/** What the nest gives for so many eggs in all. */
export const PetHatchRewardRefMgr = refMgr('PetHatchRewardRef', ({ by, rows }) => ({
  getRef: by('refId'),
  getRefs: () => rows,
}));
