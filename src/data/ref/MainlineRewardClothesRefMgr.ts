import { refMgr } from './RefMgr';

/** The clothes that the mainline gives, piece by piece. */
export const MainlineRewardClothesRefMgr = refMgr('MainlineRewardClothesRef', ({ by, rows }) => ({
  getRefByPartId: by('partId'),
  getRefs: () => rows,
  suitIds: [...new Set(rows.map(({ suitId }) => suitId))],
  getPartsOfSuit: (suitId: number) => rows.filter(row => row.suitId === suitId),
  /** From which chapter on the pieces of a suit can be collected. */
  getChapterIdBySuitId: (suitId: number) => rows.find(row => row.suitId === suitId)?.chapterId ?? 0,
}));
