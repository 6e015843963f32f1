/*
 * Runs the silk road proxy against a test server and compares what the proxy reports with what the
 * server has saved. Each test begins with `trader`, which makes a new player and renews the proxy
 * in `re` that the other helpers share. Time passes by setting `clock.now`, which the proxy's
 * server time follows. Events are not awaited but written into the saved caravan by `meet`.
 */
import { talentsOut } from '@server/duties';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { AppFacade } from '@/qj/facade/AppFacade';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadUtil } from './SilkRoadUtil';
import { HELP_MS, ratioIn, salesKey } from './silkRules';

const DAY = TimerUtils.oneDayMilliseconds;
const [SOUP, PAPERS, LANTERN] = [209101, 209102, 209103];
const [HOME, INN, HARBOUR, PASS] = [1, 2, 5, 6];
const { clock, newPlayer } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(TalentProxy);
/**
 * Not a constant, since `trader` registers a new proxy for each player; the helpers read the
 * variable when called and so reach the latest one.
 */
let re = AppFacade.it.registerProxy(SilkRoadProxy);

beforeAll(loadTablesFromDisk);

/**
 * Level and items are granted before the first `send7000`, so the proxy's first look at the
 * caravan already includes them.
 */
async function trader(items: Record<number, number> = {}) {
  const player = await newPlayer();
  const { gm } = player;
  await gm('level', 110);
  for (const [id, count] of Object.entries(items)) await gm('item', id, count);
  re = AppFacade.it.registerProxy(SilkRoadProxy);
  // A function rather than a fixed value, so that every later change of `clock.now` is seen.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => clock.now);
  await re.send7000();
  return Object.assign(player, { gm, caravan: () => player.saved.caravan });
}
const buy = (itemRefId: number, count = 1) =>
  re.send7003({ itemRefId, count, price: SilkRoadUtil.getPrice(itemRefId) });
/**
 * The price is sent as 0: the server works out the sale itself, as the first test shows by its
 * profit.
 */
const sell = (itemRefId: number, count = 1) => re.send7019([{ itemRefId, count, price: 0 }]);
/**
 * Fails if the task succeeds; otherwise gives back the last tip shown, which says why it was
 * refused.
 */
const refused = async (task: Promise<unknown>) => {
  await expect(task).rejects.toThrow();
  return tips.at(-1);
};
/**
 * The clock is set to the very moment of arrival, which already counts as arrived.
 */
async function arrive(cityId: number) {
  await re.sendTravel(cityId);
  clock.now = re.arriveTime;
}

test('a first journey: goods are bought where they are cheap and sold where they are missed', async () => {
  const player = await trader();
  const price = SilkRoadUtil.getPrice(SOUP);
  await buy(SOUP, 12);
  expect([re.getItemCount(), player.count(Item.SILK_ROAD_COIN1)]).toEqual([12, 3000 - 12 * price]);
  expect(re.getCityInfo(HOME).itemRepertory).toMatchObject([{ itemId: SOUP, buyCount: 12 }]);
  // Twelve pieces fill a new caravan, so not even one of another good fits in.
  expect(await refused(buy(PAPERS))).toBe('库存已满');

  await re.sendTravel(PASS);
  expect([re.isOnTheWay, re.place, player.count(Item.SILK_ROAD_COIN2)]).toEqual([true, HOME, 9]);
  expect(await refused(sell(SOUP))).toBe('商队还在路上，到了再说');
  clock.now = re.arriveTime;
  expect([re.isOnTheWay, re.place]).toEqual([false, PASS]);

  const gain = SilkRoadUtil.getProfit(re.getItems()[0]!);
  expect(gain).toBeGreaterThan(0);
  const { profit, reward } = await sell(SOUP, 12);
  expect(profit).toBe(12 * gain);
  // The purse had 3000 less the cost of twelve soups. The sale brings back that cost and the gain,
  // so 3000 plus the net profit remains.
  expect(player.count(Item.SILK_ROAD_COIN1)).toBe(3000 + profit);
  // Rounded down: a profit of 1199 would bring 5 trade coins.
  expect(reward).toMatchObject([{ itemRefId: Item.SILK_ROAD_COIN, count: Math.floor(profit / 200) }]);
  expect(re.getItems()).toEqual([]);
});

