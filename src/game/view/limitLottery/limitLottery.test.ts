/*
 * Tests the limited wish through its proxy against a test server. The first test compares the odds
 * of four activities with what their pools promise, for both genders; the second follows one
 * player from the free wish to the complete suit. wisher prepares both by starting an activity and
 * fetching it, so that the proxy can find it.
 */
import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { expectOdds } from '@/game/view/draw/testing';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { LimitLotteryProxy } from './LimitLotteryProxy';

// Stands in for the real module, so that no window opens during the tests.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const { LimitLotteryRed } = net.CmdRedPointType;
const { newPlayer } = useTestServer();
for (const type of [ExpireTimerProxy, DrawProxy]) AppFacade.it.registerProxy(type as typeof DrawProxy);
AppFacade.it.registerProxy(DynamicActivityProxy);
const re = AppFacade.it.registerProxy(LimitLotteryProxy);

beforeAll(loadTablesFromDisk);

async function wisher(key: string, items: Record<number, number> = {}) {
  const player = await newPlayer(items);
  const { gm } = player;
  await gm('level', 110);
  await gm('activity', key);
  // The client's clock is set to the player's time on the server, so that both judge the activity
  // by the same moment.
  TimerUtils.serverTime = player.saved.now;
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  return player;
}

test.each(['wish-snow', 'wish-moon', 'wish-stage', 'wish-water'])('100000 wishes of %s come as it says', async key => {
  await wisher(key);
  for (const gender of [net.CmdGenderEnum.FEMALE, net.CmdGenderEnum.MALE]) {
    // Has to come before the pool is read, because the prizes are filtered by gender at that
    // moment.
    GlobalData.player.gender = gender;
    const { pool } = re;
    expect(pool.prizes[0]!.reward).toBe(`20_${re.suitId}_1`);
    expectOdds(pool);
  }
});

test('tasks bring rings; diamonds stand for missing ones; forty-five wishes bring the suit', async () => {
  const player = await wisher('wish-snow', { [Item.DIAMONDS]: 1200 });
  GlobalData.player.gender = net.CmdGenderEnum.FEMALE;
  const { activityId } = re.activity!;
  const badge = async () => {
    const { redPoints } = await player.client.send(CmdCode.RedPointListByType, { types: [LimitLotteryRed] });
    return redPoints[0]!.show;
  };
  await re.sendLottery(activityId, FreeSummon);
  // The free wish is spent and there are no rings for ten.
  expect(await badge()).toBe(false);
  // The pool grants a free wish once in 24 hours.
  await expect(re.sendLottery(activityId, FreeSummon)).rejects.toThrow();
  await re.sendTask(activityId, 1);
  await re.sendBuy(activityId, 1, 1);
  await expect(re.sendBuy(activityId, 1, 1)).rejects.toThrow();
  await expect(re.sendBuy(activityId, 3, 1)).rejects.toThrow();
  expect(player.count(Item.LimitLotteryRing)).toBe(3);
  // Counted after the gift is bought, so that only the ten wishes show in the difference.
  const diamonds = player.count(Item.DIAMONDS);
  await re.sendLottery(activityId, TenSummon);
  // Three rings are there and ten are needed, so diamonds pay for seven: 7 × 120 = 840.
  expect(diamonds - player.count(Item.DIAMONDS)).toBe(840);
  // Exactly enough for what follows: three times ten and four single wishes. With the free one and
  // the first ten that makes 1 + 10 + 30 + 4 = 45, the number within which the pool promises the
  // suit.
  await player.gm('item', Item.LimitLotteryRing, 34);
  for (let i = 0; i < 3; i++) await re.sendLottery(activityId, TenSummon);
  for (let i = 0; i < 4; i++) await re.sendLottery(activityId, OnceSummon);
  expect(ClothingSuitRefMgr.it.getPieces({ refId: re.suitId }).every(piece => player.count(piece) > 0)).toBe(true);
});
