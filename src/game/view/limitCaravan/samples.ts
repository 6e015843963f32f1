/*
 * Opens the caravan for the workbench, at its start or after purchases.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { LimitCaravanView } from './LimitCaravanView';

export const samples: Samples = {
  async gate(gm) {
    await gm('reach', LimitCaravanView.fnId);
    await gm('activity', 'caravan');
    await ViewMgr.it.push(LimitCaravanView);
  },
  // Paid before the view opens, so its first drawing takes the lower numbers as given and plays no
  // unloading.
  async unloaded(gm) {
    for (let i = 0; i < 2; i++) await gm('pay', 503);
    await ViewMgr.it.push(LimitCaravanView);
  },
};
