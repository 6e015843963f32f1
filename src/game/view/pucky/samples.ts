/*
 * Puts the pucky view into two states with gm commands and purchases, then pushes it.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { PuckyProxy } from './PuckyProxy';
import { PuckyView } from './PuckyView';

export const samples: Samples = {
  async pond(gm) {
    await gm('reach', PuckyView.fnId);
    await gm('activity', 'koi');
    await ViewMgr.it.push(PuckyView);
  },
  // No reach or activity command runs here, so both must already be in force.
  async bought(gm) {
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 3000);
    await PuckyProxy.re.sendBuy(1, 1);
    await PuckyProxy.re.sendBuy(2, 2);
    await ViewMgr.it.push(PuckyView);
  },
};
