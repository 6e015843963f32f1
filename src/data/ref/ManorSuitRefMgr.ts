import { RefMgr, single } from './RefMgr';

/** Furniture that belongs together. */
export class ManorSuitRefMgr extends RefMgr<'ManorSuitRef'> {
  static get it() {
    return single(ManorSuitRefMgr);
  }

  constructor() {
    super('ManorSuitRef', 'id');
  }

  getRef(id: number) {
    return this.dict.get(id);
  }

  getRefs() {
    return this.rows;
  }
}
