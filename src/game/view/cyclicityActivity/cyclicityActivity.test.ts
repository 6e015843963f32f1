/*
 * Plays the wheel's requests against a test server and checks what the proxy makes of the answers.
 * The proxies are registered once for the whole run, while begin gives each test a new player with
 * a wheel of his own. Time is the server world's, moved on by the days command, so goals are
 * worked out for the same moment on both sides. Counts that follow a request are waited for, as
 * they may come in after its answer.
 */
import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { CyclicityActivityProxy } from './CyclicityActivityProxy';

const { CYCLICITY_ACTIVITY_ITEM, DIAMONDS } = eCURRENCY_INITIAL_TYPE;
const { CyclicityInvestment, CyclicityLogin } = net.CmdCyclicityPage;

const city = useTestServer();
const { gm } = city;

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, ItemProxy, DynamicActivityProxy, CyclicityActivityProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  // A getter that asks the world at each read: a fixed value would leave the client on the first
  // day when the days command moves the server on.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

/**
 * The list of activities is fetched last, when the wheel has been started, because the proxy's
 * info is looked up there.
 */
async function begin() {
  await city.newPlayer();
  await gm('reach', `${eOpenRefId.CyclicityActivity}`);
  await gm('activity', 'wheel');
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
}

test('tickets are exchanged as often as the shelf allows, and what is sold out or in the wardrobe sinks below the rest', async () => {
  await begin();
  const { re } = CyclicityActivityProxy;
  // He has no tickets yet, so even one is refused.
  await expect(re.sendCyclicityActivityCollectExchange(1, 1)).rejects.toThrow();
  await gm('item', `${CYCLICITY_ACTIVITY_ITEM}`, '600');
  // With tickets in the bag, row 1 can be had just once: two are refused, one goes through, and
  // one more after it is refused.
  await expect(re.sendCyclicityActivityCollectExchange(1, 2)).rejects.toThrow();
  await re.sendCyclicityActivityCollectExchange(1, 1);
  await expect(re.sendCyclicityActivityCollectExchange(1, 1)).rejects.toThrow();
  await vi.waitFor(() => expect(re.getCollectCount(1)).toBe(1));
  // Row 1 has none left and ranks 2, the untouched rows rank 0, and equal ranks go by refId.
  expect(re.getCollectRefs().map(({ refId }) => refId)).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 1]);
  const [, suitId] = re.getCollectRefs()[0]!.reward.split('_');
  // With each piece of its suit in the wardrobe, row 2 ranks 1. It lands behind rows 3 to 9 and
  // still before row 1, which is sold out.
  for (const piece of ClothingSuitRefMgr.it.getPieces({ refId: Number(suitId) })) await gm('item', `${piece}`, '1');
  expect(re.getCollectRefs().map(({ refId }) => refId)).toEqual([3, 4, 5, 6, 7, 8, 9, 2, 1]);
  await re.sendTakeReward(CyclicityLogin);
  const isLit = async () => {
    const types = [net.CmdRedPointType.CyclicityActivityRed];
    return (await NetClient.it.send(CmdCode.RedPointListByType, { types })).redPoints[0]!.show;
  };
  expect(await isLit()).toBe(true);
  // The wheel has stopped, its shelf has not.
  await gm('days', '7');
  // Seven days on the shelf still sells; two days later the badge is out and the same request is
  // refused.
  await re.sendCyclicityActivityCollectExchange(3, 1);
  await gm('days', '2');
  expect(await isLit()).toBe(false);
  await expect(re.sendCyclicityActivityCollectExchange(3, 1)).rejects.toThrow();
});

test('payments of these days lead from stop to stop', async () => {
  await begin();
  const { re } = CyclicityActivityProxy;
  await expect(re.sendCyclicityActivityTakeChargeReward(1)).rejects.toThrow();
  await gm('pay', '2');
  // 300 at 10 a yuan means 30 yuan paid, so the 2 in the command is not the sum itself.
  await vi.waitFor(() => expect(re.chargeVipExp).toBe(300));
  await re.sendCyclicityActivityTakeChargeReward(1);
  await vi.waitFor(() => expect(re.chargeReward).toEqual([1]));
  await expect(re.sendCyclicityActivityTakeChargeReward(1)).rejects.toThrow();
  await expect(re.sendCyclicityActivityTakeChargeReward(3)).rejects.toThrow();
});

test('who invests late gets the days before at once, and by mail what he leaves', async () => {
  await begin();
  const { re } = CyclicityActivityProxy;
  await re.sendTakeReward(CyclicityLogin);
  await expect(re.sendTakeReward(CyclicityLogin)).rejects.toThrow();
  // Four days on is round 5, by floor(4) + 1. That fits the goals of 2, 3 and 5 found ready below,
  // with the last one still to come.
  await gm('days', '4');
  await expect(re.sendTakeReward(CyclicityInvestment)).rejects.toThrow();
  await gm('pay', '461');
  await vi.waitFor(() => expect(re.isInvested).toBe(true));
  const ready = getGoals(re.info, 'cyclicityActivityInvestmentRef').filter(
    ({ state }) => state === net.TaskState.Achieved,
  );
  expect(ready.map(({ ref }) => ref.targetValue)).toEqual([2, 3, 5]);
  // No refId is given, so one request brings all three ready days, 1700 together.
  const { reward } = await re.sendTakeReward(CyclicityInvestment);
  expect(reward.reduce((sum, { count }) => sum + Number(count), 0)).toBe(1700);
  await gm('days', '6');
  const { email } = await NetClient.it.send(CmdCode.EmailList);
  // The day he didn't take comes as 2300 diamonds, which makes 4000 with the 1700 from before.
  expect(email.some(({ attachment }) => attachment.includes(`1_${DIAMONDS}_2300`))).toBe(true);
});
