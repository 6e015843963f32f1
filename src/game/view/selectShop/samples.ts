/*
 * Workbench scenes of the shop: one sets up the activity with gm commands and opens it, the other
 * sends three picks for basket 2.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { SelectShopProxy } from './SelectShopProxy';
import { SelectShopView } from './SelectShopView';

export const samples: Samples = {
  async hand(gm) {
    await gm('reach', SelectShopView.fnId);
    await gm('activity', 'select-shop');
    await ViewMgr.it.push(SelectShopView);
  },
  async basket() {
    await ViewMgr.it.push(SelectShopView);
    const view = ViewMgr.it.getMediator<SelectShopView>(SelectShopView.NAME)!;
    await SelectShopProxy.re.sendPick(view.getActivityId(), 2, [1, 4, 5]);
    // The tab changes only after sendPick has been answered.
    view.ui.tab.selectedIndex = 1;
  },
};
