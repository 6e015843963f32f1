/*
 * Plays the week of contests against a test server, with the client's real proxies on top of it.
 * Each of the first three tests begins with enter, which makes a player, opens the contest and
 * hands out items; after that the proxies send commands and the expectations compare what client
 * and server hold. Time moves only through the gm command for days, and the activity info is
 * fetched again where the client has to see the new day. The last test needs no server and checks
 * the wording of a note alone.
 */
import { CmdCode, net } from '@gen/net';
import type { Stats } from '@server/stats';
import { tally } from '@server/stats';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { costFor } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RankStageRewardProxy } from '@/game/view/race/RankStageRewardProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ActivityRankProxy } from './ActivityRankProxy';
import { noteFor } from './noteFor';
import { pageOffer } from './pageOffer';

const { DIAMONDS, GOLD, MEAL_TICKET } = eCURRENCY_INITIAL_TYPE;
const { ActivityRankDiscount, ActivityRankSale, ActivityRankTurn } = net.CmdActivityRankPage;
const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const THIRTY_YUAN = 2;
const [FREE_BAG, HIS_BASKET, HER_BASKET] = [1, 1, 2];

const city = useTestServer();
const { gm } = city;
type Guest = Awaited<ReturnType<typeof city.newPlayer>>;

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, DynamicActivityProxy, DrawProxy, RaceProxy, RankStageRewardProxy];
  for (const type of [...models, ActivityRankProxy]) AppFacade.it.registerProxy(type);
  // The client's clock reads the time of the test world. Without this a skipped day would move the
  // server only, and client code that goes by serverTime would stay behind.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

/** What somebody held before it began is worth nothing there. */
async function enter(items: Record<number, number> = {}) {
  const me = await city.newPlayer();
  await gm('reach', eOpenRefId.activityRank);
  await gm('activity', 'contest');
  for (const id in items) await gm('item', id, items[id]);
  // The client asks last, once the contest runs and the items are there, because the tests read
  // the info, race and pool of ActivityRankProxy right after this.
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  return me;
}

/**
 * Writes the statistic straight into the saved player inside a change of the world, so a test
 * needn't play through the deeds that would raise it.
 */
const doDeeds = ({ saved }: Guest, stat: keyof Stats, count: number) =>
  city.server.world.change(saved, () => tally(saved, stat, count));
const lettersOf = async ({ client }: Guest) => (await client.send(CmdCode.EmailList)).email;

test('for seven days something else is compared each day, and the mail brings what nobody claims', async () => {
  const me = await enter();
  // A second player needs a NetClient of his own; his commands and letters then go through that
  // one.
  const friend = await city.newPlayer({}, new NetClient());
  await friend.gm('reach', eOpenRefId.activityRank);
  const { re } = ActivityRankProxy;
  const names: string[] = [];
  for (let day = 1; day <= 7; day++) {
    expect(re.day).toBe(day);
    const { info, ref, stages } = re.race!;
    names.push(info.activityName);
    // The target of the fourth stage, and one less for the friend: the narrowest lead that still
    // has to put the first player ahead.
    doDeeds(me, ref.stat as keyof Stats, stages[3]!.ref.targetValue);
    doDeeds(friend, ref.stat as keyof Stats, stages[3]!.ref.targetValue - 1);
    await RaceProxy.re.send(info.activityId);
    const { people, me: mine } = RaceProxy.re.getStandings(info.activityId)!;
    expect(mine!.rank).toBeLessThan(people.find(({ id }) => id === friend.id)!.rank);
    // One ticket is fetched at once, two more find their way by themselves.
    await RankStageRewardProxy.re.sendTake(info.activityId, 1);
    // Day 1 gives 1. On day 2 two have arrived for the day before and one more is claimed, 1 + 2 +
    // 1 = 4, and so on up to 19 on day 7.
    expect(me.count(MEAL_TICKET)).toBe(day * 3 - 2);
    await RaceProxy.re.sendBuy(info.activityId, FREE_BAG, 1);
    // The bag can be had once in a race. The next day's race has its own, so the same purchase
    // works again on the next round.
    await expect(RaceProxy.re.sendBuy(info.activityId, FREE_BAG, 1)).rejects.toThrow();
    await gm('days', 1);
    // After the clock has moved, day and race must come from fresh info before the loop compares
    // them with the next number. After the seventh round this leaves the client on a day without a
    // contest.
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  }
  expect(new Set(names).size).toBe(7);
  expect(re.isGoing).toBe(false);
  // The way there says when two people compare again.
  const { activityRank } = net.CmdEnumActivityType;
  expect(DynamicActivityProxy.re.getPause(eGetWayType.ActivityRank, [activityRank])).toMatch(/^\d+天后再开$/);
  const letters = await lettersOf(me);
  // Picks the letters about places by how their text begins, since other mail arrives in the same
  // week. There has to be one for each of the seven days, whether somebody came first or not.
  const isForPlace = ({ content }: (typeof letters)[0]) => /^(您|第一是|第\d+名)/.test(content);
  const places = letters.filter(isForPlace);
  expect(places).toHaveLength(7);
  expect(new Set(places.map(({ content }) => content)).size).toBeGreaterThan(2);
  expect((await lettersOf(friend)).filter(isForPlace)).toHaveLength(7);
  // Tickets that no table takes any more are gold.
  expect(me.count(MEAL_TICKET)).toBe(0);
  const last = letters.filter(({ title }) => title === '坐垫归您');
  // The 19 tickets counted on day 7, at 20 gold each, make 380 in a single letter.
  expect(last.map(({ attachment }) => attachment)).toEqual([`1_${GOLD}_${19 * 20}`]);
});

