import { refMgr } from './RefMgr';

/** Every item of the game. */
export const ItemRefMgr = refMgr('ItemRef', ({ by, rows }) => ({
  getItemRef: by('refId'),

  getItemRefs: () => rows,
}));