test('the server believes neither prices nor places nor counts', async () => {
  const player = await trader({ [Item.SILK_ROAD_COIN1]: 50_000 });
  expect(await refused(re.send7003({ itemRefId: SOUP, count: 1, price: 1 }))).toBe('行情刚变，看看新价钱');
  for (const count of [0, -3]) await refused(buy(SOUP, count));
  await refused(buy(209104));
  // A new caravan carries only twelve, yet the tip speaks of the day's stock, so stock is checked
  // before room.
  expect(await refused(buy(SOUP, 25))).toBe('今天卖完了，明天补货');
  await refused(sell(SOUP));
  await buy(LANTERN, 2);
  for (const count of [0, -1, 3]) await refused(sell(LANTERN, count));
  await refused(re.sendTravel(HOME));
  expect(await refused(re.sendTravel(10))).toBe('商队8级，那边才认得你');
  await arrive(INN);
  // Next door the ratio starts from 88 + 4 = 92 per cent, against 100 at home, before the season
  // is added.
  expect(SilkRoadUtil.getProfit(re.getItems()[0]!)).toBeLessThan(0);
  expect(await refused(sell(LANTERN))).toBe('净利润为负,无法出售');
  // A refused sale leaves the cargo as it was.
  expect(player.caravan().cargo).toMatchObject([{ itemRefId: LANTERN, count: 2 }]);
});

test('prices follow distance, season and what was sold the day before, the same on both sides', async () => {
  await trader({ [Item.SILK_ROAD_COIN1]: 50_000 });
  const good = SilkRoadRefMgr.it.getItemRef(LANTERN)!;
  // Reckoned for tomorrow and without sales, so that the later comparison differs by the lanterns
  // sold and not by the season.
  const before = ratioIn(good, HARBOUR, re.day + 1, {});
  await buy(LANTERN, 5);
  await arrive(HARBOUR);
  await sell(LANTERN, 5);
  clock.now += DAY;
  await re.dealOClock();
  expect(re.sales).toEqual({ [re.day - 1]: { [salesKey(LANTERN, HARBOUR)]: 5 } });
  const { sellRatioInfo } = await re.send7013(LANTERN);
  const harbour = sellRatioInfo.find(({ cityId }) => cityId === HARBOUR)!;
  // Five sold the day before, at 3 per cent each, take off 15. The limit of 42 would be reached
  // with fourteen.
  expect(harbour.ratio).toBe(before - 15);
  expect(harbour.history).toHaveLength(7);
  expect(harbour.history.at(-1)).toBe(harbour.ratio);
  const top = await SilkRoadUtil.getTopCities(LANTERN);
  expect(top.length).toBeLessThanOrEqual(3);
  expect(top.map(({ ratio }) => ratio)).toEqual(top.map(({ ratio }) => ratio).sort((a, b) => b - a));
  clock.now += DAY;
  await re.dealOClock();
  // Only the day before is kept, so after a day without sales nothing presses the price any more.
  expect(re.sales).toEqual({ [re.day - 1]: {} });
});

/** As if it waited at the road. */
async function meet(player: Awaited<ReturnType<typeof trader>>, eventRefId: number) {
  // Replaces the whole list, so number 7 is the only event waiting. The proxy learns of it through
  // the `send7000` that follows.
  player.saved.world.change(player.saved, () => {
    player.caravan().events = [{ eventUniqueId: 7, eventRefId, playerLevel: 110, place: 150, time: clock.now }];
  });
  await re.send7000();
}

test('whoever waits at the road is answered once', async () => {
  const player = await trader({ [Item.SILK_ROAD_COIN1]: 50_000 });
  await meet(player, 1001);
  const fork = await re.send7005(7, false, 1);
  expect(fork.selectEventReward.map(({ index }) => index)).toEqual([0, 1, 2]);
  // The answer lists what all three choices would have brought; the one taken, at index 1, is what
  // is paid out.
  expect(fork.reward).toEqual(fork.selectEventReward[1]!.reward);
  expect(await refused(re.send7005(7, false, 1))).toBe('这件事已经过去了');

  await meet(player, 2001);
  const [offer] = re.getEvents()[0]!.shopReward;
  const money = player.count(Item.SILK_ROAD_COIN1);
  expect((await re.send7005(7)).reward).toMatchObject([{ itemRefId: offer!.itemRefId, count: offer!.count }]);
  expect(player.count(Item.SILK_ROAD_COIN1)).toBeLessThan(money);

  await meet(player, 3001);
  // Stakes go from 1 to 3. A refused stake does not use up the event, or the throw after it would
  // fail.
  for (const count of [0, -2, 4]) await refused(re.send7005(7, false, 1, { count }));
  const dice = await re.send7005(7, false, 1, { count: 3 });
  // Choice 1 bets on a large throw: 4 points win, 3 lose.
  expect(dice.success).toBe(dice.points > 3);

  await meet(player, 2001);
  expect(await re.send7005(7, true)).toMatchObject({ giveUp: true, reward: [] });
  expect(re.getEvents()).toEqual([]);
});

