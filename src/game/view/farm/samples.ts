/*
 * Prepares farm states for the workbench. work() hands out level, items and seeds through gm, then
 * unlocks and plants lands, and the samples open the view on the result. The steps are awaited one
 * by one, as later ones build on earlier ones: land 5 is unlocked before it is planted.
 */
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { FarmProxy } from './FarmProxy';
import { FarmSeedRefMgr } from './FarmSeedRefMgr';
import { FarmView } from './FarmView';

const field = () => ViewMgr.it.push(FarmView);

/** Lands in every state. */
async function work(gm: Gm) {
  const { re } = FarmProxy;
  await gm('level', 102);
  for (const id of [2400013, 2400002, 400017]) await gm('item', id, 1);
  await gm('item', Item.Fertilizer, 6);
  for (const { refId } of FarmSeedRefMgr.it.getRefs()) await gm('item', refId, 3);
  await re.cmdFarmInfoReqMsg();
  for (const index of [5, 6]) await re.cmdFarmUnlockIndexReqMsg(index);
  const [carrot, tomato, strawberry] = [Item.FARM_TREE, 200501, 200503];
  await re.cmdFarmPlantTreeReqMsg(1, strawberry);
  await re.cmdFarmPlantTreeReqMsg(2, tomato);
  // The clock moves between plantings: at the end lands 1 and 2 have had 170 + 90 = 260, land 3
  // has had 90, and lands 4 and 5 nothing.
  await gm('clock', 170);
  await re.cmdFarmPlantTreeReqMsg(3, 200504);
  await gm('clock', 90);
  await re.cmdFarmPlantTreeReqMsg(4, carrot);
  await re.cmdFarmPlantTreeReqMsg(5, 200510);
}

export const samples: Samples = {
  async beginning(gm) {
    await gm('reach', eOpenRefId.farm);
    return field();
  },
  async field(gm) {
    await work(gm);
    return field();
  },
  async seeds() {
    await field();
    // The handler is called directly in place of a click, which needs the mediator that field()
    // has opened.
    ViewMgr.it
      .getMediator<FarmView>(FarmView.NAME)!
      .ui.btnSow.clickHandler?.({ target: ViewMgr.it.getMediator<FarmView>(FarmView.NAME)!.ui.btnSow, x: 0, y: 0 });
  },
};
