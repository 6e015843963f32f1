/*
 * Buys diamonds twice at the till, once refused and once paid, then takes the gift of the new VIP
 * level. The counts come from the player object and not from the screen.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const HUB = 'RechargeDiamondView';
const TILL = 'PracticePayView';
const VIP = 'VipDetailView';

test('diamonds are paid for once, a refused payment costs nothing, and the new VIP level brings its package', async () => {
  const { phone, player } = await game.newPlayer({ level: 50 });
  await phone.comeBack();
  const before = player.count(Item.DIAMONDS);

  await phone.tap('MainCityView', 'viewRes');
  await phone.tap(HUB, 'list.0');
  await phone.tap(HUB, 'btnBuy');
  await phone.tap(TILL, 'btnFail');
  await phone.sees(HUB);
  expect(player.count(Item.DIAMONDS)).toBe(before);
  await phone.tap(HUB, 'btnBuy');
  await phone.tap(TILL, 'btnPay');
  await phone.sees(HUB);
  // Polled, as the till may close before the diamonds are booked. Exactly 600 above the first
  // count also shows that the refused try added nothing.
  await expect.poll(() => player.count(Item.DIAMONDS)).toBe(before + 600);

  await phone.tap(HUB, 'btnLook');
  await phone.tap(VIP, 'list.1.btnTake');
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.sees(VIP);
  expect(player.vipLevel).toBe(1);
  expect(phone.faults).toEqual([]);
});
