/*
 * Checks what the dialogs of the silk road do when the player leaves them early or taps twice. The
 * tests push a real dialog through ViewMgr, put a mock in place of the proxy's request and tap
 * nodes of the UI; the calls of the mocks and the views that remain tell the result. The spies sit
 * on shared objects, so those whose calls are counted are reset first.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Res, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { EventDiceDialog } from './EventDiceDialog';
import { EventSelectDialog } from './EventSelectDialog';
import { EventSendDialog } from './EventSendDialog';
import { EventShopDialog } from './EventShopDialog';
import { SilkRoadAutoDialog } from './SilkRoadAutoDialog';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadUtil } from './SilkRoadUtil';

/**
 * Calls the handler directly; a node without one throws and so fails the test.
 */
const tap = (node: UIComponent) => node.clickHandler!({ target: node, x: 0, y: 0 });

// The events are looked up by id, so the tables are read from disk. Atlases are not loaded, and
// the check for costs always says yes.
beforeAll(() => {
  loadTablesFromDisk();
  AppFacade.it.registerProxy(ItemProxy);
  AppFacade.it.registerProxy(SilkRoadProxy);
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(ItemUtils, 'checkAndShowConsumeEnoughWithLog').mockReturnValue(true);
});

test.each([
  {
    dialog: EventSelectDialog,
    eventRefId: 1009,
    // Cells count from 0, so this is the second way.
    choose: (ui: EventSelectDialog['ui']) => ui.listWay.getCell(1)!.btnWay,
  },
  { dialog: EventShopDialog, eventRefId: 2002, choose: (ui: EventShopDialog['ui']) => ui.btnBuy },
])('who leaves $dialog.NAME before the answer sees what it has brought', async ({ dialog, eventRefId, choose }) => {
  // This body runs once for each dialog; without the reset the second run would still count the
  // call of the first.
  const celebrated = vi.spyOn(UIHelper, 'showRewardView').mockReset().mockResolvedValue();
  const reward = [{ itemRefId: 1, count: 2 }];
  // Closes the dialog while its request is under way, so whatever it does after the answer happens
  // without a view.
  vi.spyOn(SilkRoadProxy.re, 'send7005').mockImplementation(async () => {
    ViewMgr.it.popAll();
    return { reward } as never;
  });
  const event = { eventUniqueId: 1, eventRefId, playerLevel: 110, place: 150, time: 0, shopReward: reward };
  await ViewMgr.it.push(dialog, event as never);
  tap(choose(ViewMgr.it.views.at(-1)!.ui as never));
  // The answer is handled only after the tap has returned, so the call has to be waited for.
  await vi.waitFor(() => expect(celebrated).toHaveBeenCalledTimes(1));
});

test('of three ways the first that was chosen is taken, however late the answer comes', async () => {
  // This promise never settles, so the second tap surely falls into the wait for the first answer.
  const asked = vi
    .spyOn(SilkRoadProxy.re, 'send7005')
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  const event = { eventUniqueId: 1, eventRefId: 1009, playerLevel: 110, place: 150, time: 0 };
  await ViewMgr.it.push(EventSelectDialog, event as never);
  const { listWay } = ViewMgr.it.views.at(-1)!.ui as EventSelectDialog['ui'];
  for (const way of [0, 1]) tap(listWay.getCell(way)!.btnWay);
  expect(asked).toHaveBeenCalledTimes(1);
  // No answer will close the dialog, and the last test expects to find no views left.
  ViewMgr.it.popAll();
});

test('who calls the caravan back sees what its last round has brought, too', async () => {
  const celebrated = vi.spyOn(UIHelper, 'showRewardView').mockReset().mockResolvedValue();
  const reward = [{ itemRefId: 1, count: 2 }];
  // The caravan counts as arrived and any amount asked for as 1, whatever the proxies hold.
  vi.spyOn(SilkRoadUtil, 'isAway').mockReturnValue(false);
  vi.spyOn(ItemUtils, 'getResItemNum').mockReturnValue(1);
  vi.spyOn(SilkRoadProxy.re, 'sendAuto').mockImplementation(async () => {
    ViewMgr.it.popAll();
    return { reward } as never;
  });
  await ViewMgr.it.push(SilkRoadAutoDialog);
  tap((ViewMgr.it.views.at(-1)!.ui as SilkRoadAutoDialog['ui']).btnStart);
  await vi.waitFor(() => expect(celebrated).toHaveBeenCalledTimes(1));
});

test('who walks past somebody at the road finds him there later', async () => {
  // Forgets the calls and the mocked answers of the tests above; no new answer is given, as no
  // request is expected.
  const asked = vi.spyOn(SilkRoadProxy.re, 'send7005').mockReset();
  for (const [dialog, eventRefId] of [
    [EventShopDialog, 2002],
    [EventDiceDialog, 3001],
    [EventSendDialog, 4001],
  ] as const) {
    const event = {
      eventUniqueId: 1,
      eventRefId,
      playerLevel: 110,
      place: 150,
      time: 0,
      shopReward: [{ itemRefId: 1 }],
    };
    await ViewMgr.it.push(dialog, event as never);
    // The cast names one dialog for all three, as only imgSky is used.
    tap((ViewMgr.it.views.at(-1)!.ui as EventShopDialog['ui']).imgSky);
    // Checked in the loop, so that the next dialog starts without views.
    expect(ViewMgr.it.views).toEqual([]);
  }
  // Checked once at the end: a single request from any of the three fails the test.
  expect(asked).not.toHaveBeenCalled();
});
