import { RefMgr, single } from './RefMgr';

/** What repeated purchases of one kind cost. */
export class ActivityCopyPriceRefMgr extends RefMgr<'ActivityCopyPriceRef'> {
  static get it() {
    return single(ActivityCopyPriceRefMgr);
  }

  constructor() {
    super('ActivityCopyPriceRef', 'refId');
  }

  /** The row of the next purchase. The last price holds for all that follow. */
  getNextPrice(type: number, bought: number) {
    const prices = this.rows.filter(row => row.type === type);
    return prices.find(row => row.time === bought + 1) ?? prices.at(-1);
  }
}
