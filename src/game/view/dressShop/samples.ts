/*
 * Scenes of the clothes shop for the workbench. They build on each other: `question` buys five
 * fine pieces and `soldOut` the next two, which uses up the seven of a day.
 */
import { eShopId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DressShopView } from './DressShopView';

const { ClothesShop } = eShopId;

/** The clothes for diamonds. */
const fine = () => ShopItemRefMgr.it.getShopItemRefs(ClothesShop).filter(({ amount }) => amount);
const buy = (from: number, to: number) =>
  Promise.all(
    fine()
      .slice(from, to)
      .map(({ refId }) => ShopProxy.re.requestShopPurchaseItem(ClothesShop, refId)),
  );

export const samples: Samples = {
  async shop(gm) {
    await gm('level', 30);
    for (const item of [Item.DIAMONDS, Item.GOLD]) await gm('item', item, 5000);
    await ViewMgr.it.push(DressShopView, [ClothesShop]);
  },

  // Opens on the seventh piece, which is not bought yet. The counter puts a wanted piece first, so
  // the first cell is the one whose price is tapped.
  async question() {
    await buy(0, 5);
    await ViewMgr.it.push(DressShopView, [ClothesShop, fine()[6]!.refId]);
    const { btnBuy } = ViewMgr.it.getMediator<DressShopView>(DressShopView.NAME)!.ui.list.cells[0]!;
    btnBuy.clickHandler?.({ target: btnBuy, x: 0, y: 0 });
  },

  async soldOut() {
    await buy(5, 7);
    // The eighth piece: its own stock is untouched, but the day's limit is reached.
    await ViewMgr.it.push(DressShopView, [ClothesShop, fine()[7]!.refId]);
  },
};
