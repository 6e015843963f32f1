/*
 * Plays one long journey on a phone while the test also holds the player's own object.
 * `world.change` sets levels directly, taps and `follow` work through the screen, and the checks
 * read from both sides. The steps build on each other: the first vehicle is built, then refitted,
 * then given a driver, and the part after `enterAgain` looks for that same driver.
 */
import { expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const GARAGE = 'VehicleGarageView';
const WORKSHOP = 'VehicleProduceView';
const TALENTS = 'VehicleSelectTalentView';

test('a lesson leads to the first vehicle; a partner drives it, and still does after a reload', async () => {
  const { phone, world, player } = await game.newPlayer();
  const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.vehicle)!;
  world.change(player, () => {
    // One level short of what opens vehicles, so that the later change to `level` crosses the
    // threshold while the phone is already in the city.
    Object.assign(player, { level: level - 1 });
  });
  const toCity = () => phone.tapAsideTo(CITY);
  await phone.comeBack();
  await toCity();
  world.change(player, () => Object.assign(player, { level }));
  await phone.sees('IdentityPromoteDialog');
  await toCity();
  await phone.follow(CITY, 'tab.1');
  await phone.follow(CITY, 'boxVehicle');
  await phone.follow(GARAGE, 'btnFirst');
  await phone.follow(WORKSHOP, 'list.0.btnBuild');
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.tap(WORKSHOP, 'btnClose');

  await phone.tap(GARAGE, 'btnGrow');
  await phone.tap(GARAGE, 'btnPart2');
  await phone.tap('VehicleRefitView', 'btnRefit');
  await phone.tap('VehicleRefitView', 'btnClose');
  await phone.tap(GARAGE, 'btnDriver');
  // Kept from before the choice, to be compared with the owner shown after the reload.
  const partner = await phone.reads(TALENTS, 'list.0.lbName');
  await phone.tap(TALENTS, 'list.0.btnChoose');
  await phone.sees(GARAGE);
  // Exact amounts: a cost or gift that changes along this path changes these numbers too.
  expect([player.count(Item.ALUMINIUM), player.count(Item.RefitItem)]).toEqual([38, 10]);

  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await toCity();
  await phone.tap(CITY, 'tab.1');
  // It waits at the beginning of the street.
  await phone.shows(CITY, 'vehicle');
  await phone.tap(CITY, 'boxBar.0');
  await phone.tap('TalentInfoView', 'list.0');
  await phone.tap('TalentBattleView', 'btnVehicle');
  await phone.tap('VehicleListView', 'checkAll');
  expect(await phone.reads('VehicleListView', 'list.0.txtOwner')).toBe(`[${partner}]`);
  expect(phone.faults).toEqual([]);
});
