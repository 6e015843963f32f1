/*
 * Two scenes of the sale for the workbench: one with some money to spend, one with the first
 * shelf's clothes all owned.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DressSaleProxy } from './DressSaleProxy';
import { DressSaleView } from './DressSaleView';

export const samples: Samples = {
  async sale(gm) {
    await gm('level', 30);
    await gm('activity', 'sale-tea');
    await gm('item', eCURRENCY_INITIAL_TYPE.DressSaleCost, 400);
    await ViewMgr.it.push(DressSaleView);
  },
  // Starts no activity itself, so the sale must be on already.
  async complete(gm) {
    const [women] = DressSaleProxy.re.getTabRefs();
    for (const { reward } of DressSaleProxy.re.getShopRefs(women!.refId)) await gm('item', reward.split('_')[1]!, 1);
    await ViewMgr.it.push(DressSaleView);
  },
};
