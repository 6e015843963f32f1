import type { ShopItemRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData, type Player } from '@/data/GlobalData';
import { refMgr } from '@/data/ref/RefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';

/** Tenths of the price that are left to pay when nothing is cheaper. */
export const FULL_PRICE = 10;

/** Coins a second for which coin prices are made: a city with all its shops. Others pay as many hours of their own best income. */
const GROWN_CITY = 2e10;
/** Part of the price that is asked of a smaller city in any case. */
const LEAST = 0.25;

/** What goods cost, where the price may rise with what was bought already. */
export const ShopItemPriceRefMgr = refMgr('ShopItemPriceRef', ({ rows }) => {
  const priceAfter = (goods: ShopItemRef, bought: number) => {
    const step = rows.findLast(row => row.ladder === goods.ladder && row.times <= bought);
    return step?.price ?? Number(goods.price.split('_')[2]);
  };
  return {
    /** The cost of so many purchases after so many earlier ones. `discount` is in tenths of the price. */
    calcBuyShopItemCost(
      goods: ShopItemRef,
      bought: number,
      count: number,
      discount = FULL_PRICE,
      { bestMoneySpeed } = GlobalData.player as Pick<Player, 'bestMoneySpeed'>,
    ) {
      const [, itemRefId] = goods.price.split('_').map(Number) as [number, number];
      const rise = itemRefId === eCURRENCY_INITIAL_TYPE.DOLLAR ? Math.max(bestMoneySpeed / GROWN_CITY, LEAST) : 1;
      let total = 0;
      for (let times = bought; times < bought + count; times++) {
        total += Math.ceil((priceAfter(goods, times) * rise * discount) / FULL_PRICE);
      }
      return [new ItemVO(itemRefId, total)];
    },
  };
});
