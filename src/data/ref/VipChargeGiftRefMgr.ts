import { refMgr } from './RefMgr';

/** Products that players may buy once, from a VIP level on. */
export const VipChargeGiftRefMgr = refMgr('VipChargeGiftRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getVipChargeGiftRefByProductId: by('productId'),
}));
