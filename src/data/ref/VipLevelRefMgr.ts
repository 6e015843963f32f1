/*
 * Hands out the VIP level rows, all together or one by `refId`.
 */
import { refMgr } from './RefMgr';

export const VipLevelRefMgr = refMgr('VipLevelRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getVipLevelRefById: by('refId'),
}));
