/*
 * Puts a delay between server and phone to see what repeated taps do, then follows the ways out of
 * the currency windows. The delay is a variable that the socket route reads for each message, so
 * the test can slow the line and speed it up again midway.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const SHOP = 'IndustryMain';
const INFO = 'ItemInfoDialog';
const CONFIRM = 'ShopConfirmBuySingleView';

test('on a slow line impatience hires once; the plus of a currency leads to where it comes from', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  let late = 0;
  // Has to stand before `comeBack`, as sockets opened earlier are not routed. Just the answers are
  // held back; what the phone sends still passes at once.
  await phone.page.routeWebSocket(/./, client => {
    const server = client.connectToServer();
    server.onMessage(data => setTimeout(() => client.send(data), late));
  });
  world.change(me, () => {
    Object.assign(me, { level: 50 });
    me.grant(Item.DOLLAR, 1_000_000);
  });
  await phone.comeBack();
  await phone.tap(CITY, 'p1');
  await phone.tap('BuildingBuildlDialog', 'btnBuild');
  await phone.sees('BuildingBuySucDialog');
  await phone.tapAside();
  await phone.tap(CITY, 'p1');

  late = 3000;
  for (let taps = 0; taps < 4; taps++) await phone.tap(SHOP, 'btnRecruit');
  // Checked without polling: four taps fell within the delay, and one worker is hired.
  expect(me.industries[1]!.workers).toBe(1);
  late = 0;

  await phone.tap(SHOP, 'viewRes2.btnAdd');
  await phone.tap(INFO, 'btnClose');
  await phone.tap(SHOP, 'viewRes1.btnAdd');
  await phone.tap('MakeMoneyView', 'btnClose');
  await phone.sees(SHOP);
  await phone.tap(SHOP, 'btnClose');

  // Who goes to earn what he lacks has left the purchase behind.
  await phone.tap(CITY, '商城');
  await phone.tap('ShopExchangeView', 'list.0.btnBuy');
  await phone.tap(CONFIRM, 'btnConfirm');
  await phone.tap(INFO, 'list.1.btnGO');
  await phone.sees('TaskView');
  // The exact list also shows that neither the confirmation nor the item window stayed open.
  expect(await phone.views()).toEqual([CITY, 'ShopExchangeView', 'TaskView']);
  expect(phone.faults).toEqual([]);
});
