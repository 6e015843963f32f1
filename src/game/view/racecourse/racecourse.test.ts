/*
 * Runs the racecourse proxy against the test server, from line-up and race to buildings and shop.
 * `owner` prepares a player whose vehicles and racecourse are loaded into proxies that all tests
 * share. Refused requests are checked twice, by the rejection and by the tips they leave, so the
 * order of calls within a test matters.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RacecourseProxy } from './RacecourseProxy';
import { askCost, buildCost, COUNTERS, goodsOn, HIGH, LOW, OPEN_LEVEL, restOf } from './racecourseRules';

vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { stable, horseRacing } = net.RacecourseBuildType;
const [BIKE, TRAM, SWAN] = [400001, 400006, 400014];
const { clock, newPlayer } = useTestServer();
AppFacade.it.registerProxy(TalentProxy);
AppFacade.it.registerProxy(VehicleProxy);
const re = AppFacade.it.registerProxy(RacecourseProxy);

beforeAll(loadTablesFromDisk);

/**
 * The level and items are granted first, because the two answers fed into the proxies afterwards
 * must already contain them. `look` can be called again to fetch a fresh state, and `idOf` needs
 * the vehicle to be among those loaded.
 */
async function owner(items: Record<number, number> = {}) {
  const player = await newPlayer();
  const { gm } = player;
  await gm('level', OPEN_LEVEL);
  for (const [id, count] of Object.entries(items)) await gm('item', id, count);
  VehicleProxy.re.getInitReqFns()[0]!.fn((await player.client.send(CmdCode.VehicleInfoList)) as never);
  const look = async () => re.getInitReqFns().fn(await player.client.send(CmdCode.RacecourseInfo));
  await look();
  const idOf = (itemRefId: number) => VehicleProxy.re.all.find(one => one.itemRefId === itemRefId)!.uniqueId;
  return Object.assign(player, { gm, look, idOf });
}

test('a team races, rests, and brings home what it has won, once', async () => {
  const player = await owner({ [BIKE]: 1, [TRAM]: 1, [SWAN]: 1 });
  await expect(re.sendStart(1)).rejects.toThrow();
  // At stable level 1 two entries of `ROOM` are reached, so three vehicles are one too many.
  await expect(re.sendLineUp(1, [BIKE, TRAM, SWAN].map(player.idOf))).rejects.toThrow();
  await re.sendLineUp(1, [player.idOf(TRAM), player.idOf(SWAN)]);
  const { horseInfo } = await re.sendStart(1);
  expect(horseInfo.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5]);
  const speeds = horseInfo.map(({ speed }) => speed);
  // The speeds are copied before sorting, since `sort` works in place and would compare the list
  // with itself.
  expect(speeds).toEqual([...speeds].sort((a, b) => b - a));
  // Without a rival's id or a driver an entrant is the player's own team, the same test
  // `describeTeam` makes.
  expect(horseInfo.filter(({ aiRefId, driver }) => !aiRefId && !driver)).toHaveLength(1);
  await expect(re.sendStart(1)).rejects.toThrow();
  await expect(re.sendLineUp(1, [player.idOf(BIKE)])).rejects.toThrow();
  await player.look();
  // Read before the reward is taken, because `re.reward` is empty afterwards.
  const [coins] = re.reward;
  await re.sendTakeReward();
  expect([player.count(Item.HORSE_MONEY), re.reward]).toEqual([coins!.count, []]);
  await expect(re.sendTakeReward()).rejects.toThrow();
  // The clock moves on by exactly one rest, 360 minutes at bath level 1, after which the team may
  // start again.
  clock.now += restOf(re.levels);
  await re.sendStart(1);
  expect(tips).toEqual([
    '先放一辆座驾进去',
    '马厩里没有这么多格',
    '这队还泡在浴室里，出来再跑',
    '这队还泡在浴室里，出来再跑',
    '未达到领取条件',
  ]);
});

