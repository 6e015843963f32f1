/*
 * Serves furniture group rows, singly by `id` or all in file order.
 */
import { refMgr } from './RefMgr';

/** Groups of furniture. */
export const ManorTypeRefMgr = refMgr('ManorTypeRef', ({ by, rows }) => ({
  getRef: by('id'),

  getRefs: () => rows,
}));
