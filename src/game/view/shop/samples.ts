import { eShopId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import type { Gm, Samples } from '@/workbench/play';
import { openShop } from './openShop';

async function rich(gm: Gm) {
  await gm('level', 60);
  for (const item of [Item.DIAMONDS, Item.GOLD, Item.ARENA_CURR]) await gm('item', item, 5000);
}

export const samples: Samples = {
  async mall(gm) {
    await rich(gm);
    return openShop(eShopId.DiamondShop);
  },
  async mystery(gm) {
    await rich(gm);
    return openShop(eShopId.MysteryShop);
  },
  async arena(gm) {
    await rich(gm);
    return openShop(eShopId.ArenaShop);
  },
};
