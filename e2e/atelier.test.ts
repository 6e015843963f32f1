/*
 * Follows one product from the offer through the bench to its sale. The helper toWorkshop is used
 * on both visits: it returns to the city, scrolls until the house can be tapped and enters. The
 * step read before the player enters again must be the same afterwards, which shows that progress
 * is kept outside the page.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const OFFERS = 'InvestmentMainView';
const BENCH = 'InvestmentStepMainMediator';
const LAUNCH = 'SuccessDialog';
const HOUSE = 'boxInvestment';

test('a product grows on the bench, also over a reload, and is sold before half the town', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 92 });
    player.grant(Item.INJECTION_NUM, 40);
    player.grant(Item.DOLLAR, 1e9);
  });
  const toCity = () => phone.tapAsideTo(CITY);
  const toWorkshop = async () => {
    await toCity();
    await phone.tap(CITY, 'tab.1');
    // At most 60 turns of the wheel by 120, so 7200 in sum; a house that is not there yet counts
    // as not reached. The mouse is moved first because the wheel acts where the pointer is.
    for (let i = 0; i < 60 && !(await phone.node(CITY, HOUSE))?.reached; i++) {
      await phone.page.mouse.move(180, 300);
      await phone.page.mouse.wheel(0, -120);
      await phone.page.waitForTimeout(60);
    }
    await phone.tap(CITY, HOUSE);
  };
  await phone.comeBack();
  await toWorkshop();
  await phone.tap(OFFERS, 'list.0.btn');
  await phone.tap(BENCH, 'btnInvest');
  await phone.tap(BENCH, 'btnInvest');
  const step = await phone.reads(BENCH, 'lbStep');

  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await toWorkshop();
  expect(await phone.reads(BENCH, 'lbStep')).toBe(step);
  // The number of steps is not fixed here; the label decides when to stop, and one more tap
  // follows.
  while ((await phone.reads(BENCH, 'lbStep')) !== '全部完成') await phone.tap(BENCH, 'btnInvest');
  await phone.tap(BENCH, 'btnInvest');
  await phone.tap(OFFERS, 'list.0.btn');
  await phone.tap(LAUNCH, 'btnTake');
  expect(await phone.reads(OFFERS, 'lblNum')).toBe('0/6');
  expect(phone.faults).toEqual([]);
});
