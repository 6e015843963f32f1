import { refMgr } from './RefMgr';

/** How often the purchases of a goods row are forgotten: the `period` column. */
export enum ShopPeriod {
  never = 0,
  day = 1,
  week = 2,
  month = 3,
}

/** What the shops sell. */
export const ShopItemRefMgr = refMgr('ShopItemRef', ({ by, rows }) => ({
  getShopItemRefById: by('refId'),

  getShopItemRefs(shopId: number) {
    return rows.filter(row => row.shopId === shopId);
  },
}));
