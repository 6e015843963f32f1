/*
 * Opens the pack shop for the workbench, either freshly set up or on its second tab.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { LimitBeneView } from './LimitBeneView';

export const samples: Samples = {
  async packs(gm) {
    await gm('reach', LimitBeneView.fnId);
    await gm('activity', 'limit-bene');
    await ViewMgr.it.push(LimitBeneView);
  },
  async shops() {
    await ViewMgr.it.push(LimitBeneView);
    // Set after the awaited push, because the mediator must exist by then.
    ViewMgr.it.getMediator<LimitBeneView>(LimitBeneView.NAME)!.ui.tab.selectedIndex = 1;
  },
};
