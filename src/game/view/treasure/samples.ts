/*
 * Sets up states of the treasure screens for the workbench, each under a name of its own. The
 * samples free and isle first change the player's state through commands and requests and then
 * open the welfare dialog, while pool and tasks open their dialogs straight away.
 */
import { eOpenRefId } from '@/data/constants';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { ActivityTokensDialog } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { WelfareDialog } from '@/game/view/welfare/WelfareDialog';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DynamicTreasureProxy } from './DynamicTreasureProxy';

const open = () => ViewMgr.it.push(WelfareDialog, [eOpenRefId.DynamicTreasure]);

export const samples: Samples = {
  async free(gm) {
    await gm('reach', eOpenRefId.DynamicTreasure);
    await gm('activity', 'treasure-boats');
    await open();
  },
  async isle(gm) {
    // The items must be granted before the draws that follow, and each request is awaited so that
    // the dialog opens on the finished state.
    await gm('item', DynamicTreasureProxy.itemId, 28);
    await DynamicTreasureProxy.re.sendTreasure(1);
    await DynamicTreasureProxy.re.sendTreasure(3);
    await DynamicTreasureProxy.re.sendTreasure(2);
    await DynamicTreasureProxy.re.sendDailyReward(1);
    await open();
  },
  pool: () => ViewMgr.it.push(DrawPoolDialog, DynamicTreasureProxy.re.pool),
  tasks: () => ViewMgr.it.push(ActivityTokensDialog, DynamicTreasureProxy.re.sources),
};
