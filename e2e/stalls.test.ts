/*
 * Lets a player take an empty stall and keep it while the server is stopped and started. One
 * helper walks to the street both times, and the label with the takings stands for a stall that is
 * held. At the end the new world is asked too.
 */
import { joinTalent } from '@server/features/talent';
import { settle } from '@server/residents';
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const ARENAS = 'StallArenaView';
const STREET = 'StallStreetView';
const SIEGE = 'StallDetailsView';

test('somebody takes a stall that stands empty, and finds it open after the server was off', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 135 });
    // Both ends are included, and partners he already has are passed over, so at most eight join.
    for (let id = 300001; id <= 300008; id++) if (!player.talents[id]) joinTalent(player, id);
  });
  settle(world, 30);
  const toStreet = async () => {
    await phone.tapAsideTo(CITY);
    await phone.tap(CITY, 'tab.1');
    // Turns the wheel up to 60 times, and not at all if the building is within reach already.
    for (let i = 0; i < 60 && !(await phone.node(CITY, 'boxStall'))?.reached; i++) {
      await phone.page.mouse.move(180, 300);
      await phone.page.mouse.wheel(0, -120);
      await phone.page.waitForTimeout(60);
    }
    await phone.tap(CITY, 'boxStall');
    await phone.tap(ARENAS, 'list.0.btnEnter');
  };
  await phone.comeBack();
  await toStreet();
  await phone.tap(STREET, 'btnFind');
  await phone.tap(SIEGE, 'btnStart');
  await phone.shows(STREET, 'lbTakings');

  await game.stopServer();
  await game.startServer();
  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await toStreet();
  await phone.shows(STREET, 'lbTakings');
  const keeper = game.server.world.players.get(player.playerId)!;
  // Exactly one run: the restart has neither lost it nor added another.
  expect(Object.values(keeper.stallRuns)).toHaveLength(1);
  expect(phone.faults).toEqual([]);
}, 120_000);
