/*
 * Puts the pet screens into states worth looking at in the workbench. Some samples first change
 * the player through gm commands and real requests, others just push a view with made-up
 * arguments. Those built on fox need a pet of that kind to exist already, which adopt, run by the
 * garden sample, takes care of. The samples stage and star open nothing: they send requests for
 * the fox.
 */
import { net } from '@gen/net';
import { eGetWayType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { nest } from './hatch';
import { PetBag } from './PetBag';
import { PetBookView } from './PetBookView';
import { PetDetailView } from './PetDetailView';
import { PetHatchRewardDialog } from './PetHatchRewardDialog';
import { PetListView } from './PetListView';
import { PetLotteryConfirmView } from './PetLotteryConfirmView';
import { PetLotteryDetailDialog } from './PetLotteryDetailDialog';
import { PetLotteryResultView } from './PetLotteryResultView';
import { PetLotteryView } from './PetLotteryView';
import { PetPreviewView } from './PetPreviewView';
import { PetProxy } from './PetProxy';
import { SelectTalentDialog } from './SelectTalentDialog';

const FOX = 2400013;
const OTHERS = [2400017, 2400005, 2400012, 2400009, 2400002, 2400001, 2400019];

/**
 * The order matters: the player's level comes first because it limits how far a pet can grow, then
 * the items, and only then can fox find a pet to raise and to give to the first talent. Four foxes
 * leave spare ones beside the one that is raised.
 */
async function adopt(gm: Gm) {
  await gm('level', 150);
  for (const [item, count] of [
    [FOX, 4],
    ...OTHERS.map(id => [id, 1]),
    [Item.PetExp, 26000],
    [Item.PetInjectCost, 160],
    [Item.PET_TICKET, 18],
  ] as [number, number][])
    await gm('item', item, count);
  const { re } = PetProxy;
  const { uniqueId } = fox();
  // The second argument is the level to reach, not the number of levels to add.
  await re.sendLevelUp(uniqueId, 36);
  await re.sendWear(uniqueId, TalentProxy.re.getTalentRefIds()[0]!);
}
/**
 * Takes the first one in the list; if there is none, reading its uniqueId throws.
 */
const fox = () => PetProxy.re.all.find(pet => pet.itemRefId === FOX)!;
/**
 * Opens the detail view and presses one of its buttons by calling the handler with a bare event.
 * The push must be awaited, since the button is taken from the mediator that it opens.
 */
const page = (name: 'btnSoul' | 'btnBreak') => async () => {
  await ViewMgr.it.push(PetDetailView, [fox().uniqueId]);
  const button = ViewMgr.it.getMediator<PetDetailView>(PetDetailView.NAME)!.ui[name];
  button.clickHandler?.({ target: button, x: 0, y: 0 });
};
/**
 * Builds a result without any draw: an item for each id and 80 PetExp per id, so ten ids come with
 * 800.
 */
const hatched = (...ids: number[]) => [...ids.map(id => new ItemVO(id)), new ItemVO(Item.PetExp, 80 * ids.length)];

export const samples: Samples = {
  async beginning(gm) {
    await gm('level', 60);
    return ViewMgr.it.push(PetDetailView);
  },
  async garden(gm) {
    await adopt(gm);
    return ViewMgr.it.push(PetDetailView, [fox().uniqueId]);
  },
  soul: page('btnSoul'),
  break: page('btnBreak'),
  bag: () => ViewMgr.it.push(PetBag),
  book: () => ViewMgr.it.push(PetBookView),
  async groups() {
    await ViewMgr.it.push(PetBookView);
    const { btnGroups } = ViewMgr.it.getMediator<PetBookView>(PetBookView.NAME)!.ui;
    btnGroups.clickHandler?.({ target: btnGroups, x: 0, y: 0 });
  },
  preview: () => ViewMgr.it.push(PetPreviewView, 2400018),
  list: () => ViewMgr.it.push(PetListView, [TalentProxy.re.getTalentRefIds()[0]!, () => {}]),
  talents: () => ViewMgr.it.push(SelectTalentDialog, fox().uniqueId),
  nest: () => ViewMgr.it.push(PetLotteryView),
  // Draws ten for real, paid with the tickets just given, before the rewards are shown.
  async rewards(gm) {
    await gm('item', Item.PET_TICKET, 10);
    await PetProxy.re.requestPetLottery(net.WishTreeCostType.TenSummon);
    return ViewMgr.it.push(PetHatchRewardDialog);
  },
  async shop(gm) {
    await gm('item', Item.EggShell, 60);
    GetWayMgr.it.pushMediatorOfId(eGetWayType.PET_LOTTERY_SHOP);
  },
  confirm: () => ViewMgr.it.push(PetLotteryConfirmView, [3202, net.WishTreeCostType.TenSummon, () => {}]),
  hatched: () => ViewMgr.it.push(PetLotteryResultView, [hatched(FOX), () => {}]),
  'hatched-ten': () => ViewMgr.it.push(PetLotteryResultView, [hatched(...OTHERS, FOX, 2400003, 2400004), () => {}]),
  again: () =>
    ViewMgr.it.push(PetLotteryDetailDialog, [hatched(...OTHERS, FOX, 2400003, 2400004), null, 3202, false, nest()]),
  async stage() {
    const { uniqueId } = fox();
    await PetProxy.re.sendInject(uniqueId, 15);
    await PetProxy.re.sendInjectUp(uniqueId);
  },
  star: () => PetProxy.re.sendBreak(fox().uniqueId),
};
