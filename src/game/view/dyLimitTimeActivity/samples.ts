/*
 * Two scenes for the workbench, each ending with a dialog pushed on the screen. The first builds
 * its state by commands, the second relies on activities that are already there.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { WelfareDialog } from '@/game/view/welfare/WelfareDialog';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DyLimitTimeActivityProxy } from './DyLimitTimeActivityProxy';
import { DyLimitTimeActivityRankDialog } from './DyLimitTimeActivityRankDialog';

export const samples: Samples = {
  async gifts(gm) {
    // Each command is awaited so that they take effect in this order and the dialog opens on the
    // finished state.
    await gm('reach', eOpenRefId.limitActivity);
    await gm('activity', 'limit-7');
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 5000);
    await DyLimitTimeActivityProxy.re.dealOClock();
    await gm('clock', 60 * 9);
    return ViewMgr.it.push(WelfareDialog, [eOpenRefId.limitActivity]);
  },
  ranking() {
    const { re } = DyLimitTimeActivityProxy;
    // Index 1 is the second activity, so at least two must be present for this scene.
    const typeRef = re.getTypeRef(re.getDyLimitTimeActivityVO()[1]!);
    return ViewMgr.it.push(DyLimitTimeActivityRankDialog, [
      typeRef.rankType,
      { typeRef, extInfo: re.getExtInfo(typeRef.refId) },
    ]);
  },
};
