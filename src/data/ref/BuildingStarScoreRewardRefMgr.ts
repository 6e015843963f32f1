import { refMgr } from './RefMgr';

/** Gifts for the score that all acts of a drama come to. */
export const BuildingStarScoreRewardRefMgr = refMgr('BuildingStarScoreRewardRef', ({ by, rows }) => ({
  getRef: by('refId'),
  getRefs: () => rows,
}));
