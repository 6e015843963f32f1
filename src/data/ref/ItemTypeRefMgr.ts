import { RefMgr, single } from './RefMgr';

/** Kinds of items. */
export class ItemTypeRefMgr extends RefMgr<'ItemTypeRef'> {
  static get it() {
    return single(ItemTypeRefMgr);
  }

  constructor() {
    super('ItemTypeRef', 'id');
  }

  getItemTypeRefById(id: number) {
    return this.dict.get(id);
  }
}
