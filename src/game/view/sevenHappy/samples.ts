/*
 * Opens the festival on each of its four tabs for the workbench; page indexes follow TABLES in
 * SevenHappyView.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { SevenHappyView } from './SevenHappyView';

const page = async (index: number) => {
  await ViewMgr.it.push(SevenHappyView);
  ViewMgr.it.getMediator<SevenHappyView>(SevenHappyView.NAME)!.ui.tab.selectedIndex = index;
};

export const samples: Samples = {
  // Level of access, activity and items are set one after another, before the view opens and reads
  // them.
  async tasks(gm) {
    await gm('reach', SevenHappyView.fnId);
    await gm('activity', 'magpie');
    await gm('item', eCURRENCY_INITIAL_TYPE.SEVEN_HAPPY_ITEM, 480);
    await page(0);
  },
  exchange: () => page(1),
  gifts: () => page(2),
  charges: () => page(3),
};