test('the centre leads: other buildings follow it, and new teams come', async () => {
  const player = await owner({ [Item.HORSE_MONEY]: 1000, [BIKE]: 1, [TRAM]: 1 });
  // Both stand at level 1, and `isCapped` holds every other building at the level of the centre.
  await expect(re.sendLevelUp(stable)).rejects.toThrow();
  await expect(re.sendLineUp(2, [player.idOf(BIKE)])).rejects.toThrow();
  // Three steps take the centre from level 1 to 4, where the second team comes; the costs below
  // are those of levels 1, 2 and 3.
  for (let i = 0; i < 3; i++) await re.sendLevelUp(horseRacing);
  const cost = [1, 2, 3].reduce((sum, level) => sum + buildCost(horseRacing, level), 0);
  expect([player.count(Item.HORSE_MONEY), re.teams.length]).toEqual([1000 - cost, 2]);
  await re.sendLevelUp(stable);
  // Whoever is called to another team leaves his own, unless that one rests.
  await re.sendLineUp(1, [player.idOf(BIKE), player.idOf(TRAM)]);
  // The tram moves over from team 1, which is left with the bike.
  await re.sendLineUp(2, [player.idOf(TRAM)]);
  expect(re.getRunners(1).map(one => one?.itemRefId)).toEqual([BIKE]);
  await re.sendStart(2);
  await expect(re.sendLineUp(1, [player.idOf(TRAM)])).rejects.toThrow();
  // A vehicle in a line-up cannot be sold, even when its team is not resting.
  await expect(VehicleProxy.re.sendSale([player.idOf(BIKE)])).rejects.toThrow();
  expect(tips).toEqual([
    ...['先升级赛马中心', '赛马中心4级，这队才到', '有座驾跟着别的队歇着呢', '它在赛车队里，先换下来'],
  ]);
});

test('neighbours of any level race, also those who have no vehicle to show', async () => {
  // A second player on a connection of his own, who gets a high level but no vehicle.
  const { gm } = await newPlayer({}, new NetClient());
  await gm('level', 300);
  const player = await owner({ [BIKE]: 1 });
  await re.sendLineUp(1, [player.idOf(BIKE)]);
  // Chance is fixed for this one start and restored right after it.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  expect((await re.sendStart(1)).horseInfo).toHaveLength(5);
  luck.mockRestore();
});

test('counters sell what their boards say, as much as there is today', async () => {
  const player = await owner({ [Item.HORSE_SHOP_MONEY]: 100, [Item.DIAMONDS]: 500 });
  // A cell reads kind, id, count; the first part is skipped.
  const [, id, count] = goodsOn(HIGH, clock.now, 1)[0]!.split('_').map(Number);
  expect((await re.sendShopBuy(HIGH)).reward).toMatchObject([{ itemRefId: id, count }]);
  // Counts from 1 because one piece is already bought; two more empty the high counter.
  for (let i = 1; i < COUNTERS[HIGH]!.pieces; i++) await re.sendShopBuy(HIGH);
  await expect(re.sendShopBuy(HIGH)).rejects.toThrow();
  const diamonds = player.count(Item.DIAMONDS);
  await re.sendShopBuyCount(2);
  // Two more pieces cost 30 + 60 = 90 diamonds.
  expect([diamonds - player.count(Item.DIAMONDS), re.shop.highShopCount]).toEqual([askCost(0, 2), 2]);
  // Two are already asked for, and two more would make 4, above `MOST_ASKED`.
  await expect(re.sendShopBuyCount(2)).rejects.toThrow();
  await expect(re.sendShopBuyCount(-1)).rejects.toThrow();
  await expect(re.sendShopBuy(3)).rejects.toThrow();
  await re.sendShopBuy(LOW);
  // 3 pieces at 12 and one at 3 make 39 medals, so 61 of 100 remain.
  const spent = COUNTERS[HIGH]!.pieces * COUNTERS[HIGH]!.price + COUNTERS[LOW]!.price;
  expect(player.count(Item.HORSE_SHOP_MONEY)).toBe(100 - spent);
  // A day later both counters are full again, once the shop has been asked for anew.
  await player.gm('days', 1);
  await re.sendShopInfo();
  expect([re.shop.lowShopCount, re.shop.highShopCount]).toEqual([COUNTERS[LOW]!.pieces, COUNTERS[HIGH]!.pieces]);
});
