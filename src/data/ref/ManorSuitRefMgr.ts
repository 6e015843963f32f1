import { refMgr } from './RefMgr';

/** Furniture that belongs together. */
export const ManorSuitRefMgr = refMgr('ManorSuitRef', ({ by, rows }) => ({
  getRef: by('id'),

  getRefs: () => rows,
}));
