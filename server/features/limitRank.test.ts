/*
 * Tests the races by spending, within a city and among all towns, by sending client requests to a
 * test server. For each test visitor makes a new player with the function reached, the activity
 * started and 5000 of DIAMONDS, and gm commands then charge money or move the days on. The steps
 * inside a test build on the points, purchases and days left by the ones before, so their order
 * matters.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { getGoals, isReady } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { KfLimitRankProxy } from '@/game/view/kfLimitRank/KfLimitRankProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const BALLOON = 208021;
const LIPSTICK = 208022;
const FREE = 208026;
const MELON = 208073;
const FOR_CHARGING = 208027;
const FOR_CHARGING_MORE = 208028;
/**
 * Not an item id like those above but a key as exchangeKey builds it, by which the exchange finds
 * its row.
 */
const COINS = '1_9';

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;

async function visitor(activity: string, fnId: eOpenRefId) {
  const player = await city.newPlayer();
  await gm('reach', fnId);
  await gm('activity', activity);
  await gm('item', DIAMONDS, 5000);
  const { dynamicActivityInfo } = await client.send(CmdCode.GetDynamicActivityInfo);
  // The name given is only the beginning of the activityId, so the full id is looked up in the
  // list from the server.
  return { player, activityId: dynamicActivityInfo.find(one => one.activityId.startsWith(activity))!.activityId };
}

test('whoever buys a parcel climbs by its points, opens it, and exchanges them', async () => {
  const { player } = await visitor('consume-city-1', eOpenRefId.limitTimeConsume1);
  const buy = (shopRefId: number, count: number) => client.send(CmdCode.LimitRankBuy, { shopRefId, count });
  const score = async () => (await client.send(CmdCode.LimitScoreRank, { type: 1 })).myRank!.myScore;
  expect((await buy(LIPSTICK, 2)).shopInfo).toMatchObject({ shopRefId: LIPSTICK, buyCount: 2 });
  // Two parcels at 120 points each. What was paid for them must not come on top.
  expect(await score()).toBe(240);
  expect((await client.send(CmdCode.LimitRankUse, { shopRefId: LIPSTICK, count: 2 })).reward).toHaveLength(2);
  await buy(FREE, 1);
  // The present brings 50 points more: 240 + 50 = 290. Opening the parcels in between added
  // nothing.
  expect(await score()).toBe(290);
  // The present can be had only once, the next one needs a charge that comes at the end of this
  // test, and a negative count is refused.
  await expect(buy(FREE, 1)).rejects.toThrow();
  await expect(buy(FOR_CHARGING, 1)).rejects.toThrow();
  await expect(buy(BALLOON, -3)).rejects.toThrow();
  const exchange = (count: number) => client.send(CmdCode.LimitRankExchange, { refId: COINS, count });
  // The refused three must leave nothing booked: two still go through afterwards, and then not one
  // more.
  await expect(exchange(3)).rejects.toThrow();
  expect((await exchange(2)).exchangeInfo!.exchangeCount).toBe(2);
  await expect(exchange(1)).rejects.toThrow();
  // What was exchanged still counts in the race.
  expect(await score()).toBe(290);
  expect(player.count(LIPSTICK)).toBe(0);
  // This charge unlocks the present that was refused above.
  await gm('pay', 1);
  expect((await buy(FOR_CHARGING, 1)).reward).toHaveLength(1);
});

test('presents are for what was charged on a day: who forgets one finds it when the race is over, or gets it by mail', async () => {
  const models: ProxyClass[] = [ExpireTimerProxy, PlayerProxy, DynamicActivityProxy, KfLimitRankProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  const { player, activityId } = await visitor('consume-towns-1', eOpenRefId.kfLimitRank1);
  GlobalData.player = new Player({ playerId: player.id });
  const take = (itemId: number) => client.send(CmdCode.KfLimitRankBuy, { activityId, itemId, count: 1 });
  /** Those that the dialog lets him take. */
  const ready = async () => {
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    // Sets the client's clock to the time of the test world, so that both sides mean the same day.
    TimerUtils.serverTime = city.server.world.now;
    const info = DynamicActivityProxy.re.getActivityVOById(activityId)!;
    return getGoals(info, KfLimitRankProxy.kfLimitRankShopRef)
      .filter(isReady)
      .map(({ ref }) => ref.refId);
  };
  // Four payments are enough for FOR_CHARGING but not for FOR_CHARGING_MORE.
  for (let i = 0; i < 4; i++) await gm('pay', 1);
  await expect(take(FOR_CHARGING_MORE)).rejects.toThrow();
  expect(await ready()).toEqual([FREE, FOR_CHARGING]);
  await gm('days', 1);
  // The charge of the day before no longer counts, so the present that was not taken in time is
  // gone from the list.
  expect(await ready()).toEqual([FREE]);
  await gm('pay', 1);
  await take(FOR_CHARGING);
  await expect(take(FOR_CHARGING)).rejects.toThrow();
  // With the payment above these make five on the same day, which is enough for the larger
  // present.
  for (let i = 0; i < 4; i++) await gm('pay', 1);
  await gm('days', 2);
  // The race is over by now, yet the present earned by the five payments can still be taken.
  // FOR_CHARGING is missing because it was taken during the race.
  expect(await ready()).toEqual([FREE, FOR_CHARGING_MORE]);
  await gm('days', 1);
  const { email } = await client.send(CmdCode.EmailList);
  const { attachment } = email.find(({ title }) => title === '九城大采购的奖励')!;
  // Only the first two entries are compared: the two presents he left, one of each.
  expect(attachment.split(',').slice(0, 2)).toEqual([`1_${FREE}_1`, `1_${FOR_CHARGING_MORE}_1`]);
  // Still one, so the present he took himself did not come again by mail.
  expect(player.count(FOR_CHARGING)).toBe(1);
});

test('a race of all towns rewards the player and his town, and writes to who forgets it, once', async () => {
  const { player, activityId } = await visitor('consume-towns-1', eOpenRefId.kfLimitRank1);
  await client.send(CmdCode.KfLimitRankBuy, { activityId, itemId: MELON, count: 4 });
  const take = (isServer: boolean) => client.send(CmdCode.KfLimitRankReward, { activityId, isServer });
  // Places are rewarded only when the race is over, so this is refused while it runs.
  await expect(take(false)).rejects.toThrow();
  await gm('days', 3);
  // With true he takes the reward for his town's place; the one for his own place is left untaken
  // on purpose.
  expect((await take(true)).reward.length).toBeGreaterThan(0);
  await expect(take(true)).rejects.toThrow();
  expect(tips).toContain('已领取奖励');
  await gm('days', 9);
  const letters = async () =>
    (await client.send(CmdCode.EmailList)).email.filter(one => one.title.includes('九城大采购'));
  // One letter for the reward he forgot. The day after must not bring a second.
  expect(await letters()).toHaveLength(1);
  await gm('days', 1);
  expect(await letters()).toHaveLength(1);
  expect(player.count(MELON)).toBe(4);
});
