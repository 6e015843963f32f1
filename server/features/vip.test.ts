/*
 * Tests the attempts from both ends: the client's proxies send real commands to a test server
 * whose clock the tests move by hand. The first test follows how attempts come back with time, the
 * second how they are bought and how the day's count starts again.
 */
import { CmdCode } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
/** Five of them at most, one comes back every hour. */
const VISITS = 100052;
const HOUR = 3600_000;

const city = useTestServer();
/**
 * Asking is what makes the server give back the attempts that are due, so counts are read after
 * it.
 */
const ask = async () => {
  const { countInfos } = await NetClient.it.send(CmdCode.VipModuleChallengeCountList);
  return countInfos.find(({ itemRefId }) => itemRefId === VISITS)!;
};

beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, VipProxy, ExpireTimerProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

test('attempts come back one by one, up to their limit', async () => {
  const me = await city.newPlayer();
  expect([(await ask()).nextRestoreTime, me.count(VISITS)]).toEqual([0, 5]);
  // With two of five left, the first question starts the hour.
  me.saved.hold(VISITS, 2);
  const start = city.clock.now;
  expect((await ask()).nextRestoreTime).toBe(start + HOUR);
  // After an hour and a half one attempt is back, and the half hour begun counts towards the next,
  // due two hours after the start.
  city.clock.now += 1.5 * HOUR;
  expect([(await ask()).nextRestoreTime, me.count(VISITS)]).toEqual([start + 2 * HOUR, 3]);
  // Far more hours pass than attempts are missing, yet the count stops at five.
  city.clock.now += 20 * HOUR;
  expect([(await ask()).nextRestoreTime, me.count(VISITS)]).toEqual([0, 5]);
});

test('more are bought at a rising price, a few each day', async () => {
  const me = await city.newPlayer({ [DIAMONDS]: 100 });
  GlobalData.player.vipLevel = 0;
  const offer = () => {
    const { count, cost } = VipProxy.re.getModuleLeftBuyCount(VISITS);
    return [count, cost[0]!.count];
  };
  await ask();
  expect(offer()).toEqual([2, 20]);
  await VipProxy.re.send2402(VISITS);
  expect(offer()).toEqual([1, 40]);
  await VipProxy.re.send2402(VISITS);
  // The third purchase is beyond the limit and ends in a tip, so nothing is paid: 100 less 20 and
  // 40 leaves 40, and five attempts have become seven.
  VipProxy.re.send2402(VISITS);
  await ask();
  expect([offer()[0], me.count(VISITS), me.count(DIAMONDS), tips]).toEqual([0, 7, 40, ['购买次数达到上限']]);
  city.clock.now += 24 * HOUR;
  expect((await ask()).dailyBuyCount).toBe(0);
});
