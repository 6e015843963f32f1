/*
 * Gives the daily tasks, singly by `id` or all together.
 */
import { refMgr } from './RefMgr';

export const DailyTaskRefMgr = refMgr('DailyTaskRef', ({ by, rows }) => ({
  getAllRefs: () => rows,

  getDailyTaskRefById: by('id'),
}));
