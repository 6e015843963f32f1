/*
 * Puts the card table and its dialogs into states worth looking at. Only `table` starts the
 * activity itself; the others read one that is already running.
 */
import { GIFTS_PAGE } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { FlopPreRewardDialog } from './FlopPreRewardDialog';
import { FlopProxy } from './FlopProxy';
import { FlopTaskDialog } from './FlopTaskDialog';
import { FlopView } from './FlopView';

export const samples: Samples = {
  async table(gm) {
    await gm('reach', FlopView.fnId);
    await gm('activity', 'flop-vase');
    await gm('item', FlopProxy.itemId, 45);
    await FlopProxy.re.sendTurn();
    for (const place of [2, 4, 5, 8, 11]) await FlopProxy.re.sendTurn(place);
    await ViewMgr.it.push(FlopView);
  },
  rewards: () => ViewMgr.it.push(FlopPreRewardDialog, FlopProxy.re.info!),
  tasks: () => ViewMgr.it.push(FlopTaskDialog, FlopProxy.re.sources()),
  gifts: () => ViewMgr.it.push(FlopTaskDialog, FlopProxy.re.sources(GIFTS_PAGE)),
  async last(gm) {
    await gm('item', FlopProxy.itemId, 100);
    // A finished deck is followed by the next, so the pool stays empty only after the last one.
    // The tokens given above have to last until then.
    while (FlopProxy.re.pool.prizes.length) await FlopProxy.re.sendTurn();
    await ViewMgr.it.push(FlopView);
  },
};
