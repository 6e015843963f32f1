import { refMgr } from './RefMgr';

/** The stages of the mainline. */
export const StageRefMgr = refMgr('StageRef', ({ by, rows }) => ({
  getStageRefById: by('refId'),
  getRefsOfChapter: (chapter: number) => rows.filter(({ chapterRefId }) => chapterRefId === chapter),
  /** The first chapter that does not exist. */
  maxChapter: Math.max(...rows.map(({ chapterRefId }) => chapterRefId)) + 1,
}));
