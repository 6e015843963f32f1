/*
 * Checks what payments set off: first-charge gifts, late orders, goods for a yuan, goals,
 * envelopes and the calendar of offers. Each test but the last gets a new player from one shared
 * server, moves payments and days with gm commands, and sends requests as a client would. Refusals
 * are checked by the tip that they leave.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { NetClient } from '@/qj/net/NetClient';
import { activitiesOf, PLANS } from '../activities';
import { payOrder, placeOrder } from '../purchases';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const city = useTestServer({ level: 48 });
const { gm } = city;

async function enter(key?: string) {
  // The player comes before the gm command, and the activity is looked up afterwards, when the
  // command has taken effect.
  const me = await city.newPlayer();
  if (key) await gm('activity', key);
  const activityId = activitiesOf(me.saved).find(activity => activity.key === key)?.activityId ?? '';
  return { me, activityId };
}

async function refusal(request: Promise<unknown>) {
  // The request has to fail first, then its tip is there to be taken. Popping removes it, so the
  // next refusal is not mixed up with this one.
  await expect(request).rejects.toBeDefined();
  return tips.pop();
}

test('the first payment brings a suit for the own figure at once, and something on two more days', async () => {
  const { me } = await enter();
  const take = (days: number) => NetClient.it.send(CmdCode.FirstChargeDailyReward, { refId: 1, days });
  expect(await refusal(take(1))).toBe('未达到领取条件');
  await gm('pay', 1);
  // A second payment on the same day must not count as a second day: day 2 is still refused below.
  await gm('pay', 1);
  const { reward } = await take(1);
  expect(reward.map(({ itemType }) => itemType)).toEqual(reward.map(() => net.CmdItemType.clothing));
  expect([await refusal(take(1)), await refusal(take(2))]).toEqual(['已领取奖励', '未达到领取条件']);
  // The counter goes from 1 to 2, which opens day 2 but not day 3.
  await gm('days', 1);
  await take(2);
  expect(await refusal(take(3))).toBe('未达到领取条件');
  // Five days at once take the counter from 2 to 7. Day 3 can still be claimed then, so the gifts
  // wait for the player.
  await gm('days', 5);
  const before = me.count(DIAMONDS);
  await take(3);
  expect(me.count(DIAMONDS)).toBeGreaterThan(before);
});

test('money finds the order for which it comes, however many were placed since', async () => {
  const { me } = await enter();
  const place = () => placeOrder(me.saved, net.CmdPayType.Diamond, 1);
  let first = '';
  city.server.world.change(me.saved, () => {
    first = place();
    // Eighty younger orders are placed after the first. Paying the oldest must still find its
    // product, and the 600 diamonds show that it was delivered once.
    for (let i = 0; i < 80; i++) place();
  });
  city.server.world.change(me.saved, () => payOrder(me.saved, first));
  expect(me.count(DIAMONDS)).toBe(600);
});

test('goods for a yuan are sold once while they are on offer, later the money becomes diamonds', async () => {
  const { me } = await enter('one-yuan');
  await gm('pay', 207);
  expect(me.count(200001)).toBe(40);
  const order = (productId: number) =>
    NetClient.it.send(CmdCode.GetGameOrderId, {
      payType: net.CmdPayType.DynamicOneYuanBuy,
      productId,
      payChannelId: 1,
    });
  expect(await refusal(order(207))).toBe('购买次数达到上限');
  // This order is placed while the goods are on offer but paid three days later, when they are
  // gone. The money then has to arrive as 100 diamonds.
  const { gameOrderId } = await order(201);
  await gm('days', 3);
  const before = me.count(DIAMONDS);
  city.server.world.change(me.saved, () => payOrder(me.saved, gameOrderId));
  expect(me.count(DIAMONDS) - before).toBe(100);
  expect(await refusal(order(202))).toBe('活动已结束');
});

test('what payments bring besides is claimed by who has paid so much in these days, or comes by mail', async () => {
  const { me, activityId } = await enter('recharge-activity');
  const take = (refId: number) => NetClient.it.send(CmdCode.DyRechargeActivityReward, { activityId, refId });
  // Row ids of the goals, in the order of the table, not sums of money.
  const [today, six, thirty, hundred] = [1, 2, 3, 4];
  expect(await refusal(take(six))).toBe('未达到领取条件');
  await gm('pay', 2);
  for (const goal of [today, six]) await take(goal);
  expect([await refusal(take(six)), await refusal(take(hundred))]).toEqual(['已领取奖励', '未达到领取条件']);
  // Four days later the activity is over. Exactly one mail may carry its unclaimed rewards, and
  // claiming by hand is refused from then on.
  await gm('days', 4);
  const { email } = await NetClient.it.send(CmdCode.EmailList);
  expect(email.filter(({ title }) => title === '充值活动的奖励')).toHaveLength(1);
  expect(await refusal(take(thirty))).toBe('活动已结束');
  expect(me.saved.vipLevel).toBe(2);
});

test('an envelope with change is opened once a day by who has paid, and holds what it says', async () => {
  const { me, activityId } = await enter('stochastic-recharge');
  const open = () => NetClient.it.send(CmdCode.StochasticRechargeOpen, { activityId });
  expect(await refusal(open())).toBe('未达到领取条件');
  await gm('pay', 1);
  // Counted after the payment, so its own diamonds do not blur what the envelope held.
  const before = me.count(DIAMONDS);
  await open();
  // A fixed part of 60 and a drawn one of 40, 100, 240 or 600 give these four sums. The mail below
  // lists the two parts one by one.
  expect([100, 160, 300, 660]).toContain(me.count(DIAMONDS) - before);
  expect(await refusal(open())).toBe('已领取奖励');
  await gm('days', 1);
  // Yesterday's payment does not open today's envelope.
  expect(await refusal(open())).toBe('未达到领取条件');
  // Whoever forgets it gets both of its parts by mail.
  await gm('pay', 1);
  await gm('days', 1);
  const { email } = await NetClient.it.send(CmdCode.EmailList);
  const { attachment } = email.find(({ title }) => title === '找零红封的奖励')!;
  expect(attachment).toMatch(/^1_100002_60,1_100002_(40|100|240|600)$/);
});

test('offers come one at a time, while no clothes are on sale, and each product is in one of them', () => {
  const isShop = ({ isOffer, race, type }: (typeof PLANS)[number]) =>
    (isOffer && !race) || type === net.CmdEnumActivityType.GarmentShop;
  // Plans that run for a year or longer are left out, as they would overlap with everything.
  const shops = PLANS.filter(plan => isShop(plan) && plan.runs < 365);
  // Goes through the rows of all tables of a plan; those without a productId drop out. The set
  // removes repeats within one plan, so the test finds only products shared between plans.
  const productsOf = ({ tables }: (typeof PLANS)[number]) =>
    new Set((Object.values(tables).flat() as { productId?: number }[]).flatMap(({ productId }) => productId ?? []));
  for (let day = 20_000; day < 20_080; day++) {
    // A plan of 3 days that began on day 20000 runs on 20000, 20001 and 20002; on 20003 the
    // difference is 3 and it is over.
    const runs = (plan: (typeof PLANS)[number]) => day - plan.begins.last(day) < plan.runs;
    expect(shops.filter(runs).length).toBeLessThan(2);
    const ids = PLANS.filter(runs).flatMap(plan => [...productsOf(plan)]);
    expect(new Set(ids).size).toBe(ids.length);
  }
  for (const id of PLANS.flatMap(plan => [...productsOf(plan)]))
    expect(ProductRefMgr.it.getProductRefById(id)).toBeDefined();
});