test('nobody stakes what he was lent, but whoever has put his own money into goods may play', async () => {
  const player = await trader();
  await buy(SOUP, 5);
  await meet(player, 3001);
  expect(await refused(re.send7005(7, false, 1, { count: 1 }))).toBe('剩下的是借来的本钱，押不得');
  await player.gm('item', Item.SILK_ROAD_COIN1, 400);
  // The purse alone is still below the 3000 lent, but together with what the soup cost it comes to
  // 3400, so the stake is allowed.
  expect(player.count(Item.SILK_ROAD_COIN1)).toBeLessThan(3000);
  expect((await re.send7005(7, false, 1, { count: 1 })).points).toBeGreaterThan(0);
});

test('who lends a hand is away for two hours', async () => {
  const player = await trader();
  await TalentProxy.re.sendTalentList();
  const [talentRefId] = TalentProxy.re.getTalentRefIds() as [number];
  await meet(player, 4001);
  // Without a talent to send, the event is refused and goes on waiting.
  await refused(re.send7005(7));
  await re.send7005(7, false, 0, { talentRefId });
  // Both sides must agree that the talent is away: `dutyOf` asks the proxies' side, `talentsOut`
  // the server's saved player.
  expect([dutyOf(talentRefId), talentsOut(player.saved).has(talentRefId)]).toEqual(['帮忙中', true]);
  await meet(player, 4002);
  expect(await refused(re.send7005(7, false, 0, { talentRefId }))).toContain('在外面忙着');
  // At exactly two hours the talent is free again.
  clock.now += HELP_MS;
  expect([dutyOf(talentRefId), talentsOut(player.saved).has(talentRefId)]).toEqual([undefined, false]);
});

test('however often the best trader travels, a day brings only so much', async () => {
  const player = await trader({ [Item.SILK_ROAD_COIN1]: 10_000_000 });
  player.saved.world.change(player.saved, () => {
    // With this much experience and ten million coins, neither room nor money should be what
    // limits the day.
    player.caravan().exp = 1_000_000;
  });
  const earned: number[] = [];
  // Four times the journeys on the second day must still stay under the same limit.
  for (const journeys of [40, 160]) {
    clock.now += DAY;
    await player.gm('item', Item.SILK_ROAD_COIN2, journeys);
    let profit = 0;
    // He rests when nothing is left that is worth it.
    const travel = () => re.sendAuto().catch(() => undefined);
    // The first refusal turns into `undefined` and ends the loop.
    for (let trip = await travel(); trip; trip = await travel()) profit += trip.profit;
    earned.push(profit);
  }
  expect(earned[0]).toBeGreaterThan(30_000);
  expect(Math.max(...earned)).toBeLessThan(150_000);
});

test('the last journey of a day is paid at its end, and none is made for nothing', async () => {
  const player = await trader();
  player.saved.world.change(player.saved, () => player.saved.hold(Item.SILK_ROAD_COIN2, 1));
  const { profit, bought } = await re.sendAuto();
  // Goods were bought and yet none are left aboard: with no strength for another journey, they are
  // sold within the same call.
  expect([profit > 0, bought > 0, re.getItemCount()]).toEqual([true, true, 0]);

  await player.gm('item', Item.SILK_ROAD_COIN2, 1);
  const goods = SilkRoadRefMgr.it.getItemRefs();
  player.saved.world.change(player.saved, () => {
    // Marks the whole stock of every good as bought today, so nothing is left to load.
    for (const { refId, repertory } of goods) player.saved.silkBought[refId] = repertory;
  });
  expect(await refused(re.sendAuto())).toContain('体力留着明天用');
  // The refused journey costs no strength.
  expect(player.count(Item.SILK_ROAD_COIN2)).toBe(1);
});

test('a caravan that trades by itself has arrived at once, also on a phone whose clock is behind', async () => {
  await trader({ [Item.SILK_ROAD_COIN1]: 10_000 });
  // Must come after `trader`, which sets the same getter to the exact clock.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => clock.now - 50);
  await re.sendAuto();
  expect([re.isOnTheWay, re.dueEvents]).toEqual([false, re.getEvents()]);
});

test('a spent caravan is lent what it needs to begin again, and no more', async () => {
  const player = await trader({ [Item.SILK_ROAD_COIN1]: 0 });
  player.saved.world.change(player.saved, () => {
    player.saved.hold(Item.SILK_ROAD_COIN1, 10);
  });
  await re.send7000();
  // Asked twice on purpose: the 10 coins are filled up to 3000, not raised by 3000, and the second
  // call adds nothing.
  await re.send7000();
  expect(player.count(Item.SILK_ROAD_COIN1)).toBe(3000);
});
