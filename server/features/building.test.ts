/*
 * Plays the shops, the residence, talents, celebrations and events through a real client against a
 * test server. Time stands in `city.clock.now` and moves when a test moves it, so income can be
 * checked to the coin. Tests often send requests without waiting, to imitate fast tapping, then
 * wait for a heartbeat and compare the refusals collected in `tips` with the balance.
 */
import { CmdCode, type net } from '@gen/net';
import { expect, test } from 'vitest';
import { eBUILDING_RANDOM_EVENT_TYP, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentOpera } from '@/game/view/building/operations';
import { extensionCost, workerCost } from '@/game/view/building/shopIncome';
import { fitsEvent } from '@/game/view/talent/successRate';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const { DOLLAR, MARKETING_POINT, RENOWN } = eCURRENCY_INITIAL_TYPE;
const SEED_MONEY = 500;
const SHOP = 1;
const SHOP_PRICE = 300;
/** Coins a minute of a new shop with its counter. */
const INCOME = 720;
const MINUTE = 60_000;

const city = useTestServer();
type Me = Awaited<ReturnType<typeof city.newPlayer>>;

/**
 * Waits for one more request, sent last. The tests rely on the earlier ones having been answered
 * by then, so that tips and balances are complete.
 */
const settled = ({ client }: Me) => client.send(CmdCode.HeartBeat);
/**
 * With no taps this still settles the income of the shops up to the present clock.
 */
const collect = ({ client }: Me, taps = 0) => client.send(CmdCode.ClickHouse, { count: taps });
const hire = ({ client }: Me, count: number) =>
  client.send(CmdCode.IndustryRecruitment, { buildingRefId: SHOP, count });
const extend = ({ client }: Me) => client.send(CmdCode.BuildingLevelUp, { buildingRefId: SHOP });

/**
 * The money given comes on top of SEED_MONEY, and the shop's price is already taken from it when
 * this returns.
 */
async function shopkeeper(money = 0) {
  const me = await city.newPlayer({ [DOLLAR]: money });
  await me.client.send(CmdCode.UnlockIndustry, { buildingRefId: SHOP });
  return me;
}

test('a shop is bought once, however fast one taps, and only by those who may', async () => {
  const me = await city.newPlayer({ [DOLLAR]: 1_000_000 });
  // The first request buys the shop. The second finds it bought, 8 asks for a higher level, and 99
  // has no row, which makes the first three tips in that order.
  for (const buildingRefId of [SHOP, SHOP, 8, 99]) me.client.send(CmdCode.UnlockIndustry, { buildingRefId });
  extend(me);
  // Shop 2 was not bought, so the extension is refused with the fourth tip.
  me.client.send(CmdCode.BuildingLevelUp, { buildingRefId: 2 });
  await settled(me);
  expect(tips).toEqual(['操作无效，请重试', '未达到购买条件', '操作无效，请重试', '未解锁该店铺']);
  expect(me.count(DOLLAR)).toBe(SEED_MONEY + 1_000_000 - SHOP_PRICE - extensionCost(SHOP, 1));
});

