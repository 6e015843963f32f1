/*
 * Opens the fund views in chosen states for the workbench, first bringing the player there by test
 * commands where needed.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GrowFundInvestView } from './GrowFundInvestView';
import { GrowFundProxy } from './GrowFundProxy';
import { GrowFundView } from './GrowFundView';

const kind = (type: number) => ViewMgr.it.push(GrowFundView, { type });

export const samples: Samples = {
  async level(gm) {
    await gm('level', 66);
    await kind(1);
  },
  async levelBought(gm) {
    const [activityId] = GrowFundProxy.re.getActivityIdsByType(1);
    // Paid before goal 1 is taken, so the reward is claimed as a buyer.
    await gm('pay', GrowFundProxy.re.getTypeRefById(activityId!).productId!);
    await GrowFundProxy.re.sendDynamicGrowFundReward(activityId!, 1);
    await kind(1);
  },
  identity: () => kind(8),
  clothes: () => kind(3),
  // The callback is empty, so buying does nothing in this sample.
  invest: () => ViewMgr.it.push(GrowFundInvestView, [GrowFundProxy.re.getActivityIdsByType(3)[0]!, () => {}]),
};
