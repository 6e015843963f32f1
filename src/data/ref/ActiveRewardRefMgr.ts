import { refMgr } from './RefMgr';

/** Gifts for points. */
export const ActiveRewardRefMgr = refMgr('ActiveRewardRef', ({ by, rows }) => ({
  getActiveRewardRefById: by('activeRewardRefId'),

  /** Those that the points of one kind of task lead to. */
  getActiveRewardRefs(kind: number) {
    return rows.filter(({ type }) => type === kind);
  },
}));
