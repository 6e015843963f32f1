/*
 * Sets up scenes of the activity for the workbench: a played-in tasks page, two further tabs and
 * the separate view of all gifts.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { SevenDayActivityAllGiftView } from './SevenDayActivityAllGiftView';
import { SevenDayActivityDyProxy } from './SevenDayActivityDyProxy';
import { SevenDayActivityView } from './SevenDayActivityView';
import { SCORE } from './sevenDayRules';

/**
 * The push must be awaited, since getMediator is taken as present right after it.
 */
const page = async (index: number) => {
  await ViewMgr.it.push(SevenDayActivityView);
  ViewMgr.it.getMediator<SevenDayActivityView>(SevenDayActivityView.NAME)!.ui.tab.selectedIndex = index;
};

export const samples: Samples = {
  async tasks(gm) {
    await gm('level', 20);
    await gm('days', 2);
    await gm('item', SCORE, 220);
    const { re } = SevenDayActivityDyProxy;
    // Claims row 1 before the page opens, once the gm steps are through.
    await re.sendCmdSevenDayActivityTaskRewardReqMsg(re.getSevenDayVO().getActivityId(), 1);
    await page(0);
  },
  road: () => page(1),
  packages: () => page(2),
  all: () => ViewMgr.it.push(SevenDayActivityAllGiftView),
};
