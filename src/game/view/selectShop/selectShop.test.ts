/*
 * Runs the shop and the packs through their proxies against a test server with its own clock and
 * saved players. Each test makes a new player; begin then starts an activity with a gm command and
 * fetches the info, since the proxies read from what DynamicActivityProxy holds. A request that
 * the server refuses shows as a rejected promise.
 */
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { LimitBeneProxy } from '@/game/view/limitBene/LimitBeneProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SelectShopProxy } from './SelectShopProxy';

const STARDUST = 200073;
const TICKET = 200118;
const [HAND, BASKET] = [1, 2];

const city = useTestServer({ level: 106 });
const { gm } = city;
const begin = async (key: string) => {
  await gm('activity', key);
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
};

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, ItemProxy, DynamicActivityProxy, SelectShopProxy, LimitBeneProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  // Client and server read one clock, so they agree on the day when the server's time moves.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

test('a basket holds what was picked, so often as it is large, and is paid for', async () => {
  const player = await city.newPlayer();
  await begin('select-shop');
  const { re } = SelectShopProxy;
  const { activityId } = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.selectShop)!;
  // None of these is three different goods from the shelf: nothing, too few, one thing three
  // times, an unknown id, too many.
  for (const picks of [[], [1, 2], [4, 4, 4], [4, 5, 99], [1, 2, 3, 4]])
    await expect(re.sendPick(activityId, BASKET, picks)).rejects.toThrow();
  await re.sendPick(activityId, BASKET, [4, 1, 5]);
  await vi.waitFor(() => expect(re.getPicks(activityId, BASKET)).toEqual([4, 1, 5]));
  // This basket costs money, so the free way is refused, and the next line checks that nothing was
  // given.
  await expect(re.sendTake(activityId, BASKET)).rejects.toThrow();
  expect(player.saved.items[STARDUST] ?? 0).toBe(0);
  await gm('pay', '471');
  await vi.waitFor(() => expect(player.saved.items[STARDUST]).toBe(60));

  await re.sendPick(activityId, HAND, [1]);
  expect((await re.sendTake(activityId, HAND)).reward[0]).toMatchObject({ itemRefId: TICKET });
  await expect(re.sendTake(activityId, HAND)).rejects.toThrow();
  // The free basket can be had once a day: the second take fails, and after a day it works again.
  await gm('days', '1');
  await re.sendTake(activityId, HAND);
});

test("the packs' badge asks for the day's present only while they are there", async () => {
  await city.newPlayer();
  const { re } = LimitBeneProxy;
  await begin('select-shop');
  expect(re.getLimitBeneVO()).toBeUndefined();
  await begin('limit-bene');
  expect(re.getLimitBeneVO()!.hasRp()).toBe(true);
  const { activityId } = re.getLimitBeneVO()!.info;
  await re.sendLimitBeneBuy(activityId, 1);
  await expect(re.sendLimitBeneBuy(activityId, 1)).rejects.toThrow();
  await expect(re.sendLimitBeneBuy(activityId, 2)).rejects.toThrow();
  // Taking the present puts the badge out, even though pack 2 was refused.
  await vi.waitFor(() => expect(re.getLimitBeneVO()!.hasRp()).toBe(false));
});
