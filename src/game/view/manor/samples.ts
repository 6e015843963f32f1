/*
 * Prepares named scenes of the manor for the workbench. Several start with furnish, which gives
 * items and arranges the yard, and then push a view; the others open on whatever state is there.
 * The steps are awaited one by one, because later ones need the items and areas that earlier ones
 * bring.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorSuitRefMgr } from '@/data/ref/ManorSuitRefMgr';
import { ManorTemplateRefMgr } from '@/data/ref/ManorTemplateRefMgr';
import { RankProxy } from '@/game/view/rank/RankProxy';
import type { UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { MakeItemDialog } from './MakeItemDialog';
import { MakeView } from './MakeView';
import { ManorAreaUnlock } from './ManorAreaUnlock';
import { ManorBookMain } from './ManorBookMain';
import { ManorMain } from './ManorMain';
import { ManorPlanView } from './ManorPlanView';
import { ManorProxy } from './ManorProxy';
import { ManorRankView } from './ManorRankView';
import { ManorRewardDialog } from './ManorRewardDialog';
import { ManorSuitPreview } from './ManorSuitPreview';
import { ManorTemplate } from './ManorTemplate';
import { layoutOf, settle } from './manorRules';

const MATERIALS = [208001, 208002, 208003];
const YARD = 1;
const DEAR_TABLE = 310019;

/** A furnished yard, and furniture left over. */
async function furnish(gm: Gm) {
  await gm('level', 60);
  for (const item of [Item.DOLLAR, ...MATERIALS]) await gm('item', item, 900);
  // Three of each for the first 42 entries of the table; later kinds get nothing here.
  for (const { refId } of ManorFurnitureRefMgr.it.getRefs().slice(0, 42)) await gm('item', refId, 3);
  // The first arrangement listed for the yard; the table must have one.
  const { layout } = ManorTemplateRefMgr.it.getRefs().find(({ areaId }) => areaId === YARD)!;
  await ManorProxy.re.sendArrange(YARD, layoutOf(YARD, layout));
}

export const samples: Samples = {
  async manor(gm) {
    await furnish(gm);
    return ViewMgr.it.push(ManorMain);
  },
  async manage(gm) {
    await furnish(gm);
    await ViewMgr.it.push(ManorMain);
    // The mediator is looked up after the awaited push, as it must exist by then.
    const { btnManage } = ViewMgr.it.getMediator<ManorMain>(ManorMain.NAME)!.ui;
    // Managing is entered through the handler of the button itself, with an event made up for it.
    btnManage.clickHandler?.({ target: btnManage as UIComponent, x: 0, y: 0 });
  },
  async make(gm) {
    await furnish(gm);
    return ViewMgr.it.push(MakeView);
  },
  'make-one': () => ViewMgr.it.push(MakeItemDialog, 310018),
  book: () => ViewMgr.it.push(ManorBookMain),
  'book-suits': () => ViewMgr.it.push(ManorBookMain, { tabIndex: 2 }),
  suit: () => ViewMgr.it.push(ManorSuitPreview, ManorSuitRefMgr.it.getRef(3)!),
  async rewards(gm) {
    await furnish(gm);
    return ViewMgr.it.push(ManorRewardDialog);
  },
  area: () => ViewMgr.it.push(ManorAreaUnlock, ManorAreaRefMgr.it.getRef(3)!),
  plans: () => ViewMgr.it.push(ManorPlanView),
  templates: () => ViewMgr.it.push(ManorTemplate),
  rank: () => ViewMgr.it.push(ManorRankView),
  async visit() {
    // The ranking is requested first, since the next line reads it. Index 1 is the second entry,
    // so at least two players must be ranked.
    await RankProxy.re.send2203(net.CmdRankType.homeProsperity);
    return ViewMgr.it.push(ManorMain, RankProxy.re.getRanks(net.CmdRankType.homeProsperity)[1]!.getPlayerId());
  },
  /** All areas are open, and furnished. */
  async estate(gm) {
    await furnish(gm);
    for (const item of [Item.DOLLAR, Item.DIAMONDS, ...MATERIALS]) await gm('item', item, 1e9);
    // Enough copies for the 16 tables set into an area below.
    for (const { refId } of ManorFurnitureRefMgr.it.getRefs()) await gm('item', refId, 99);
    // As prosperous as the last area demands.
    for (const { id } of ManorAreaRefMgr.it.getRefs()) {
      // Unlocking and furnishing take turns, so that the prosperity of the areas already filled
      // counts towards the next one.
      if (!ManorProxy.re.areaIds.includes(id)) await ManorProxy.re.sendUnlockArea(id);
      // At most 16 tables: settle leaves out those that find no room.
      await ManorProxy.re.sendArrange(id, settle(id, Array(16).fill(DEAR_TABLE)));
    }
    // The ready arrangements follow in a loop of their own, once no area is left to unlock and the
    // tables have done their work.
    for (const { areaId, layout } of ManorTemplateRefMgr.it.getRefs()) {
      await ManorProxy.re.sendArrange(areaId, layoutOf(areaId, layout));
    }
    return ViewMgr.it.push(ManorMain);
  },
};
