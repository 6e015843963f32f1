import { refMgr } from './RefMgr';

/** What stands behind the dressed model. */
export const ClothingBmgRefMgr = refMgr('ClothingBmgRef', ({ by, rows }) => ({
  getRef: by('refId'),

  getRefs: () => rows,
}));
