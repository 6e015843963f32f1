/*
 * Plays the rename dialog against a test server: opens it, types a name, taps confirm and looks at
 * what follows. The table of names mocks the request itself and checks which tip or call comes.
 * The longer test lets the requests through and follows the free renames, the price and the guild
 * prefix.
 */
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { Res, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ChangeNameView } from './ChangeNameView';

const city = useTestServer();
const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
const ask = vi.spyOn(UIHelper, 'showConfirmView').mockResolvedValue();
vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
vi.spyOn(UIHelper, 'showItemGetWay').mockResolvedValue();

const tap = (node: UIComponent) => node.clickHandler!({ target: node, x: 0, y: 0 });
const dialog = () => ViewMgr.it.getMediator<ChangeNameView>(ChangeNameView.NAME);

async function open(isFree = true) {
  await ViewMgr.it.push(ChangeNameView);
  // While the dialog isn't there yet, `dialog()!` throws, and `waitFor` takes that as a reason to
  // try again.
  await vi.waitFor(() => expect(dialog()!.ui.boxFree.visible).toBe(isFree));
  return dialog()!.ui;
}

beforeAll(() => {
  for (const type of [ItemProxy, PlayerProxy, FuncOpenProxy]) AppFacade.it.registerProxy<BaseProxy>(type);
});
beforeEach(() => {
  ViewMgr.it.popAll();
  // Clears the recorded calls but keeps the mocked results, so the counts below start at 0.
  vi.clearAllMocks();
});

// Too short and too long share one tip, so `a` and the seven characters expect the same words.
test.each([
  ['   ', '请输入昵称'],
  ['林', ''],
  ['a', '最长不能超出6个汉字'],
  ['一二三四五六七', '最长不能超出6个汉字'],
  ['林 小满', '名字不能包含特殊字符'],
  ['林😀', '名字不能包含特殊字符'],
])('the name "%s" leads to "%s"', async (name, words) => {
  await city.newPlayer();
  const rename = vi.spyOn(PlayerProxy.re, 'playerRename').mockResolvedValue({} as never);
  const ui = await open();
  ui.input.text = name;
  tap(ui.btnConfirm);
  // Refused or sent, exactly one call must come; the sum waits for either.
  await vi.waitFor(() => expect(tip.mock.calls.length + rename.mock.calls.length).toBe(1));
  expect(tip.mock.calls.flat()).toEqual(rename.mock.calls.length ? [] : [words]);
  expect(rename).toHaveBeenCalledTimes(name === '林' ? 1 : 0);
  // A refused name gives way to the nickname; only the one with the emoji stays in the field.
  expect(ui.input.text).toBe(['林', '林😀'].includes(name) ? name : GlobalData.player.nickname);
  rename.mockRestore();
});

test('two renames are free, the third costs, and the guild keeps its prefix', async () => {
  const me = await city.newPlayer({ [Item.DIAMONDS]: 200 });
  city.server.world.change(me.saved, () => Object.assign(me.saved, { guildId: 5 }));
  vi.spyOn(FuncOpenProxy.re, 'isOpen').mockReturnValue(true);
  class GuildNameProxy extends BaseProxy {
    static readonly NAME = 'GuildNameProxy';
    prefixName = '星光';
  }
  AppFacade.it.registerProxy(GuildNameProxy);
  for (const name of ['春风', '星光雨']) {
    const ui = await open();
    ui.input.text = name;
    tap(ui.btnConfirm);
    // 春风 lacks the prefix 星光, so its callback is called here as if the player had agreed. 星光雨 goes
    // out unasked.
    if (name === '春风') await vi.waitFor(() => ask.mock.lastCall![1]!());
    await vi.waitFor(() => expect(dialog()).toBeUndefined());
    expect(me.saved.nickname).toBe(name);
  }
  const ui = await open(false);
  expect([ui.boxCost.visible, ask.mock.calls.length]).toEqual([true, 1]);
  expect(tips).toEqual([]);
});
