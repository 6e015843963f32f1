/*
 * Opens the wheel on each of its five pages. Only login starts the activity and hands out tickets
 * and a payment; the others just turn the wheel and count on that being done.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { CyclicityMainView } from './CyclicityMainView';

const page = async (index: number) => {
  await ViewMgr.it.push(CyclicityMainView);
  const { ui } = ViewMgr.it.getMediator<CyclicityMainView>(CyclicityMainView.NAME)!;
  // The page changes when the turn has ended, not at once.
  ui.wheel.choose(index);
};

export const samples: Samples = {
  async login(gm) {
    await gm('reach', CyclicityMainView.fnId);
    await gm('activity', 'wheel');
    await gm('item', eCURRENCY_INITIAL_TYPE.CYCLICITY_ACTIVITY_ITEM, 86);
    await gm('pay', 2);
    await page(0);
  },
  tasks: () => page(1),
  investment: () => page(2),
  charge: () => page(3),
  collect: () => page(4),
};
