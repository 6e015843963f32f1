/*
 * Opens the dialog on a chosen tab for the workbench, after giving level and diamonds or buying a
 * gift where the sample needs it.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { ZeroBuyProxy } from './ZeroBuyProxy';
import { ZeroMoneyShoppingDialog } from './ZeroMoneyShoppingDialog';

const page = async (index: number) => {
  await ViewMgr.it.push(ZeroMoneyShoppingDialog);
  // Must follow the awaited push, since the mediator and its tab are looked up here.
  ViewMgr.it.getMediator<ZeroMoneyShoppingDialog>(ZeroMoneyShoppingDialog.NAME)!.ui.tab.selectedIndex = index;
};

export const samples: Samples = {
  async counter(gm) {
    await gm('level', 90);
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 5000);
    await page(0);
  },
  async ladder() {
    await ZeroBuyProxy.re.sendZeroBuy(2);
    await page(1);
  },
  hanger: () => page(2),
};