test('shops earn to the coin, however the time is divided and whatever happens to the player', async () => {
  const me = await shopkeeper();
  const { earning } = me.saved;
  const start = me.count(DOLLAR);
  expect(earning.perMinute).toBe(INCOME);
  // The steps add up to 60,000 ms, one minute. At 12 coins a second, 7 ms are worth 0.084 of a
  // coin, so the total is right only if fractions are carried from one collection to the next.
  for (const ms of [7, 333, 1, 59_659]) {
    city.clock.now += ms;
    await collect(me);
  }
  expect(me.count(DOLLAR)).toBe(start + INCOME);

  // Hiring changes the speed from that moment on, not for the time before.
  city.clock.now += MINUTE;
  await hire(me, 1);
  city.clock.now += MINUTE;
  await collect(me);
  // Two minutes at 720 and one at 780 make 2,220, which is three times INCOME and 60 more for the
  // first worker. His price is taken off.
  expect(me.count(DOLLAR)).toBe(start + INCOME * 3 + 60 - workerCost(SHOP, 0));

  // A night off line is one stretch of time, though the shops come to earn more and the server is killed in between.
  const before = me.count(DOLLAR);
  me.client.close();
  city.clock.now += 4 * 60 * MINUTE + 1;
  // The worker is added directly, without a payment, so that the balance shows nothing but income.
  city.server.world.change(me.saved, () => {
    me.saved.industries[SHOP]!.workers++;
  });
  city.clock.now += 4 * 60 * MINUTE;
  await city.restart();
  const client = new NetClient();
  const offline: net.CmdOfflineIncomeBC[] = [];
  client.on(CmdCode.OfflineIncomeBc, null, push => offline.push(push));
  await client.connect(city.url);
  await client.send(CmdCode.PlayerLogin, {
    clientVO: { ...me.clientVO, ...city.server.accounts.ticket(me.clientVO.openId) },
  });
  // The second request must not report the same income again: `offline` is expected to hold one
  // entry.
  await client.send(CmdCode.BuildingInfoList);
  await client.send(CmdCode.BuildingInfoList);
  // Four hours at 780 and four at 840 coins a minute, 388,800 together. The odd millisecond is
  // worth less than a coin and shows up in the reported time alone.
  const earned = 4 * 60 * (2 * INCOME + 60 + 120);
  expect(me.count(DOLLAR)).toBe(before + earned);
  expect(offline).toMatchObject([{ time: 8 * 60 * MINUTE + 1, dollar: earned }]);
  client.close();
});

test('a clock that was set back pays nothing at that moment, and goes on from there', async () => {
  const me = await shopkeeper();
  const start = me.count(DOLLAR);
  const earned: number[] = [];
  // Ten minutes are paid, the jump back pays nothing, and the next five are paid from the new,
  // earlier time. Were the old time kept as the start, the last step would pay nothing and the
  // result would be 10 instead of 15.
  for (const minutes of [10, -600, 5]) {
    city.clock.now += minutes * MINUTE;
    await collect(me);
    earned.push((me.count(DOLLAR) - start) / INCOME);
  }
  expect(earned).toEqual([10, 10, 15]);
  // Makes up for the jump back, so the clock ends 15 minutes later than it began.
  city.clock.now += 600 * MINUTE;
});

test('whoever comes back to a large city after a year finds all that he can hold', async () => {
  const me = await city.newPlayer();
  const large = { level: 100, workers: 600, talents: [], decoration: 0, best: { level: 100, workers: 600 } };
  city.server.world.change(me.saved, () => {
    Object.assign(me.saved, { industries: { 8: large } });
  });
  city.clock.now += 365 * 24 * 60 * MINUTE;
  await collect(me);
  // The balance stops at the largest integer a number holds exactly. Beyond it, single coins would
  // get lost in rounding.
  expect(me.count(DOLLAR)).toBe(Number.MAX_SAFE_INTEGER);
});

test('as many extensions as one can pay are one tap', async () => {
  const me = await shopkeeper();
  const renown = me.count(RENOWN);
  const [first, second, third] = [1, 2, 3].map(level => extensionCost(SHOP, level)) as [number, number, number];
  city.server.world.change(me.saved, () => {
    // One coin short of three extensions. Two are made, which gives level 3, and the price of the
    // third less one coin stays.
    me.saved.hold(DOLLAR, first + second + third - 1);
  });
  const { info, reward } = await me.client.send(CmdCode.BuildingLevelUp, { buildingRefId: SHOP, times: 1000 });
  expect([info!.level, me.count(DOLLAR)]).toEqual([3, third - 1]);
  // The renown of both extensions comes as a single reward entry.
  expect(reward).toMatchObject([{ itemRefId: RENOWN, count: me.count(RENOWN) - renown }]);
});

