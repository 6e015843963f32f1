import { RefMgr, single } from './RefMgr';

/** Groups of furniture. */
export class ManorTypeRefMgr extends RefMgr<'ManorTypeRef'> {
  static get it() {
    return single(ManorTypeRefMgr);
  }

  constructor() {
    super('ManorTypeRef', 'id');
  }

  getRef(id: number) {
    return this.dict.get(id);
  }

  getRefs() {
    return this.rows;
  }
}
