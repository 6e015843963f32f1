/*
 * Plays the gift offers through LimitGiftProxy against a test server whose clock the tests move by
 * hand. The helpers report shortages and read back which refIds are on offer. With them the tests
 * show when an offer is made, how it is paid for with diamonds or money, and what expiry and a
 * click on the main task do to it.
 */
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { LimitGiftRefMgr } from '@/data/ref/LimitGiftRefMgr';
import { challenge } from '@/game/view/arena/challenge';
import { offerAttempts } from '@/game/view/bargain/sweep';
import { UIHelper } from '@/game/view/common/UIHelper';
import { hasPostcard } from '@/game/view/globalTalent/visit';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { hasStrength } from '@/game/view/silkRoad/hasStrength';
import { restoreEnergy } from '@/game/view/soulmate/goOut';
import { recruit } from '@/game/view/talentRecruit/recruit';
import { TalentRecruitProxy } from '@/game/view/talentRecruit/TalentRecruitProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import type { ClickEvent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { LimitGiftProxy } from './LimitGiftProxy';

const COINS = 100001;
const DIAMONDS = 100002;
const GOLD = 100005;
const BAG_OF_COINS = 200012;
/**
 * The refIds of the gifts that answer a shortage of coins and of gold.
 */
const [NEEDS_COINS, NEEDS_GOLD] = [1, 2];
const HOUR = 3600_000;
const DAY = 24 * HOUR;

const city = useTestServer();
const { gm } = city;
/**
 * Asks the server each time, so the result is what is offered now and not what the client still
 * holds.
 */
const offered = async () => {
  await LimitGiftProxy.re.sendLimitGiftInfoReq();
  return LimitGiftProxy.re.gifts.map(({ data }) => data.refId);
};
/**
 * Two reports are the least that bring an offer, hence the default.
 */
const lack = async (item: number, times = 2) => {
  for (let i = 0; i < times; i++) await LimitGiftProxy.re.sendLimitGiftCheckItemEnoughGiftReq(item);
  return offered();
};

/**
 * The day that passes matters, since a new player is offered nothing on the first one. Level 60 is
 * high enough for offers, level 20 is not.
 */
async function customer(level = 60) {
  const me = await city.newPlayer({ [DIAMONDS]: 100 });
  await gm('level', level);
  city.clock.now += DAY;
  return me;
}

beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, ExpireTimerProxy, LimitGiftProxy, TalentRecruitProxy, VipProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});
beforeEach(() => {
  vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();
  // The list of tips is shared, so it is emptied for a test to find only its own.
  tips.length = 0;
});

test('who misses the same thing twice is offered one gift a day, and none on the first', async () => {
  await city.newPlayer();
  await gm('level', 60);
  expect(await lack(COINS, 5)).toEqual([]);
  city.clock.now += DAY;
  // The five misses of the day before do not count: a sixth one alone still brings nothing.
  expect(await lack(COINS, 1)).toEqual([]);
  expect(await lack(COINS, 1)).toEqual([NEEDS_COINS]);
  // Gold is missed twice as well, but the one offer of this day is already made.
  expect(await lack(GOLD)).toEqual([NEEDS_COINS]);
  // Long enough for the first offer to run out, and a new day for the next.
  city.clock.now += DAY + HOUR;
  expect(await offered()).toEqual([]);
  // The same one rests for some days, another is welcome.
  expect(await lack(COINS)).toEqual([]);
  expect(await lack(GOLD)).toEqual([NEEDS_GOLD]);
});

test('whoever runs out of attempts or tickets is heard, whatever window tells him so', async () => {
  await customer();
  const heard: number[] = [];
  EventCenter.ED.on(NotifyName.ITEM_NOT_ENOUGH, null, (itemRefId: number) => heard.push(itemRefId));
  vi.spyOn(UIHelper, 'showTips').mockReturnValue();
  vi.spyOn(UIHelper, 'showBuyPackConfirmView').mockResolvedValue();
  const event = { target: {} } as ClickEvent;
  // Each of these six calls is expected to report one item, in the order of the list below.
  offerAttempts();
  hasStrength();
  hasPostcard(event);
  challenge(1, event);
  recruit(TalentRecruitProxy.TypeTicket, 1, event);
  restoreEnergy(event);
  const items = [
    ...[Item.BargainNum, Item.SILK_ROAD_COIN2, Item.POSTCARD, Item.HOUSE_CONTRACT, Item.ZhaoMuQuan, Item.PHYSICAL],
  ];
  // Some reports may come later than the call, so the test waits. Both sides are sorted because
  // the order of arrival does not matter.
  await vi.waitFor(() => expect(heard.toSorted()).toEqual(items.toSorted()));
  // The city icon forwards only items of this table; an id outside it would be heard here and
  // still never reach the server.
  for (const item of heard) expect(LimitGiftRefMgr.it.notEnoughItemRefId).toContain(item);
});

