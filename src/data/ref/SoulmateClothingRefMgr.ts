import { refMgr } from './RefMgr';

/** What soulmates wear. The first of each is his own, others come with his letters. */
export const SoulmateClothingRefMgr = refMgr('SoulmateClothingRef', ({ by, rows }) => ({
  getSoulmateClothingRefById: by('refId'),
  getClothesOf: (soulmateRefId: number) => rows.filter(row => row.soulmateRefId === soulmateRefId),
}));
