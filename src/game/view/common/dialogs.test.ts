/*
 * Checks the help, question and buying dialogs by opening them through ViewMgr and calling their
 * buttons' click handlers. Tips, rewards and the ways to get an item are mocked, so that calls to
 * them can be counted instead of opening more windows. Before each test all windows are closed and
 * recorded calls cleared, but mocked results, held items and the VIP level carry over.
 */
import { CmdCode, type net } from '@gen/net';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import type { UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CommonAlertDialog } from './CommonAlertDialog';
import { CommonBuySelectDialog } from './CommonBuySelectDialog';
import { CommonHelpDialog } from './CommonHelpDialog';
import { UIHelper } from './UIHelper';

const { it: windows } = ViewMgr;
const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();
const ways = vi.spyOn(UIHelper, 'showItemGetWay').mockResolvedValue();
/**
 * Calls the handler itself, so no touch on the stage is needed and the position is always 0, 0.
 */
const tap = (node: UIComponent) => node.clickHandler!({ target: node, x: 0, y: 0 });

beforeAll(() => {
  loadTablesFromDisk();
  const models: ProxyClass[] = [ItemProxy, VipProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
});
beforeEach(() => {
  windows.popAll();
  vi.clearAllMocks();
});

async function explain(text: string) {
  await windows.push(CommonHelpDialog, [0, text]);
  return windows.getMediator<CommonHelpDialog>('CommonHelpDialog')!.ui;
}

test('a help text stands in paragraphs, and scrolls when it is long', async () => {
  const { panel, imgArrow, height } = await explain('一<br><br>二');
  expect([imgArrow.visible, height]).toEqual([false, panel.y + panel.height + 50]);
  const long = await explain(Array(40).fill('一').join('<br><br>'));
  // Forty paragraphs need more than the panel may take, so it stops at 600 and the arrow shows.
  expect([long.panel.height, long.imgArrow.visible]).toEqual([600, true]);
  expect((await explain('')).panel.visible).toBe(false);
});

test('an answer runs its own callback only, when the question is gone', async () => {
  const answers: string[] = [];
  // Notes how many windows are open while the callback runs; 0 means that the dialog closed before
  // it.
  const note = (answer: string) => () => answers.push(`${answer} ${windows.views.length}`);
  for (const button of ['btnConfirm', 'btnCancel', 'btnClose'] as const) {
    await windows.push(CommonAlertDialog, ['?', note('yes'), note('no')]);
    tap(windows.getMediator<CommonAlertDialog>('CommonAlertDialog')!.ui[button]);
  }
  // Three buttons were tapped but only two answers came: `btnClose` runs neither callback.
  expect(answers).toEqual(['yes 0', 'no 0']);
});

test('attempts are bought while some are left and can be paid; a ticket is used at once', async () => {
  const hold = (itemRefId: number, count: number) =>
    ItemProxy.re.getInitReqFns().fn({ item: [{ itemRefId, count } as net.CmdItemVO] });
  const buy = vi.spyOn(VipProxy.re, 'send2402').mockResolvedValue({} as never);
  const use = vi.spyOn(ItemProxy.re, 'sendItemUse').mockResolvedValue({ reward: [] } as never);
  await windows.push(CommonBuySelectDialog, [Item.CUOSHANGMENGPIAO, Item.BargainNum]);
  const { ui } = windows.getMediator<CommonBuySelectDialog>('CommonBuySelectDialog')!;

  tap(ui.btn1);
  tap(ui.btn);
  // With nothing held, both buttons lead to the ways to get an item: two calls there, none to buy
  // or to use.
  expect([buy.mock.calls.length, use.mock.calls.length, ways.mock.calls.length]).toEqual([0, 0, 2]);
  hold(Item.DIAMONDS, 20);
  tap(ui.btn1);
  expect(buy).toHaveBeenCalledWith(Item.BargainNum);

  // The spy is already in place when the spread calls it, but still passes through to the real
  // method, so only `count` differs from the real answer.
  vi.spyOn(VipProxy.re, 'getModuleLeftBuyCount').mockReturnValue({
    ...VipProxy.re.getModuleLeftBuyCount(Item.BargainNum),
    count: 0,
  });
  AppFacade.it.sendNotification(CmdCode.VipBuyModuleChallengeCount);
  // Taps at a given VIP level and returns the tip it brings. At 11 the next level would help, so
  // the tip advises it; at 0 and 12 it names only the limit.
  const refused = (vipLevel: number) => {
    GlobalData.player.vipLevel = vipLevel;
    tap(ui.btn1);
    return tip.mock.lastCall![0];
  };
  // Only the twelfth level brings one more.
  expect([0, 11, 12].map(refused)).toEqual([
    '今日购买次数已达上限',
    '今日可购买次数已达到上限，请提升VIP等级',
    '今日购买次数已达上限',
  ]);
  expect(ui.btn1.gray).toBe(true);

  hold(Item.CUOSHANGMENGPIAO, 1);
  tap(ui.btn);
  // One ticket is enough: it is used with a count of 1, and the dialog is gone.
  expect([use.mock.lastCall, windows.views.length]).toEqual([[Item.CUOSHANGMENGPIAO, 1], 0]);
});
