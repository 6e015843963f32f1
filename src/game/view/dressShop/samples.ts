import { eShopId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DressShopView } from './DressShopView';

export const samples: Samples = {
  async shop(gm) {
    await gm('level', 30);
    for (const item of [Item.DIAMONDS, Item.GOLD]) await gm('item', item, 5000);
    await ViewMgr.it.push(DressShopView, [eShopId.ClothesShop]);
  },
};
