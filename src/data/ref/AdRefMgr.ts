import { refMgr } from './RefMgr';

/** What the ads of a day give, by their number. */
export const AdRefMgr = refMgr('AdRef', ({ rows }) => ({
  getAdRefs: () => rows,
}));
