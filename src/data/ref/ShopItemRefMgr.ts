import { RefMgr, single } from './RefMgr';

/** How often the purchases of a goods row are forgotten: the `period` column. */
export enum ShopPeriod {
  never = 0,
  day = 1,
  week = 2,
  month = 3,
}

/** What the shops sell. */
export class ShopItemRefMgr extends RefMgr<'ShopItemRef'> {
  static get it() {
    return single(ShopItemRefMgr);
  }

  constructor() {
    super('ShopItemRef', 'refId');
  }

  getShopItemRefById(refId: number) {
    return this.dict.get(refId);
  }

  getShopItemRefs(shopId: number) {
    return this.rows.filter(row => row.shopId === shopId);
  }
}