test('taps on the residence pay no faster than a finger', async () => {
  const me = await city.newPlayer();
  // Uses up the time that has passed so far, though it asks for just five taps. The requests after
  // it come at the same moment and find no time left.
  await collect(me, 5);
  const start = me.count(DOLLAR);
  for (const taps of [1_000_000, 50, -7]) await collect(me, taps);
  expect(me.count(DOLLAR)).toBe(start);
  city.clock.now += 1000;
  // One second is good for ten taps, whatever number the client claims. The answer tells how many
  // counted.
  expect((await collect(me, 1_000_000)).count).toBe(10);
  expect(me.count(DOLLAR)).toBe(start + 10);
});

test('a reset gives back exactly what was paid, and leaves the talents that still have a place', async () => {
  const me = await shopkeeper(1_000_000);
  const start = me.count(DOLLAR);
  // Brings a new shop to level 4 with 10 workers. It runs again after the reset, to show that the
  // same steps cost money but bring no second renown.
  const grow = async () => {
    for (let i = 0; i < 3; i++) await extend(me);
    await hire(me, 10);
  };
  await grow();
  const talents = Object.keys(me.saved.talents).map(Number);
  // Level 4 has a place for both talents. After the reset one place is left, so the talent at
  // index 0 stays and the other is free.
  for (const index of [0, 1]) {
    const talentInfo = { index, refId: talents[index]! };
    await me.client.send(CmdCode.IndustryTalentOpera, { buildingRefId: SHOP, talentInfo, type: TalentOpera.station });
  }
  const renown = me.count(RENOWN);
  const { industry, reward } = await me.client.send(CmdCode.ResetIndustry, { buildingRefId: SHOP });
  expect(industry).toMatchObject({ baseInfo: { level: 1 }, workerNum: 0, workerCost: workerCost(SHOP, 0) });
  expect(industry.talentInfo).toEqual([{ index: 0, refId: talents[0] }]);
  expect([reward[0]!.count > 0, me.count(DOLLAR)]).toEqual([true, start]);
  me.client.send(CmdCode.ResetIndustry, { buildingRefId: SHOP });
  await grow();
  // Fills the wallet to the brim, so the money of the second reset has no room and the request
  // fails.
  await me.gm('item', DOLLAR, Number.MAX_SAFE_INTEGER);
  await expect(me.client.send(CmdCode.ResetIndustry, { buildingRefId: SHOP })).rejects.toThrow();
  expect(tips).toEqual(['该建筑没进行过任何操作,无法进行重置', '钱匣装不下了，先花掉一些']);
  expect(me.count(RENOWN)).toBe(renown);
  // Six extensions and 20 hirings were made in all, but the repeated ones are not counted.
  expect(me.saved).toMatchObject({ stats: { shopExtensions: 3, workersHired: 10 } });
});

test('a shop holds as many workers as the level allows, and hires no negative ones', async () => {
  const me = await shopkeeper(1_000_000);
  // Two tens make 20, and a third would exceed the limit. Then 0, -5 and 11 are outside the range
  // for one request, and the last 5 fill the shop to 25.
  for (const count of [10, 10, 10, 0, -5, 11, 5]) hire(me, count);
  await settled(me);
  expect(tips).toEqual(['招聘人数已满', '操作无效，请重试', '操作无效，请重试', '操作无效，请重试']);
  expect(me.saved.industries[SHOP]!.workers).toBe(25);
  expect(me.count(DOLLAR)).toBe(SEED_MONEY + 1_000_000 - SHOP_PRICE - workerCost(SHOP, 0, 25));
});

