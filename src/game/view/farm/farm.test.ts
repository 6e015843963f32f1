/*
 * Runs the farm's proxy and badges against a test server whose clock can be moved. `farmer` sets
 * up a player with items and a level for each test and replaces the shared `re`, so the tests read
 * `re` only after calling it. Seeds and refusals are checked in the server's counts and tips,
 * lands in the client's copy.
 */
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmProxy } from './FarmProxy';
import { FarmSeedRefMgr } from './FarmSeedRefMgr';
import { farmCtrl } from './farmCtrl';

// Keeps the tests from opening views.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const HOUR = 3600_000;
const [CARROT, TOMATO, PUMPKIN] = [Item.FARM_TREE, 200501, 200504];
const city = useTestServer();
const { newPlayer } = city;
AppFacade.it.registerProxy(ExpireTimerProxy);
AppFacade.it.registerProxy(ItemProxy);
let re = AppFacade.it.registerProxy(FarmProxy);

beforeAll(loadTablesFromDisk);

/**
 * The default level of 86 lies below the 90 that the fifth land asks for, so the farm starts with
 * four lands. The level is set before the farm is asked for.
 */
async function farmer(items: Record<number, number> = {}, level = 86) {
  AppFacade.it.registerProxy(ItemProxy);
  const player = await newPlayer(items);
  const { gm } = player;
  await gm('level', level);
  re = AppFacade.it.registerProxy(FarmProxy);
  await re.cmdFarmInfoReqMsg();
  /** Server and client keep the same time. */
  const wait = async (ms: number) => {
    // The command takes minutes, while the tests count in milliseconds.
    await gm('clock', ms / 60_000);
    TimerUtils.serverTime = player.saved.now;
  };
  // Moves nothing, but brings the client's time in line with the server's before the test begins.
  await wait(0);
  return Object.assign(player, { gm, wait });
}

test('a crop ripens while nobody looks, and holds a finer seed', async () => {
  const me = await farmer({ [CARROT]: 2 });
  await re.cmdFarmPlantTreeReqMsg(1, CARROT);
  expect(me.count(CARROT)).toBe(1);
  // Sowing land 1 moves the selection on to the next empty one.
  expect(re.select).toBe(2);
  await expect(re.cmdFarmHarvestReqMsg(false, 1)).rejects.toThrow();
  await me.wait(2 * HOUR);
  // The crop has to survive a restart of the server.
  await city.restart();
  // Tries again until the server answers.
  await vi.waitFor(() => re.cmdFarmInfoReqMsg());
  await re.cmdFarmHarvestReqMsg(false, 1);
  expect(re.getLand(1)).toMatchObject({ seedRefId: 0 });
  const found = FarmSeedRefMgr.it.getRefs().filter(({ refId }) => me.count(refId) > 0 && refId !== CARROT);
  // Besides the remaining carrot seed there is exactly one other kind, from the row with order 2.
  expect(found).toMatchObject([{ order: 2 }]);
  await expect(re.cmdFarmHarvestReqMsg(false, 1)).rejects.toThrow();
  // Harvesting too early and harvesting an empty land are refused in the same words.
  expect(tips).toEqual(['没有可以收获的地块', '没有可以收获的地块']);
});

test('all that is ripe comes in at once, and nothing else', async () => {
  const me = await farmer({ [CARROT]: 2, [PUMPKIN]: 1 });
  for (const [index, seed] of [CARROT, CARROT, PUMPKIN].entries()) await re.cmdFarmPlantTreeReqMsg(index + 1, seed);
  // Three hours are enough for the carrots but not for the pumpkin, which must stay in the ground.
  await me.wait(3 * HOUR);
  await re.cmdFarmHarvestReqMsg(true);
  expect(re.lands.map(({ seedRefId }) => seedRefId)).toEqual([0, 0, PUMPKIN, 0]);
});

test('all empty lands are sown at once, as far as there are seeds', async () => {
  const me = await farmer({ [CARROT]: 1, [PUMPKIN]: 1, [TOMATO]: 1 });
  await re.cmdFarmPlantTreeReqMsg(2, CARROT);
  // `sowAll` counts packets in the client's bag, which is updated apart from the reply. Without
  // this wait it could still count the carrot that was just sown.
  await vi.waitFor(() => expect(ItemProxy.re.getCount(CARROT)).toBe(0));
  await re.sowAll();
  // Land 2 is taken, so 1, 3 and 4 are empty. The packets are [PUMPKIN, TOMATO], which go to 1 and
  // 3, and nothing is left for 4.
  expect(re.lands.map(({ seedRefId }) => seedRefId)).toEqual([PUMPKIN, CARROT, TOMATO, 0]);
  expect(me.count(PUMPKIN) + me.count(TOMATO)).toBe(0);
});

