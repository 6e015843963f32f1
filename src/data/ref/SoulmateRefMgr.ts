import { refMgr } from './RefMgr';

/** The four soulmates, and the chapter after which each becomes one. */
export const SoulmateRefMgr = refMgr('SoulmateRef', ({ by, rows }) => ({
  getSoulmateRefById: by('refId'),
  getAllRefs: () => rows,
}));
