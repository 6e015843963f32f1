/*
 * Plays the life of month cards against a test server: buying, claiming daily, renewing, paying
 * twice, cards without end and the savings of the mainline. Time passes only by moving city.clock,
 * and each test begins with a new player from customer. State is read through look, which first
 * asks the server, so the assertions see its answer and not what the client assumed.
 */
import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eMonthCardType } from '@/data/constants';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ActivityProxy } from './ActivityProxy';
import { daysLeft, spared } from './monthCardRules';

const { silver, gold, life, lifePrivilege } = eMonthCardType;
const DOLLAR = 100001;
const DIAMONDS = 100002;
const DAY = TimerUtils.oneDayMilliseconds;
const TITLE = 1900061;

const city = useTestServer();
const { gm } = city;
const buy = (card: eMonthCardType) => gm('pay', MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!.productId);
/**
 * Loads the cards first, because moving the clock or paying changes them on the server without the
 * proxy asking by itself.
 */
const look = async (card: eMonthCardType) => {
  await ActivityProxy.re.sendMonthlyCardInfo();
  return ActivityProxy.re.getMonthCard(card)!;
};

/** Somebody for whom cards are sold, at that time in Beijing. */
async function customer(time: string) {
  // The offset is fixed to +08:00, so the midnights in these tests don't depend on the machine's
  // time zone.
  city.clock.now = Date.parse(`${time}+08:00`);
  const me = await city.newPlayer({ [DOLLAR]: 1e9 });
  await gm('level', 60);
  return me;
}

