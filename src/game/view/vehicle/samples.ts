/*
 * Opens the vehicle views and dialogs as named scenes with data to look at. The garage scene
 * stocks the player through fill(), and scenes that use id() need the WHALE which that gives. Some
 * scenes also change the vehicle through the proxy before they push their view, so what a later
 * scene shows depends on those that ran earlier.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item, VehicleDetailViewType } from '@/data/constants';
import { ItemVO } from '@/game/view/item/ItemVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { celebrate } from './produce';
import { VehicleChoiceView } from './VehicleChoiceView';
import { VehicleDetailView } from './VehicleDetailView';
import { VehicleEchoValueView } from './VehicleEchoValueView';
import { VehicleEchoView } from './VehicleEchoView';
import { VehicleEpigraphView } from './VehicleEpigraphView';
import { VehicleEquipView } from './VehicleEquipView';
import { VehicleGarageView } from './VehicleGarageView';
import { VehicleListView } from './VehicleListView';
import { VehiclePaintDialog } from './VehiclePaintDialog';
import { VehicleProduceView } from './VehicleProduceView';
import { VehicleProxy } from './VehicleProxy';
import { VehicleQuickProduceView } from './VehicleQuickProduceView';
import { VehicleRankDialog } from './VehicleRankDialog';
import { VehicleRefinementDialog } from './VehicleRefinementDialog';
import { VehicleRefitView } from './VehicleRefitView';
import { VehicleResetConfirmView } from './VehicleResetConfirmView';
import { VehicleSelectTalentView } from './VehicleSelectTalentView';
import { VehicleSellConfirmView } from './VehicleSellConfirmView';
import { PARTS } from './vehicleRules';
import { CAREFUL } from './workshopRules';

const WHALE = 400022;
const OTHERS = [400017, 400016, 400009, 400006, 400001, 400002, 400003, 400005, 400027, 400010];
const GEAR = [410015, 410024, 410033, 410042, 410015, 410011, 410022];

/**
 * The first WHALE in the garage. Without one find() gives undefined, and id() throws.
 */
const whale = () => VehicleProxy.re.all.find(({ itemRefId }) => itemRefId === WHALE)!;
const id = () => whale().uniqueId;
/**
 * A talent by his place in the player's list; 0 becomes the driver in fill(), and 1 is used where
 * another talent is wanted.
 */
const partner = (i: number) => TalentProxy.re.getTalentRefIds()[i]!;

/**
 * Gives vehicles, gear and materials first, since the level, the turnings and later scenes draw on
 * them. Each run adds the items again.
 */
async function fill(gm: Gm) {
  for (const item of [WHALE, ...OTHERS, ...GEAR]) await gm('item', item, 1);
  await gm('item', Item.ALUMINIUM, 3000);
  await gm('item', Item.RefitItem, 900);
  await gm('item', Item.EPIGRAPH, 30);
  // From here on the WHALE is worked on: raised, given to the first talent and turned at every
  // part, so that its views have something to show.
  const { re } = VehicleProxy;
  await re.sendLevelUp(id(), 30);
  await re.sendPutOn(id(), partner(0));
  for (const part of PARTS) await re.sendTurning(id(), part, CAREFUL);
}

/**
 * A ranking entry as the server would send it, with the same score for each vehicle.
 */
const rankEntry = (vehicleRefId: number) => Object.assign(new net.CmdRankVehicleInfo(), { vehicleRefId, score: 26000 });

export const samples: Samples = {
  async beginning(gm) {
    await gm('level', 125);
    return ViewMgr.it.push(VehicleGarageView);
  },
  async garage(gm) {
    await fill(gm);
    return ViewMgr.it.push(VehicleGarageView, id());
  },
  // Reaches refitting through the garage's own button. The push is awaited first because the
  // mediator and its ui are read right after it.
  async refitting() {
    await ViewMgr.it.push(VehicleGarageView, id());
    const { btnRefit } = ViewMgr.it.getMediator<VehicleGarageView>(VehicleGarageView.NAME)!.ui;
    // No pointer is involved, so the handler gets a made-up event with the button as its target.
    btnRefit.clickHandler?.({ target: btnRefit, x: 0, y: 0 });
  },
  part: () => ViewMgr.it.push(VehicleRefitView, [id(), 2]),
  paint: () => ViewMgr.it.push(VehiclePaintDialog, id()),
  refine: () => ViewMgr.it.push(VehicleRefinementDialog, id()),
  // The roll is neither kept nor dropped, so the dialog opens with results that still wait for a
  // decision.
  async refined() {
    await VehicleProxy.re.sendRefine(id(), 1);
    return ViewMgr.it.push(VehicleRefinementDialog, id());
  },
  detail: () => ViewMgr.it.push(VehicleDetailView, [id()]),
  enhance: () => ViewMgr.it.push(VehicleDetailView, [id(), VehicleDetailViewType.ENHANCE]),
  // Passes an item instead of a unique id, so the detail view is shown for a vehicle that fill()
  // doesn't give.
  preview: () => ViewMgr.it.push(VehicleDetailView, new ItemVO(400025)),
  reset: () => ViewMgr.it.push(VehicleResetConfirmView, id()),
  list: () => ViewMgr.it.push(VehicleListView, partner(1)),
  talents: () => ViewMgr.it.push(VehicleSelectTalentView, id()),
  choice: () => ViewMgr.it.push(VehicleChoiceView),
  produce: () => ViewMgr.it.push(VehicleProduceView),
  built: () => celebrate([whale()]),
  quick: () => ViewMgr.it.push(VehicleQuickProduceView),
  sell: () => ViewMgr.it.push(VehicleSellConfirmView),
  // Parts 1 and 4 are engraved twice, 2 and 3 once, so the view shows parts that have got to
  // different lines. The requests run one by one.
  async epigraphs() {
    for (const part of [1, 1, 2, 3, 4, 4]) await VehicleProxy.re.sendEngrave(id(), part);
    return ViewMgr.it.push(VehicleEpigraphView, id());
  },
  // The player's own vehicles stand in for those of somebody else.
  rank: () =>
    ViewMgr.it.push(VehicleRankDialog, ['夏明月', VehicleProxy.re.all.map(({ itemRefId }) => rankEntry(itemRefId))]),
  echo: () => ViewMgr.it.push(VehicleEchoView, id()),
  echoes: () => ViewMgr.it.push(VehicleEchoValueView, 1),
  // Puts the first three pieces of the stable on the WHALE in one request before the view opens.
  async gear() {
    const { re } = VehicleProxy;
    await re.stable.sendWear(
      re.stable.all.slice(0, 3).map(piece => piece.vehicleEquipmentUniqueId),
      id(),
    );
    return ViewMgr.it.push(VehicleEquipView, id());
  },
};
