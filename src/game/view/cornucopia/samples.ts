/*
 * Brings a player into three states of the pot screen and opens it on each. Only yard runs the
 * reach and activity commands; the others count on a player who is that far.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { CornucopiaProxy } from './CornucopiaProxy';
import { CornucopiaView } from './CornucopiaView';

export const samples: Samples = {
  async yard(gm) {
    await gm('reach', CornucopiaView.fnId);
    await gm('activity', 'pots');
    await ViewMgr.it.push(CornucopiaView);
  },
  async full(gm) {
    await gm('pay', 512);
    await ViewMgr.it.push(CornucopiaView);
  },
  async covered() {
    await CornucopiaProxy.re.sendTake(2);
    await ViewMgr.it.push(CornucopiaView);
  },
};
