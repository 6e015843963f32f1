/*
 * Offers the workbench a sample that awaits prosper before it opens the hub, as the entries read
 * their figures while being built.
 */
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { MakeMoneyView } from './MakeMoneyView';

export const samples: Samples = {
  async hub(gm) {
    await prosper(gm);
    await ViewMgr.it.push(MakeMoneyView);
  },
};
