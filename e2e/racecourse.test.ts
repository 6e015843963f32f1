/*
 * Sends a team through one race and collects its prize after the server was stopped and started.
 * One helper walks to the course both times, before the race and after the restart. The prize is
 * taken only on the second visit, so it must have outlived the server that the race was run on.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const COURSE = 'RacecourseView';

test('from the garage to the racecourse: a team is made up, races, and brings home its prize although the server was off', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 116 });
    for (const id of [400019, 400001]) player.grant(id, 1);
  });
  const toCourse = async () => {
    // Taps away whatever lies on top, one view at a time, until the city itself is topmost.
    while ((await phone.views()).at(-1) !== 'MainCityView') await phone.tapAside();
    await phone.tap('MainCityView', 'tab.1');
    // Scrolls up in small steps until the building can be reached, and stops after 60 of them. The
    // short wait lets the page move before the node is read again.
    for (let i = 0; i < 60 && !(await phone.node('MainCityView', 'boxVehicle'))?.reached; i++) {
      await phone.page.mouse.move(180, 300);
      await phone.page.mouse.wheel(0, -120);
      await phone.page.waitForTimeout(60);
    }
    await phone.tap('MainCityView', 'boxVehicle');
    await phone.tap('VehicleGarageView', 'boxEntries.3');
    await phone.sees(COURSE);
  };
  await phone.comeBack();
  await toCourse();
  await phone.tap(COURSE, 'btnLineUp');
  await phone.tap('RacecourseTeamDialog', 'btnBest');
  await phone.tap('RacecourseTeamDialog', 'btnDone');
  await phone.sees(COURSE);
  await phone.tap(COURSE, 'btnStart');
  await phone.tap(COURSE, 'btnSkip');
  await phone.sees('RacecourseResultDialog');
  await game.stopServer();
  await game.startServer();
  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await toCourse();
  // Looked up by id at each call, since the restarted server has player objects of its own.
  const coins = () => game.server.world.players.get(player.playerId)!.count(Item.HORSE_MONEY);
  // Nothing is paid before the button is tapped, so what comes later is the prize.
  expect(coins()).toBe(0);
  await phone.tap(COURSE, 'btnReward');
  await expect.poll(coins).toBeGreaterThan(0);
  expect(phone.faults).toEqual([]);
});
