/*
 * Scenes of the furniture lottery for the workbench, each of which puts the player or the views
 * into one state. rooms and playroom start an activity themselves; goods, gifts and drawn take the
 * first running room, so a lottery must run already and be known to the VO. The views are opened
 * with ViewMgr, as in the game.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { FurnitureLotteryDressDetailDialog } from './FurnitureLotteryDressDetailDialog';
import { FurnitureLotteryGiftDialog } from './FurnitureLotteryGiftDialog';
import { FurnitureLotteryMainView } from './FurnitureLotteryMainView';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import { furnitureStage } from './furnitureStage';

async function begin(gm: Gm, key: string) {
  // The activity has to run before the view opens, since the view is about it.
  await gm('activity', key);
  return ViewMgr.it.push(FurnitureLotteryMainView);
}
const lottery = () => FurnitureLotteryProxy.re.getFurnitureLotteryVO();
/**
 * Throws on use when no lottery runs, as the first row is then undefined.
 */
const first = () => lottery().getFurnitureLotteryTimeRefs()[0]!;

export const samples: Samples = {
  async rooms(gm) {
    await gm('level', 110);
    // At one ticket a draw, enough for two times ten and six more.
    await gm('item', Item.FurnitureLotteryItem2, 26);
    return begin(gm, 'showroom');
  },
  async goods() {
    const { ActivityId, refId } = first();
    return ViewMgr.it.push(FurnitureLotteryGiftDialog, [ActivityId, refId]);
  },
  async gifts() {
    const { ActivityId, refId } = first();
    await ViewMgr.it.push(FurnitureLotteryGiftDialog, [ActivityId, refId]);
    // The dialog can be looked up once push has finished; before that there may be no mediator to
    // find.
    const { tab } = ViewMgr.it.getMediator<FurnitureLotteryGiftDialog>(FurnitureLotteryGiftDialog.NAME)!.ui;
    tab.selectedIndex = 1;
  },
  drawn() {
    const pool = first();
    const items = lottery()
      .getPool(pool.ActivityId, pool.refId)
      .prizes.flatMap(({ reward }) => ItemUtils.design2itemList(reward));
    // There is no room on this stage, so drawing again from the dialog plays no falling pieces.
    const stage = furnitureStage(pool, () => undefined);
    // Stands in for a draw of ten with the first ten items of the pool, so nothing is drawn or
    // spent.
    return ViewMgr.it.push(FurnitureLotteryDressDetailDialog, [items.slice(0, 10), null, pool.refId, false, stage]);
  },
  playroom: gm => begin(gm, 'playroom'),
  async toys() {
    await ViewMgr.it.push(FurnitureLotteryMainView);
    // Gives the view half a second to settle before its arrow is used.
    await new Promise(done => setTimeout(done, 500));
    const { boxRightArrow } = ViewMgr.it.getMediator<FurnitureLotteryMainView>(FurnitureLotteryMainView.NAME)!.ui;
    // Calls the handler of the arrow directly with a made-up click, which leads to the next room.
    boxRightArrow.clickHandler?.({ target: boxRightArrow, x: 0, y: 0 });
  },
};
