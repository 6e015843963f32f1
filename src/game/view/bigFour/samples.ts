/*
 * Opens the screens of the masters and beauties for the workbench. The entrance needs its function
 * reached first, and the masters get 45 tokens, so that their counts aren't empty.
 */
import { eGetWayType, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { BigFourView } from './BigFourView';

export const samples: Samples = {
  async entry(gm) {
    await gm('reach', eOpenRefId.bigFour);
    return GetWayMgr.it.pushMediatorOfId(eGetWayType.BigFour2);
  },
  async masters(gm) {
    await gm('item', Item.BigFour1, 45);
    return ViewMgr.it.push(BigFourView, 1);
  },
  beauties: () => ViewMgr.it.push(BigFourView, 2),
};