test('fertiliser brings a harvest forward, never beyond now', async () => {
  const me = await farmer({ [CARROT]: 1, [Item.Fertilizer]: 3 });
  await re.cmdFarmPlantTreeReqMsg(1, CARROT);
  const { harvestTime } = re.getLand(1)!;
  await re.cmdFarmUseFoodReqMsg(1, Item.Fertilizer);
  // One portion takes an hour off.
  expect(re.getLand(1)!.harvestTime).toBe(harvestTime - HOUR);
  await re.cmdFarmUseFoodReqMsg(1, Item.Fertilizer);
  // Two portions have made the crop ripe, so a third is refused and 3 - 2 = 1 remains.
  await expect(re.cmdFarmUseFoodReqMsg(1, Item.Fertilizer)).rejects.toThrow();
  expect(me.count(Item.Fertilizer)).toBe(1);
  await re.cmdFarmHarvestReqMsg(false, 1);
});

// The requests are functions because `re` is replaced by `farmer` and must be read when they run.
test.each<[string, () => Promise<unknown>, string]>([
  ['a seed that is not there', () => re.cmdFarmPlantTreeReqMsg(1, TOMATO), '种子不足,无法种植'],
  ['something that is no seed', () => re.cmdFarmPlantTreeReqMsg(1, Item.DIAMONDS), '操作无效，请重试'],
  ['a locked land', () => re.cmdFarmPlantTreeReqMsg(7, CARROT), '操作无效，请重试'],
  ['no fertiliser', () => re.cmdFarmUseFoodReqMsg(2, Item.Fertilizer), '养料不足,不能施肥'],
  ['a land that is taken', () => re.cmdFarmPlantTreeReqMsg(2, CARROT), '当前无可进行种植的地块'],
  ['a land too early', () => re.cmdFarmUnlockIndexReqMsg(5), '角色90级或VIP1解锁'],
  ['a land before its turn', () => re.cmdFarmUnlockIndexReqMsg(6), '需先解锁前置地块'],
])('%s is refused, and nothing is lost', async (_, ask, tip) => {
  const me = await farmer({ [CARROT]: 2 });
  // Uses one of two carrots, so the count of 1 at the end proves that the refused request took
  // nothing. The crop on land 2 also serves the cases of the taken land and the missing
  // fertiliser.
  await re.cmdFarmPlantTreeReqMsg(2, CARROT);
  await expect(ask()).rejects.toThrow();
  expect(tips).toEqual([tip]);
  expect(me.count(CARROT)).toBe(1);
});

test('further lands open one after the other', async () => {
  // Level 96 is enough for both lands, so only their order matters here.
  await farmer({}, 96);
  await re.cmdFarmUnlockIndexReqMsg(5);
  await re.cmdFarmUnlockIndexReqMsg(6);
  expect(re.lands).toHaveLength(6);
});

test('badges tell of what is ripe, and of seeds that have a land', async () => {
  const me = await farmer({ [CARROT]: 1 });
  const open = new Set<number>([eOpenRefId.farm]);
  // Lets the test decide which features are open, and add `FarmAuto` halfway.
  vi.spyOn(RPBaseCtrl, 'isOpen').mockImplementation(fnId => open.has(fnId));
  const lit = () => {
    farmCtrl.checkFarmRp();
    // In this order: seeds to sow, the farm as a whole, the harvest button.
    return [re.getPlantRPPath(), re.getRPPath(), re.getRewardRPPath()].map(path => RPMgr.isShow(path));
  };
  // The badge for sowing lies below the farm's own path and lights that as well.
  expect(lit()).toEqual([true, true, false]);
  await re.cmdFarmPlantTreeReqMsg(1, CARROT);
  await vi.waitFor(() => expect(ItemProxy.re.hasItem(CARROT)).toBe(false));
  expect(lit()).toEqual([false, false, false]);
  await me.wait(2 * HOUR);
  // Without `FarmAuto`, ripe crops light the farm but not its harvest button.
  expect(lit()).toEqual([false, true, false]);
  open.add(eOpenRefId.FarmAuto);
  expect(lit()).toEqual([false, true, true]);
});
