import { refMgr } from './RefMgr';

/** Attempts that refill by themselves: how many, and what buying more gives and costs, by VIP level. */
export const VipModuleChallengeCountRefMgr = refMgr('VipModuleChallengeCountRef', ({ by, rows }) => ({
  getVipModuleChallengeCountRefById: by('vipLevel', 'itemRefId'),

  getRowsOfLevel(vipLevel: number) {
    return rows.filter(row => row.vipLevel === vipLevel);
  },
}));