test('a talent works in one place at a time', async () => {
  const me = await shopkeeper(1_000_000);
  await me.gm('level', 5);
  await me.client.send(CmdCode.UnlockIndustry, { buildingRefId: 2 });
  const [talent] = (await me.client.send(CmdCode.TalentList)).talentInfo;
  const station = (buildingRefId: number, index: number, refId = talent!.talentRefId) =>
    me.client.send(CmdCode.IndustryTalentOpera, {
      buildingRefId,
      talentInfo: { index, refId },
      type: TalentOpera.station,
    });
  await station(SHOP, 0);
  // Place 1 is still closed at level 1, and in the next request the player does not have the
  // talent. Both are refused and leave the first stationing as it was.
  station(SHOP, 1);
  station(SHOP, 0, 300020);
  await station(2, 0);
  expect(tips).toEqual(['区域未解锁', '操作无效，请重试']);
  const { industries } = me.saved;
  // The move to shop 2 leaves -1 in the old place: it stays open, but empty.
  expect([industries[SHOP]!.talents, industries[2]!.talents]).toEqual([[-1], [talent!.talentRefId]]);
});

test('the first celebration is given with the level that opens it, and costs its points once, however fast one taps', async () => {
  const me = await shopkeeper();
  await me.gm('level', 3);
  // These 50 points are too few for a celebration. The first is paid with the points that came
  // with the level, so exactly 50 remain when the second is refused.
  await me.gm('item', MARKETING_POINT, 50);
  const start = me.count(DOLLAR);
  me.client.send(CmdCode.StartActivity);
  me.client.send(CmdCode.StartActivity);
  await settled(me);
  expect(tips).toEqual(['道具不足']);
  expect(me.count(MARKETING_POINT)).toBe(50);
  // The clock stands still, so the whole gain is the celebration's: 20, 30 or 45 minutes of
  // income.
  expect([20, 30, 45]).toContain((me.count(DOLLAR) - start) / INCOME);
});

test('an event is answered once', async () => {
  const me = await shopkeeper();
  await me.gm('level', 50);
  // Five steps of ten minutes bring five events, and the set shows that no two are the same.
  for (let i = 0; i < 5; i++) {
    city.clock.now += 10 * MINUTE;
    await me.client.send(CmdCode.BuildingRandomEventInfo);
  }
  const { count, info } = await me.client.send(CmdCode.BuildingRandomEventInfo);
  expect([count, new Set(info.map(event => event.eventRefId)).size]).toEqual([5, 5]);
  const { eventRefId } = info[0]!;
  const row = BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!;
  const talent = TalentRefMgr.it.getAllRefs().find(ref => fitsEvent(ref, row))!.refId;
  // A choice event is answered with the number of an option, another one with the id of a talent
  // that fits it.
  const chooseRefId = row.type === eBUILDING_RANDOM_EVENT_TYP.choice ? 1 : talent;
  const start = me.count(DOLLAR);
  const answer = { buildingRefId: 0, eventRefId, chooseRefId };
  const first = me.client.send(CmdCode.BuildingRandomEventComplete, answer);
  // The same answer again, before the first has come back. The event is gone by then, which gives
  // the tip.
  me.client.send(CmdCode.BuildingRandomEventComplete, answer);
  const { reward } = await first;
  await settled(me);
  expect(tips).toEqual(['没有找到事件']);
  expect(me.count(DOLLAR)).toBe(start + reward[0]!.count);
});

test('a purchase whose answer was lost with the line is paid once', async () => {
  const me = await shopkeeper(1_000_000);
  // Nothing is awaited before the restart, so the client may have to repeat these requests. Each
  // promise must still resolve, and each purchase must count once.
  const hired = [hire(me, 10), hire(me, 10)];
  const extended = extend(me);
  await city.restart();
  await Promise.all([...hired, extended]);
  expect(me.saved.industries[SHOP]).toMatchObject({ level: 2, workers: 20 });
  // Two hirings of ten cost as much as one of twenty from nobody, since the price goes by the
  // workers already there.
  const paid = SHOP_PRICE + workerCost(SHOP, 0, 20) + extensionCost(SHOP, 1);
  expect(me.count(DOLLAR)).toBe(SEED_MONEY + 1_000_000 - paid);
});
