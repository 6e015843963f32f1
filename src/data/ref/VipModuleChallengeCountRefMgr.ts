import { RefMgr, single } from './RefMgr';

/** Attempts that refill by themselves: how many, and what buying more gives and costs, by VIP level. */
export class VipModuleChallengeCountRefMgr extends RefMgr<'VipModuleChallengeCountRef'> {
  static get it() {
    return single(VipModuleChallengeCountRefMgr);
  }

  constructor() {
    super('VipModuleChallengeCountRef', 'vipLevel', 'itemRefId');
  }

  getVipModuleChallengeCountRefById(vipLevel: number, itemRefId: number) {
    return this.dict.get(`${vipLevel}_${itemRefId}`);
  }

  getRowsOfLevel(vipLevel: number) {
    return this.rows.filter(row => row.vipLevel === vipLevel);
  }
}