test('the table turns for tickets; what diamonds pay for brings no place', async () => {
  await enter({ [MEAL_TICKET]: 3, [DIAMONDS]: 5000 });
  const { re } = ActivityRankProxy;
  const scoreOf = (draws: readonly net.CmdDrawn[]) =>
    draws.reduce((sum, { refId }) => sum + re.pool.prizes.find(one => one.refId === refId)!.score, 0);
  const { key } = re.pool;
  await re.sendTurn(FreeSummon);
  // The free turn is used up, and the 3 tickets in hand don't turn a second free request into a
  // paid one.
  await expect(re.sendTurn(FreeSummon)).rejects.toThrow();
  // The 3 tickets cover three of these ten and diamonds the other seven. The single turn after it
  // finds no ticket left and is paid in full.
  await re.sendTurn(TenSummon);
  await re.sendTurn(OnceSummon);
  // Polls, because the count may reach the proxy later than the reply to the turn. It ends at 1 +
  // 10 + 1 = 12.
  await vi.waitFor(() => expect(DrawProxy.re.getCount(key)).toBe(12));
  // The newest draw comes first, so the list is reversed below to start from the free turn.
  const [latest, ...earlier] = DrawProxy.re.getDrawn(key);
  expect(latest).toBeDefined();
  // The free one and the first three of the ten.
  const counted = earlier.toReversed().slice(0, 4);
  await RaceProxy.re.send(re.info.activityId);
  // By countedOf the free turn counts 1, the ten min(10, 3) = 3 and the last min(1, 0) = 0, which
  // makes four scores.
  expect(RaceProxy.re.getStandings(re.info.activityId)!.me!.score).toBe(scoreOf(counted));
  // Box 2 opens once after 12 turns; a second try is refused, and so is box 3.
  await re.sendTake(ActivityRankTurn, 2);
  await expect(re.sendTake(ActivityRankTurn, 2)).rejects.toThrow();
  await expect(re.sendTake(ActivityRankTurn, 3)).rejects.toThrow();
  // The cast lets a page number through that the type forbids. The turning page stands for a table
  // of goals in TABLES, not of goods, so buying there gets the same tip.
  for (const nonsense of [re.sendTake(99 as typeof ActivityRankTurn, 1), re.sendBuy(ActivityRankTurn, 1, 1)]) {
    await expect(nonsense).rejects.toThrow();
    expect(tips.at(-1)).toBe('操作无效，请重试');
  }
});

test('the price of a basket falls five times, hers is for VIPs, and the morning brings change', async () => {
  const me = await enter({ [DIAMONDS]: 5000, [GOLD]: 1000 });
  const { re } = ActivityRankProxy;
  const buy = (refId: number, count = 1) => re.sendBuy(ActivityRankDiscount, refId, count);
  const spent: number[] = [];
  for (let i = 0; i < 5; i++) {
    const before = me.count(DIAMONDS);
    const basket = re.getRefs('activityRankDiscountRef')[0]!;
    // The price on the screen has to agree with the rule for i purchases made before, and the
    // diamonds that really leave are checked after the loop.
    expect(pageOffer(ActivityRankDiscount, basket).cost).toBe(costFor(basket, i));
    await buy(HIS_BASKET);
    spent.push(before - me.count(DIAMONDS));
    await vi.waitFor(() => expect(re.spentToday).toBe(spent.reduce((sum, one) => sum + one)));
  }
  expect(spent).toEqual([180, 150, 120, 90, 60]);
  await expect(buy(HIS_BASKET)).rejects.toThrow();
  await expect(buy(HER_BASKET)).rejects.toThrow();
  await expect(re.sendBuy(ActivityRankSale, 2, 1)).rejects.toThrow();
  // One tip for each refusal, in order: the sixth basket of his, hers, and the second thing on
  // sale.
  expect(tips).toEqual(['购买次数达到上限', 'VIP等级不足无法购买', 'VIP等级不足无法购买']);
  await gm('pay', THIRTY_YUAN);
  await buy(HER_BASKET, 5);
  // His five baskets cost 180 + 150 + 120 + 90 + 60 = 600 and hers bring the day to 1200, as the
  // letter says. For that 40 come back, and no more can be had.
  await vi.waitFor(() => expect(re.change).toEqual({ sum: 40, isFull: true }));
  await gm('days', 1);
  const [change] = (await lettersOf(me)).filter(({ title }) => title === '您的零头');
  expect(change).toMatchObject({
    content: expect.stringContaining('花了1200，找您40'),
    attachment: expect.any(String),
  });
});

// With 3 points on place 4, two rivals at 5 are next. Passing them takes 5 - 3 + 1 = 3 points and
// leads to place 2, two places up.
test.each([
  [undefined, '凳子还凉着。先得一分，替它暖暖。'],
  [{ rank: 1, score: 9 }, '坐稳。凳子腿我扶着呢。'],
  [{ rank: 4, score: 3 }, '再得3分，往前挪2名'],
])('%o reads how far he has to go', (me, note) => {
  const people = [9, 5, 5, 3].map((score, i) => ({ score, rank: i + 1 }));
  expect(noteFor(people, me)).toBe(note);
});
