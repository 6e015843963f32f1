import { refMgr } from './RefMgr';

/** Gifts whose price comes back. */
export const ZeroBuyRefMgr = refMgr('ZeroBuyRef', ({ by, rows }) => ({
  zeroBuyRefDict: new Map(rows.map(row => [row.refId, row])),
  getZeroBuyRefById: by('refId'),
}));
