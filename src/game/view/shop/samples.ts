/*
 * Scenes for the workbench: each prepares a player through gm commands and then opens a shop,
 * handing on whether it opened.
 */
import { eShopId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import type { Gm, Samples } from '@/workbench/play';
import { openShop } from './openShop';

const FOR_SALE = 508097;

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
  async owned(gm) {
    // openShop refuses a shop whose function is closed, so the function has to be reached before
    // the call at the end.
    await gm('reach', ShopRefMgr.it.getShopRefById(eShopId.FashionShowShop)!.fnId);
    await gm('item', Item.FASHION_SHOW_ITEM, 500_000);
    await gm('item', FOR_SALE, 1);
    return openShop(eShopId.FashionShowShop);
  },
};
