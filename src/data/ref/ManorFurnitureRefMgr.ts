import { refMgr } from './RefMgr';

/** Furniture of the manor. */
export const ManorFurnitureRefMgr = refMgr('ManorFurnitureRef', ({ by, rows }) => ({
  getRef: by('refId'),

  getRefs: () => rows,
}));
