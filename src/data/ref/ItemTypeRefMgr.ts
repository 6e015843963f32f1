import { refMgr } from './RefMgr';

/** Kinds of items. */
export const ItemTypeRefMgr = refMgr('ItemTypeRef', ({ by }) => ({
  getItemTypeRefById: by('id'),
}));
