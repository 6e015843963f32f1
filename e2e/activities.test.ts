/*
 * Plays a weekly activity from the city to the reward, with the player's state written straight
 * into the server's world and his balance read back from there. The coupons prove each step: 400
 * granted, 300 after the purchase, 200 after btnUse. Two reloads lie in between, since another
 * window meets him after each login.
 */
import { expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { useGame } from './useGame';

const game = useGame();

const FEAST = 'NormalClothingMainView';
const COUPONS = 207014;

test('a player goes to the feast of the week, spends coupons and takes clothes home', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.NormalClothing)!;
    Object.assign(me, {
      level,
      // His first week is over.
      registerTime: 0,
      activityNoticeSwitch: true,
      sevenDays: [1, 2, 3, 4, 5, 6, 7],
    });
    me.grant(COUPONS, 400);
  });
  // Begun before he comes back, so that the city he enters already has the activity.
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
  // Polled, because no dialog is awaited after btnUse that would show the server has answered.
  await expect.poll(() => me.count(COUPONS)).toBe(200);
  expect(phone.faults).toEqual([]);
});
