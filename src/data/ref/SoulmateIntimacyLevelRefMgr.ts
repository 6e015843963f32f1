import { refMgr } from './RefMgr';

/** The levels of intimacy, the same for every soulmate. */
export const SoulmateIntimacyLevelRefMgr = refMgr('SoulmateIntimacyLevelRef', ({ by, rows }) => ({
  getSoulmateIntimacyLevelRefById: by('refId'),
  getRefs: () => rows,
  /** The highest level that so much intimacy reaches. */
  getLevelOf: (intimacy: number) => rows.findLast(({ targetIntimacy }) => intimacy >= targetIntimacy)!.refId,
}));
