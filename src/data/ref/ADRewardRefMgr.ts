import { RefMgr, single } from './RefMgr';

/** Ads that give an item, each once a day. */
export class ADRewardRefMgr extends RefMgr<'ADRewardRef'> {
  static get it() {
    return single(ADRewardRefMgr);
  }

  constructor() {
    super('ADRewardRef', 'refId');
  }

  getADRewardRefById(refId: number) {
    return this.dict.get(refId);
  }
}
