import { RefMgr, single } from './RefMgr';

/** The ladder of make-money targets; `refId` counts from 1 without gaps. */
export class DollarRewardRefMgr extends RefMgr<'DollarRewardRef'> {
  static get it() {
    return single(DollarRewardRefMgr);
  }

  constructor() {
    super('DollarRewardRef', 'refId');
  }

  getAllRefs() {
    return this.rows;
  }

  getDollarRewardRefById(refId: number) {
    return this.dict.get(refId);
  }
}
