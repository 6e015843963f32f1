/*
 * Plays one test through the real proxies and PetListView against a test server, clicking by
 * calling the nodes' own handlers. A new player gets three pets: the cat is worn by the talent the
 * window is opened for, the dragon by another talent, and the fox stays free. The window hands its
 * choice to a mock, so choosing a pet here sends no wear request and the wearers stay as set up.
 */
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { Res, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { PetListView } from './PetListView';
import { PetProxy } from './PetProxy';

const [CAT, FOX, DRAGON] = [2400003, 2400013, 2400017];
const city = useTestServer();
const { gm } = city;
const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
/**
 * Resolves without running the callback it is given, so the test plays the player's consent itself
 * by calling the second argument.
 */
const ask = vi.spyOn(UIHelper, 'showConfirmView').mockResolvedValue();
vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
for (const type of [ItemProxy, TalentProxy]) AppFacade.it.registerProxy<ItemProxy | TalentProxy>(type);
const re = AppFacade.it.registerProxy(PetProxy);
const tap = (node: UIComponent) => node.clickHandler!({ target: node, x: 0, y: 0 });

beforeAll(loadTablesFromDisk);

test('a talent keeps his pet, takes a free one, and asks before he takes one from another', async () => {
  await city.newPlayer();
  await gm('level', 60);
  await TalentProxy.re.sendTalentList();
  for (const id of [CAT, FOX, DRAGON]) await gm('item', id, 1);
  const idOf = (itemRefId: number) => re.all.find(pet => pet.itemRefId === itemRefId)!.uniqueId;
  const [served, other] = TalentProxy.re.getTalentRefIds() as [number, number];
  await re.sendWear(idOf(CAT), served);
  await re.sendWear(idOf(DRAGON), other);

  const chosen = vi.fn();
  const open = async () => {
    await ViewMgr.it.push(PetListView, [served, chosen]);
    return ViewMgr.it.getMediator<PetListView>(PetListView.NAME)!;
  };
  const words = (view: PetListView) => [0, 1, 2].map(i => view.getPetEquipBtn(i)?.lbBtnName.text);
  const view = await open();
  expect([view.ui.lbName.text, view.ui.listWays.array.length, words(view)]).toEqual([
    '橘子',
    2,
    ['更换', undefined, undefined],
  ]);
  tap(view.ui.checkAll);
  // The free fox and the talent's own cat come first, and the dragon, worn by another, comes last.
  expect(words(view)).toEqual(['更换', '穿戴中', '更换']);

  tap(view.getPetEquipBtn(1)!.btnEquip);
  expect(tip).toHaveBeenCalledWith('当前已穿戴该灵宠');
  tap(view.getPetEquipBtn(2)!.btnEquip);
  expect(ask.mock.lastCall![0]).toContain(TalentProxy.re.getTalentInfoVO(other)!.ref.name);
  expect([chosen.mock.calls.length, view.isOpen]).toEqual([0, true]);
  ask.mock.lastCall![1]!();
  expect([chosen.mock.calls, view.isOpen]).toEqual([[[idOf(DRAGON)]], false]);

  // The fox is row 0 with the box checked or not, so this step does not depend on the choice
  // remembered from the first opening.
  const again = await open();
  tap(again.ui.checkAll);
  tap(again.getPetEquipBtn(0)!.btnEquip);
  expect(chosen).toHaveBeenLastCalledWith(idOf(FOX));
});
