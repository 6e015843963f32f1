import { refMgr } from './RefMgr';

/** The chapters of the honey club, six with each soulmate. */
export const SoulmateChapterRefMgr = refMgr('SoulmateChapterRef', ({ by, rows }) => ({
  getChapterRefById: by('refId'),
  getChaptersOf: (soulmateRefId: number) => rows.filter(row => row.soulmateRefId === soulmateRefId),
}));

/** The dates of a chapter, in their order. */
export const SoulmateStageRefMgr = refMgr('SoulmateStageRef', ({ by, rows }) => ({
  getStageRefById: by('refId'),
  getStagesOf: (chapterRefId: number) => rows.filter(row => row.chapterRefId === chapterRefId),
}));
