import { RefMgr, single } from './RefMgr';

/** How well a celebration may go. */
export class MarketingActivityOrderRefMgr extends RefMgr<'MarketingActivityOrderRef'> {
  static get it() {
    return single(MarketingActivityOrderRefMgr);
  }

  constructor() {
    super('MarketingActivityOrderRef', 'refId');
  }

  getAllRefs() {
    return this.rows;
  }
}
