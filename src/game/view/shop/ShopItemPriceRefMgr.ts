import type { ShopItemRef } from '@gen/refs';
import { refMgr } from '@/data/ref/RefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';

/** Tenths of the price that are left to pay when nothing is cheaper. */
export const FULL_PRICE = 10;

/** What goods cost, where the price may rise with what was bought already. */
export const ShopItemPriceRefMgr = refMgr('ShopItemPriceRef', ({ rows }) => {
  const priceAfter = (goods: ShopItemRef, bought: number) => {
    const step = rows.findLast(row => row.ladder === goods.ladder && row.times <= bought);
    return step?.price ?? Number(goods.price.split('_')[2]);
  };
  return {
    /** The cost of so many purchases after so many earlier ones. `discount` is in tenths of the price. */
    calcBuyShopItemCost(goods: ShopItemRef, bought: number, count: number, discount = FULL_PRICE) {
      const [, itemRefId] = goods.price.split('_').map(Number) as [number, number];
      let total = 0;
      for (let times = bought; times < bought + count; times++) {
        total += Math.ceil((priceAfter(goods, times) * discount) / FULL_PRICE);
      }
      return [new ItemVO(itemRefId, total)];
    },
  };
});