beforeAll(() => {
  // The proxies are registered by hand, as the tests run without the game's own start.
  const models: ProxyClass[] = [ItemProxy, ActivityProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

beforeEach(() => {
  // Rewards would otherwise open a view, which these tests have no use for.
  vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();
});

test('a card bought late on a day of January pays for thirty days, over the end of the month', async () => {
  const me = await customer('2027-01-20T23:40:00');
  const before = me.count(DIAMONDS);
  await buy(silver);
  expect(me.count(DIAMONDS) - before).toBe(120);
  const paid: number[] = [];
  // One round per day, always at 23:40, until the status says that nothing can be claimed. The
  // loop has no count of its own; the length of paid proves the thirty days.
  for (; (await look(silver)).status === 1; city.clock.now += DAY) {
    paid.push((await ActivityProxy.re.sendMonthlyCardDailyReward(silver)).reward[0]!.count);
    // A second claim on the same day has to fail.
    await expect(ActivityProxy.re.sendMonthlyCardDailyReward(silver)).rejects.toBeDefined();
  }
  // The twentieth of January counts in full although only twenty minutes of it were left: twelve
  // days in January and eighteen in February.
  expect(paid).toEqual(Array(30).fill(100));
  // Ended with the eighteenth of February.
  expect((await look(silver)).effectTime).toBe(Date.parse('2027-02-19T00:00:00+08:00'));
  await buy(silver);
  // Bought again after it ran out, the card starts at the midnight before the purchase. 29 days
  // and twenty minutes remain, which daysLeft rounds up to 30.
  expect(daysLeft((await look(silver)).effectTime, city.clock.now)).toBe(30);
});

test('a running card is renewed in its last days only, and then loses none of them', async () => {
  const me = await customer('2028-02-03T12:00:00');
  await buy(gold);
  const { effectTime } = await look(gold);
  await expect(buy(gold)).rejects.toBeDefined();
  // The card ends on the fourth of March at midnight. After twenty days 9.5 days remain, which
  // count as 10 and are still too many; a day later 8.5 count as 9, and renewal opens.
  city.clock.now += 20 * DAY;
  expect((await look(gold)).renewal).toBe(false);
  city.clock.now += DAY;
  expect((await look(gold)).renewal).toBe(true);
  await buy(gold);
  // The thirty days are added to the old end, not to the day of renewal.
  expect((await look(gold)).effectTime).toBe(effectTime + 30 * DAY);
  // Both payments count towards the charge, and the silver card, never bought, is still listed
  // with status 0.
  expect([me.saved.cumulativeCharge, (await look(silver)).status]).toEqual([30 * 2, 0]);
});

test('two orders for one card: the second brings diamonds of its worth', async () => {
  const me = await customer('2027-05-30T09:00:00');
  const order = { payType: net.CmdPayType.MonthlyCard, productId: 151, payChannelId: 1 };
  // Both orders are placed before either is paid, so neither can be refused because the card is
  // already running.
  const first = await NetClient.it.send(CmdCode.GetGameOrderId, order);
  const second = await NetClient.it.send(CmdCode.GetGameOrderId, order);
  const pay = ({ gameOrderId }: typeof first) =>
    fetch(`${city.url.replace('ws', 'http')}/service/pay`, {
      method: 'POST',
      body: new URLSearchParams({ serverId: '1', playerId: `${me.id}`, sessionId: me.saved.sessionId, gameOrderId }),
    });
  const before = me.count(DIAMONDS);
  // The second order is reported twice, to show that a repeated payment notice brings nothing
  // more.
  for (const one of [first, second, second]) await pay(one);
  // 120 come with the card and 1200 from the second order, once. The card itself isn't prolonged,
  // as the next check shows.
  expect(me.count(DIAMONDS) - before).toBe(120 + 1200);
  expect(daysLeft((await look(silver)).effectTime, city.clock.now)).toBe(30);
});

test('what is bought for good never ends, and the privilege brings its designation', async () => {
  const me = await customer('2027-12-31T12:00:00');
  await buy(life);
  await buy(lifePrivilege);
  // Ten years on, both are still claimable and still can't be bought a second time.
  city.clock.now += 3650 * DAY;
  for (const card of [life, lifePrivilege]) {
    expect(await look(card)).toMatchObject({ status: 1, renewal: false });
    await expect(buy(card)).rejects.toBeDefined();
  }
  expect(me.count(TITLE)).toBe(1);
});

test('the way puts by for the cards until they run, and is cheaper and richer from then on', async () => {
  const me = await customer('2027-03-28T12:00:00');
  const walk = async () => {
    await gm('chapter', 30);
    // Puts the player back on the same step before each walk, so that the fares can be compared.
    Object.assign((me.saved as unknown as { mainline: object }).mainline, {
      place: { chapterId: 30, level: 2, step: 3 },
      scenes: [],
      isDone: true,
    });
    const { cost, reward } = await NetClient.it.send(CmdCode.MainForward);
    return { fare: cost[0]!.count, found: reward[0]!.count };
  };
  // A fixed random value keeps chance out of the costs and rewards.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const { fare } = await walk();
  const saved = spared(silver, fare);
  expect(await look(silver)).toMatchObject({
    culReward: [{ itemRefId: DOLLAR, count: saved }],
    canTakeCulReward: false,
  });
  // Savings pile up without a card, but can't be taken before it runs.
  await expect(ActivityProxy.re.sendMonthlyCardMainlineCulReward(silver)).rejects.toBeDefined();
  // With the first walk this makes 21, hence the 21 times saved further down.
  for (let i = 0; i < 20; i++) await walk();
  const [found] = (await look(gold)).culReward;
  expect(found!.count).toBeGreaterThan(0);
  await buy(silver);
  await buy(gold);
  expect((await look(silver)).canTakeCulReward).toBe(true);
  const before = me.count(DOLLAR);
  await ActivityProxy.re.sendMonthlyCardMainlineCulReward(silver);
  expect(me.count(DOLLAR) - before).toBe(21 * saved);
  // With the card running, the fare itself is lower, so nothing more is put by for silver.
  expect(await walk()).toMatchObject({ fare: fare - saved });
  expect((await look(silver)).culReward).toEqual([]);
  // What was put by stays until it is taken.
  expect((await look(gold)).culReward).toMatchObject([found]);
});
