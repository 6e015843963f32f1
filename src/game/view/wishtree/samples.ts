/*
 * Brings the wish screens into chosen states for the workbench. Entries that need stock or a
 * finished wish await gm commands or sendWish first, so that what they open already finds the
 * result; the others open their view or dialog directly.
 */
import { eGetWayType, eCURRENCY_INITIAL_TYPE as Item, WishType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { DrawLogDialog } from '@/game/view/draw/DrawLogDialog';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { WishTreeDressDetailDialog } from './WishTreeDressDetailDialog';
import { bestOf, wishStage } from './WishTreeLogic';
import { WishTreeProxy } from './WishTreeProxy';
import { WishTreeView } from './WishTreeView';
import { WishTreeViewDialog } from './WishTreeViewDialog';

/**
 * A function, so that the pool is looked up when a sample runs and not while this module loads.
 */
const pool = () => WishTreeProxy.re.getPool(WishType.DIAMAND);

export const samples: Samples = {
  async tree(gm) {
    await gm('level', 60);
    await gm('item', Item.WISH_TREE_COIN, 16);
    return ViewMgr.it.push(WishTreeView);
  },
  async silver(gm) {
    await gm('item', Item.SILVER_COIN, 1200);
    await WishTreeProxy.re.sendWish(WishType.SILVER, 1);
    return ViewMgr.it.push(WishTreeView, { tabIndex: 1 });
  },
  cards: () => ViewMgr.it.push(WishTreeView, { tabIndex: 2 }),
  async ten() {
    await WishTreeProxy.re.sendWish(WishType.DIAMAND, 3);
    await ViewMgr.it.push(WishTreeView);
    const { scene } = ViewMgr.it.getMediator<WishTreeView>(WishTreeView.NAME)!.ui;
    // The scene plays the first ten of bestOf, not what the wish above has brought, so the picture
    // does not hang on luck.
    const drawn = bestOf(pool()).slice(0, 10);
    scene.play(drawn.map(({ refId, reward }) => ({ refId, reward, time: 0 })));
    // Holds the sample back for 1.5 seconds, so that the scene is under way when it resolves.
    await new Promise(done => setTimeout(done, 1500));
  },
  drawn() {
    // One reward may hold several items, so the cut to ten below counts items and not prizes.
    const items = bestOf(pool()).flatMap(({ reward }) => ItemUtils.design2itemList(reward));
    const stage = wishStage(WishType.DIAMAND, () => undefined);
    return ViewMgr.it.push(WishTreeDressDetailDialog, [items.slice(0, 10), null, 1, false, stage]);
  },
  async shop(gm) {
    await gm('item', Item.WISH_DIAMOND_COIN, 50);
    GetWayMgr.it.pushMediatorOfId(eGetWayType.WISH_CARD_SHOP);
  },
  pool: () => ViewMgr.it.push(DrawPoolDialog, pool()),
  log: () => ViewMgr.it.push(DrawLogDialog, pool().key),
  suits: () => ViewMgr.it.push(WishTreeViewDialog, pool()),
};
