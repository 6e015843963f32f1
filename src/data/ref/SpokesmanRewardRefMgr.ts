import { refMgr } from './RefMgr';

/** What the city gives to whoever has spoken for it that often. */
export const SpokesmanRewardRefMgr = refMgr('SpokesmanRewardRef', ({ by, rows }) => ({
  getRef: by('refId'),
  getRefs: () => rows,
}));
