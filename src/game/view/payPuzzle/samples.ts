/*
 * Brings a test player to three stages of the puzzle by gm commands and real requests, then opens
 * its window.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { PayPuzzleMain } from './PayPuzzleMain';
import { PayPuzzleProxy } from './PayPuzzleProxy';

/**
 * Sends one piece at a time; the loop ends when the proxy's `waiting`, read anew each round, is
 * zero.
 */
const place = async () => {
  while (PayPuzzleProxy.re.waiting) await PayPuzzleProxy.re.sendPlace();
};

export const samples: Samples = {
  async first(gm) {
    await gm('reach', PayPuzzleMain.fnId);
    await gm('activity', 'puzzle');
    await ViewMgr.it.push(PayPuzzleMain);
  },
  async nearly(gm) {
    for (let day = 0; day < 2; day++) {
      await gm('pay', 2);
      await place();
      await gm('days', 1);
    }
    await gm('pay', 1);
    await PayPuzzleProxy.re.sendPlace();
    await ViewMgr.it.push(PayPuzzleMain);
  },
  async whole(gm) {
    await gm('pay', 2);
    await place();
    await ViewMgr.it.push(PayPuzzleMain);
  },
};
