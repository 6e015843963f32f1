import { eShopId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { openShop } from '@/game/view/shop/openShop';
import type { Samples } from '@/workbench/play';

export const samples: Samples = {
  async shop(gm) {
    await gm('level', 30);
    for (const item of [Item.DIAMONDS, Item.GOLD]) await gm('item', item, 5000);
    openShop(eShopId.ClothesShop);
  },
};
