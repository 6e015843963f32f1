import { RefMgr, single } from './RefMgr';

/** Every item of the game. */
export class ItemRefMgr extends RefMgr<'ItemRef'> {
  static get it() {
    return single(ItemRefMgr);
  }

  constructor() {
    super('ItemRef', 'refId');
  }

  getItemRef(refId: number) {
    return this.dict.get(refId);
  }

  getItemRefs() {
    return this.rows;
  }
}
