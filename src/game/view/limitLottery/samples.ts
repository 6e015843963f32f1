/*
 * Opens the windows of the limited wish in chosen states for the workbench. The tree samples first
 * raise the level and start their activity; used, tasks and gifts start none and need one that is
 * already there.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { LimitLotteryProxy } from './LimitLotteryProxy';
import { LimitLotteryTreeView } from './LimitLotteryTreeView';
import { LimitLotteryView } from './LimitLotteryView';

const tree = (key: string) => async (gm: Gm) => {
  await gm('level', 110);
  await gm('activity', key);
  return ViewMgr.it.push(LimitLotteryTreeView);
};

export const samples: Samples = {
  async water(gm) {
    // Twelve rings are enough for ten wishes at once.
    await gm('item', Item.LimitLotteryRing, 12);
    return tree('wish-water')(gm);
  },
  async used() {
    const { re } = LimitLotteryProxy;
    // Spends the free wish first, so that the tree shows without it.
    await re.sendLottery(re.activity!.activityId, net.WishTreeCostType.FreeSummon);
    return ViewMgr.it.push(LimitLotteryTreeView);
  },
  tasks: () => ViewMgr.it.push(LimitLotteryView),
  async gifts() {
    await ViewMgr.it.push(LimitLotteryView);
    // The mediator can be fetched only after the push; the change of tab then makes the view draw
    // the gifts.
    ViewMgr.it.getMediator<LimitLotteryView>(LimitLotteryView.NAME)!.ui.tab.selectedIndex = 1;
  },
  snow: tree('wish-snow'),
  moonless: tree('wish-moon'),
  stage: tree('wish-stage'),
};
