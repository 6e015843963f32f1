import { afterAll, beforeAll, expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { openGame } from './game';

let game: Awaited<ReturnType<typeof openGame>>;

beforeAll(async () => {
  game = await openGame();
});
afterAll(() => game?.close());

const FEAST = 'NormalClothingMainView';
const COUPONS = 207014;

test('a player goes to the feast of the week, spends coupons and takes clothes home', async () => {
  const phone = await game.newPhone();
  await phone.consent();
  await phone.register();
  const { world } = game.server;
  const me = [...world.players.values()].at(-1)!;
  world.change(me, () => {
    const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.NormalClothing)!;
    Object.assign(me, {
      guideRefId: GuideRefMgr.it.lastStep,
      level,
      // His first week is over.
      registerTime: 0,
      activityNoticeSwitch: true,
      sevenDays: [1, 2, 3, 4, 5, 6, 7],
    });
    me.grant(COUPONS, 400);
  });
  game.begin('spring');
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.sees(FEAST);
  // One window greets him each time.
  await phone.page.reload();
  await phone.tap('LoginView', 'btnLogin');
  await phone.dismiss('NoticeActivityDialog', 'btnClose');
  await phone.sees('MainCityView');
  await phone.page.reload();
  await phone.tap('LoginView', 'btnLogin');
  await phone.tap('DynamicActivityPopView', 'btnGo');
  await phone.tap(FEAST, 'tab.1');
  await phone.tap(FEAST, 'listShop.0.btnBuy');
  await phone.tap('CommonBuyConfirmDialog2', 'btnConfirm');
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  expect(me.count(COUPONS)).toBe(300);
  await phone.tap(FEAST, 'btnUse');
  await expect.poll(() => me.count(COUPONS)).toBe(200);
  expect(phone.faults).toEqual([]);
});
