import { RefMgr, single } from './RefMgr';

/** What the ads of a day give, by their number. */
export class AdRefMgr extends RefMgr<'AdRef'> {
  static get it() {
    return single(AdRefMgr);
  }

  constructor() {
    super('AdRef', 'count');
  }

  getAdRefs() {
    return this.rows;
  }
}
