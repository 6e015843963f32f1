import { refMgr } from './RefMgr';

/** Ready arrangements of the areas. */
export const ManorTemplateRefMgr = refMgr('ManorTemplateRef', ({ rows }) => ({
  getRefs: () => rows,
}));
