/*
 * Drives the item dialogs through `ViewMgr` as a player would: a window is pushed, its nodes are
 * tapped, and the labels or the calls that follow are compared. Tables are read from disk and the
 * bag is filled through `ItemProxy`'s own reply handler, so no server is needed. Windows are
 * closed before each test, because a dialog left open would carry its state into the next one.
 */
import { CmdCode, type net } from '@gen/net';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import type { CommonRewardItemBox } from '@/game/view/common/item/CommonRewardItemBox';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Res, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { wish } from '@/qj/util/wish';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ItemComposeDialog } from './ItemComposeDialog';
import { ItemProxy } from './ItemProxy';
import { ItemRewardDialog } from './ItemRewardDialog';
import { ItemSelectOrderDialog } from './ItemSelectOrderDialog';
import { ItemVO } from './ItemVO';

const FLOWER = 200127;
const { it: windows } = ViewMgr;
/**
 * Calls the click handler directly, with the node itself as the target of the event.
 */
const tap = (node: UIComponent) => node.clickHandler!({ target: node, x: 0, y: 0 });
/**
 * Feeds the proxy an item list as if the server had answered, so a later call changes what is
 * held.
 */
const hold = (count: number) =>
  ItemProxy.re.getInitReqFns().fn({ item: [{ itemRefId: FLOWER, count } as net.CmdItemVO] });

beforeAll(() => {
  loadTablesFromDisk();
  AppFacade.it.registerProxy(ItemProxy);
});
beforeEach(() => windows.popAll());

test('a reward opens, whatever the player taps meanwhile', async () => {
  const opened = vi.spyOn(windows, 'push').mockResolvedValue();
  const items = [new ItemVO(FLOWER, 1)];
  const opening = wish(() => UIHelper.showRewardView(items));
  // Stands for another tap while the reward is still opening; it must not cancel the first.
  wish(() => {});
  await opening;
  expect(opened).toHaveBeenCalledWith(ItemRewardDialog, [items]);
  opened.mockRestore();
});

test('one composes as often as there is enough, and reads what one takes when there is not', async () => {
  vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();
  const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
  const send = vi.spyOn(ItemProxy.re, 'sendItemCompound').mockResolvedValue({ reward: [] } as never);
  // One takes 10, so 27 are enough for two.
  hold(27);
  const row = ItemComposeRefMgr.it.getItemComposeRefByItem(FLOWER)!;
  await windows.push(ItemComposeDialog, [row]);
  const { picker, lbNeed, btnConfirm } = windows.getMediator<ItemComposeDialog>(ItemComposeDialog.NAME)!.ui;
  const shown = () => [picker.lbCount.text, lbNeed.text];

  expect(shown()).toEqual(['1/2', '10']);
  tap(picker.btnPlus);
  // The second tap on plus runs into the most and leaves the count at 2.
  tap(picker.btnPlus);
  expect(shown()).toEqual(['2/2', '20']);
  // Money comes in every few seconds.
  AppFacade.it.sendNotification(CmdCode.ItemBc, [Item.DOLLAR]);
  // News about another item must not throw away the count that the player has chosen.
  expect(shown()).toEqual(['2/2', '20']);
  tap(btnConfirm);
  expect(send).toHaveBeenCalledWith(row.refId, 2);

  // 7 are too few for one. The most becomes 0 and pulls the least down with it, so minus stays at
  // 0, while the need shown is that of a single one.
  hold(7);
  AppFacade.it.sendNotification(CmdCode.ItemBc, [FLOWER]);
  tap(picker.btnMinus);
  expect(shown()).toEqual(['0/0', '10']);
  tap(btnConfirm);
  // Still the one call from before: a count of 0 brings a tip and sends nothing.
  expect(send).toHaveBeenCalledOnce();
  expect(tip).toHaveBeenCalledWith('数量不足');
});

test('qualities come in the order in which they were chosen', async () => {
  const chosen = vi.fn();
  for (const taps of [
    [3, 1],
    [2, 2],
  ]) {
    await windows.push(ItemSelectOrderDialog, [[0, 0, 0, 0], chosen]);
    const { list, btnConfirm } = windows.getMediator<ItemSelectOrderDialog>(ItemSelectOrderDialog.NAME)!.ui;
    // Cells start at 0 and qualities at 1, so quality 3 is in cell 2.
    for (const order of taps) list.getCell(order - 1)!.onTap!();
    tap(btnConfirm);
  }
  // Each dialog starts with nothing chosen. In the second round the second tap on 2 undoes the
  // first, which leaves an empty list.
  expect(chosen.mock.calls).toEqual([[[3, 1]], [[]]]);
});

test('a reward is counted once however often it is drawn, and what comes meanwhile joins it', async () => {
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  await windows.push(ItemRewardDialog, [[new ItemVO(Item.DIAMONDS, 30)]]);
  const { panel } = windows.getMediator<ItemRewardDialog>(ItemRewardDialog.NAME)!.ui;
  const cells = () => panel.children[0]!.children as CommonRewardItemBox[];
  const shown = () => cells().map(({ box }) => box.labNum.text);
  // As at midnight, and when the server refuses something.
  windows.renew();
  // Drawing again must leave 30 and not add the same reward up to 60.
  await vi.waitFor(() => expect(shown()).toEqual(['30']));
  await windows.push(ItemRewardDialog, [[new ItemVO(Item.DIAMONDS, 5), new ItemVO(FLOWER, 2)]]);
  // The second push joins the open dialog: 30 and 5 diamonds make 35, and the flower gets a cell
  // of its own.
  expect(shown()).toEqual(['35', '2']);
});
