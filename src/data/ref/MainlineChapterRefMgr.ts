import { refMgr } from './RefMgr';

/** The chapters that tell a story, and who waits at their end. */
export const MainlineChapterRefMgr = refMgr('MainlineChapterRef', ({ by, rows }) => ({
  getChapterRefById: by('chapterId'),
  getRefs: () => rows,
}));
