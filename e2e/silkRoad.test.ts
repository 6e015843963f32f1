/*
 * Leads a player into the caravan trade and through a journey during which the server is stopped
 * and started. The lesson brings the first goods, which fill the load and are sold on arrival. The
 * screen tells of each stage, and the restarted world is asked at the end.
 */
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const MAP = 'SilkRoadMainView';
const ARRIVAL = 'SilkRoadPunchDialog';
const EXCHANGE = 'ExchangeDialog';

test('a lesson leads to the first goods; the caravan arrives although the server was off on the way', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 104 });
  });
  const toCity = () => phone.tapAsideTo(CITY);
  await phone.comeBack();
  await toCity();
  // The step to 105 is taken with the city open, so that the promotion and then the lesson come
  // up.
  world.change(player, () => Object.assign(player, { level: 105 }));
  await phone.sees('IdentityPromoteDialog');
  await toCity();
  await phone.follow(CITY, 'tab.1');
  await phone.follow(CITY, 'boxSilkWay');
  await phone.follow(MAP, 'btnExchange');
  await phone.follow(EXCHANGE, 'listBuy.0.btnBuy');
  await expect.poll(() => phone.reads(EXCHANGE, 'lbLoad')).toContain('12/12');
  await phone.tap(EXCHANGE, 'btnClose');

  await phone.tap(MAP, 'boxCities.5');
  await phone.tap(MAP, 'btnGo');
  // The server is stopped only when the button says that the caravan is on its way.
  await expect.poll(() => phone.reads(MAP, 'btnGo')).toBe('行商中…');
  await game.stopServer();
  await game.startServer();
  await expect.poll(() => phone.views(), { timeout: 40_000 }).toContain(ARRIVAL);
  await phone.tap(ARRIVAL, 'btnGo');
  expect(await phone.reads(EXCHANGE, 'lbCity')).toBe('风雪关');
  await phone.tap(EXCHANGE, 'btnSell');
  await expect.poll(() => phone.reads(EXCHANGE, 'lbLoad')).toContain('0/12');
  const trader = game.server.world.players.get(player.playerId)!;
  // The places on the map count from 0 and the cities from 1, so boxCities.5 is the city with id
  // 6.
  expect(trader.caravan).toMatchObject({ cityId: 6, cargo: [] });
  expect(phone.faults).toEqual([]);
});
