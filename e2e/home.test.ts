/*
 * Follows one player through a day at home: buying and sowing seed, harvesting, visiting a
 * neighbour and clearing garbage. Each tap is made on the page, and its outcome is mostly polled
 * on the player's object at the server. Residents are settled beforehand, so that there is
 * somebody to visit.
 */
import { settle } from '@server/residents';
import { expect, test } from 'vitest';
import { useGame } from './useGame';

/**
 * NEIGHBOURS is declared further down, so this callback may run only after the module has been
 * evaluated. Called at once, it would throw a ReferenceError.
 */
const game = useGame(({ server }) => settle(server.world, NEIGHBOURS));

const NEIGHBOURS = 12;
const BLUEPRINT = 200057;
const CARROT = 200050;
const HOUR = 3600_000;
const FARM = 'FarmView';

test('somebody sows, harvests, calls on a neighbour and cleans up at home', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 90 });
    // Whoever has such things already is not congratulated.
    me.grant(CARROT, 1);
    me.grant(BLUEPRINT, 2);
  });
  await phone.comeBack();
  await phone.tapAsideTo('MainCityView');
  await phone.tap('MainCityView', 'tab.2');

  await phone.tap('MainCityView', 'boxFarm');
  await phone.sees(FARM);
  await phone.tap(FARM, 'boxLands.1');
  await phone.tap(FARM, 'listItem.0.btnAction');
  await phone.sees('ShopConfirmBuySingleView');
  await phone.tap('ShopConfirmBuySingleView', 'btnConfirm');
  // One was granted above, so the purchase has to bring the other six.
  await expect.poll(() => me.count(CARROT)).toBe(7);
  await phone.tapAsideTo(FARM);
  // The same button that led to the shop sows now that seed is there.
  await phone.tap(FARM, 'listItem.0.btnAction');
  // The land tapped as boxLands.1 is farm[2] on the server: the path counts one lower.
  await expect.poll(() => me.farm[2]?.seedRefId).toBe(CARROT);

  // It grows while the game is closed.
  world.moveClock(2 * HOUR);
  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await phone.tapAsideTo('MainCityView');
  await phone.tap('MainCityView', 'tab.2');
  await phone.tap('MainCityView', 'boxFarm');
  await phone.tap(FARM, 'btnHarvest');
  // A seedRefId of 0 means that nothing grows on the land any more.
  await expect.poll(() => me.farm[2]!.seedRefId).toBe(0);
  await phone.sees('ItemRewardDialog');
  await phone.tapAsideTo(FARM);

  await phone.tap(FARM, 'btnVisit');
  await phone.tap('HomeVisitDialog', 'btnAny');
  await phone.sees('OtherHomeView');
  await phone.tap('OtherHomeView', 'btnLike');
  await expect.poll(() => me.homeDay.liked.length).toBe(1);
  await phone.tap('OtherHomeView', 'btnPrank');
  await expect.poll(() => me.homeDay.pranks).toBe(1);
  // The page picks the neighbour, so the test learns who it was from the first id in liked.
  const host = world.players.get(me.homeDay.liked[0]!)!;
  expect(host.home.garbage.at(-1)).toMatchObject({ playerId: me.playerId });

  // Garbage from the host is put down while the player is still away. The three views are then
  // closed from the top one downwards until the city, where it can be tapped, is free.
  world.change(me, () => me.home.garbage.push({ addTime: me.now, playerId: host.playerId }));
  await phone.tap('OtherHomeView', 'btnClose');
  await phone.tap('HomeVisitDialog', 'btnClose');
  await phone.tap(FARM, 'btnClose');
  await phone.tap('MainCityView', 'boxGarbage.0');
  await expect.poll(() => me.home.garbage).toEqual([]);
  expect(phone.faults).toEqual([]);
});
