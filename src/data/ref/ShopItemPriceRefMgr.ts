import type { ShopItemRef } from '@gen/refs';
import { RefMgr, single } from './RefMgr';

/** Goods whose price rises with what was bought already. */
export class ShopItemPriceRefMgr extends RefMgr<'ShopItemPriceRef'> {
  static get it() {
    return single(ShopItemPriceRefMgr);
  }

  constructor() {
    super('ShopItemPriceRef', 'ladder', 'times');
  }

  /** The cost cell of so many purchases after so many earlier ones. `discount` is in tenths of the price. */
  costOf(goods: ShopItemRef, bought: number, count: number, discount = 10) {
    const [type, item] = goods.price.split('_');
    let total = 0;
    for (let times = bought; times < bought + count; times++)
      total += Math.ceil((this.price(goods, times) * discount) / 10);
    return `${type}_${item}_${total}`;
  }

  private price(goods: ShopItemRef, bought: number) {
    const steps = this.rows.filter(row => row.ladder === goods.ladder && row.times <= bought);
    return steps.at(-1)?.price ?? Number(goods.price.split('_')[2]);
  }
}
