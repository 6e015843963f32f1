/*
 * Sets up scenes of the bag for the workbench: one for each tab and one for the details of an
 * item. Most of them first raise the level and hand out a fixed stock, so that there is something
 * to see.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { BagView } from './BagView';

const HELD: [item: number, count: number][] = [
  [Item.DIAMONDS, 3650],
  [Item.GOLD, 920],
  [Item.GOLD_SURFACE, 36],
  [Item.SILVER_SURFACE, 8],
  [Item.ZhaoMuQuan, 58],
  [Item.BiTong, 1280],
  [Item.ZhangPu, 30],
  [Item.BaoDian, 2],
  [Item.AFLOWER, 27],
  [Item.JADE, 12],
];

async function fill(gm: Gm) {
  await gm('level', 30);
  for (const [item, count] of HELD) await gm('item', item, count);
}

export const samples: Samples = {
  async bag(gm) {
    await fill(gm);
    return ViewMgr.it.push(BagView, 0);
  },
  // Hands out nothing, so this tab shows just the fragments the player already has.
  fragments: () => ViewMgr.it.push(BagView, 1),
  async compose(gm) {
    await fill(gm);
    return ViewMgr.it.push(BagView, 2);
  },
  async detail(gm) {
    await fill(gm);
    // The item is made from its id alone; 30 of it were handed out by `fill`.
    return ItemUtils.showCommonItemDetail(new ItemVO(Item.ZhangPu), undefined, true, true);
  },
};
