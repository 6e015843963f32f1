import { RefMgr, single } from './RefMgr';

/** Rewards of the furniture book: for a number of kinds, or for a whole suit. */
export class ManorRewardRefMgr extends RefMgr<'ManorRewardRef'> {
  static get it() {
    return single(ManorRewardRefMgr);
  }

  constructor() {
    super('ManorRewardRef', 'refId');
  }

  getRef(id: number) {
    return this.dict.get(id);
  }

  getRewardOfSuit(suitId: number) {
    return this.rows.find(row => row.suitId === suitId);
  }

  getRefs() {
    return this.rows;
  }
}