test('beginners are offered nothing', async () => {
  await customer(20);
  expect(await lack(COINS)).toEqual([]);
});

test('a gift for diamonds is bought once, while it is offered', async () => {
  const me = await customer();
  const buy = () => LimitGiftProxy.re.sendLimitGiftBuy(NEEDS_COINS);
  // Nothing is offered yet, so the purchase is refused. This gives the first of the two tips
  // checked at the end.
  await expect(buy()).rejects.toBeDefined();
  await lack(COINS);
  // Counted after the offer is made, so that the difference shows the purchase alone.
  const [before, bags] = [me.count(DIAMONDS), me.count(BAG_OF_COINS)];
  await buy();
  await expect(buy()).rejects.toBeDefined();
  // The gift costs 80 of the 100 diamonds and brings 5 bags.
  expect([before - me.count(DIAMONDS), me.count(BAG_OF_COINS) - bags]).toEqual([80, 5]);
  expect([LimitGiftProxy.re.gifts, tips]).toEqual([[], ['这份礼包已经收摊了', '这份礼包已经收摊了']]);
});

test('a gift for money comes by its push, and can neither be had for nothing nor when it is over', async () => {
  const me = await customer();
  const product = `${LimitGiftRefMgr.it.getLimitGiftRefById(NEEDS_GOLD)!.productId}`;
  await lack(GOLD);
  // The request that buys for diamonds must not hand out a gift that costs money.
  await expect(LimitGiftProxy.re.sendLimitGiftBuy(NEEDS_GOLD)).rejects.toBeDefined();
  const removed = vi.fn();
  EventCenter.ED.on(NotifyName.LIMIT_GIFT_REMOVE, null, removed);
  const before = me.count(GOLD);
  await gm('pay', product);
  // No list is asked for after the payment: the push alone has emptied the offers.
  expect([me.count(GOLD) - before, LimitGiftProxy.re.gifts]).toEqual([300, []]);
  // Gifts of earlier customers may run out in the same moment.
  expect(removed).toHaveBeenCalledWith(NEEDS_GOLD);
  // The offer is used up, so a second payment for it is refused.
  await expect(gm('pay', product)).rejects.toBeDefined();
});

test('the next gift follows the one that ends; one that was offered anew stays', async () => {
  AppFacade.it.renewProxies();
  // Read after the renewal, so that this is the new proxy, which holds no gifts of other tests.
  const { re } = LimitGiftProxy;
  const now = TimerUtils.serverTime;
  const gift = (refId: number, endTime: number) => ({ refId, endTime, status: false });
  // Gift 3 has already ended, gift 1 ends in an hour and gift 2 in two, which gives the order 3,
  // 1, 2.
  re.setGifts([gift(1, now + HOUR), gift(2, now + 2 * HOUR), gift(3, now - 1)]);
  expect(re.gifts.map(({ data }) => data.refId)).toEqual([3, 1, 2]);
  EventCenter.eventAll(NotifyName.LIMIT_GIFT_END, 3);
  // Gift 1 still has an hour to run, so the notice is taken for that of an earlier offer and only
  // gift 3 goes.
  EventCenter.eventAll(NotifyName.LIMIT_GIFT_END, 1);
  expect(re.gifts.map(({ data }) => data.refId)).toEqual([1, 2]);
});

test('a main task that does not move on asks for its own gift only', async () => {
  const me = await customer();
  const check = vi.spyOn(LimitGiftProxy.re, 'sendLimitGiftCheck');
  // No gift belongs to task 0, so nothing is asked.
  EventCenter.eventAll(NotifyName.MAIN_TASK_CLICK, 0);
  expect(check).not.toHaveBeenCalled();
  EventCenter.eventAll(NotifyName.MAIN_TASK_CLICK, 1);
  // One call with one argument, the list that holds refId 16.
  expect(check.mock.calls).toEqual([[[16]]]);
  // The current task is to open a shop, whatever a client says.
  for (let i = 0; i < 3; i++) await LimitGiftProxy.re.sendLimitGiftCheck([17, 18, 19, 20]);
  expect(await offered()).toEqual([]);
  await LimitGiftProxy.re.sendLimitGiftCheck([16]);
  expect(await offered()).toEqual([16]);
  // Being offered a gift hands out nothing yet.
  expect(me.count(BAG_OF_COINS)).toBe(0);
});
