/*
 * Plays purchases and ads from both sides: the game client places an order, then a form sent over
 * HTTP reports the payment or the ad. Both must mean the same player, so sessionOf carries his ids
 * and session into the form. Delays are made by moving the test server's clock, and payments are
 * judged mostly by how the player's diamonds change.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test, vi } from 'vitest';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { NetClient } from '@/qj/net/NetClient';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;

const city = useTestServer({ level: 4 });

/**
 * The test server's url is that of its socket, so the scheme is swapped to reach the HTTP
 * services.
 */
async function call(service: string, fields: Record<string, string | number>) {
  const body = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));
  return (await fetch(`${city.url.replace('ws', 'http')}/service/${service}`, { method: 'POST', body })).json();
}

const sessionOf = ({ id, saved }: Awaited<ReturnType<typeof city.newPlayer>>) => ({
  serverId: 1,
  playerId: id,
  sessionId: saved.sessionId,
});

const { Diamond, investType, MonthlyCard, specialCode } = net.CmdPayType;
const order = async (payType: net.CmdPayType, productId: number) =>
  (await NetClient.it.send(CmdCode.GetGameOrderId, { payType, productId, payChannelId: 1 })).gameOrderId;

test('an order is delivered once, and only to the one who placed it', async () => {
  const me = await city.newPlayer();
  const other = sessionOf(await city.newPlayer({}, new NetClient()));
  const gameOrderId = await order(Diamond, 1);
  const mine = sessionOf(me);
  const before = me.count(DIAMONDS);
  // Tried in turn: another player, the owner without his session, then the owner twice. Each call
  // is awaited, so the refused ones come before the order is paid.
  const answers = [];
  for (const who of [other, { ...mine, sessionId: '' }, mine, mine])
    answers.push(await call('pay', { ...who, gameOrderId }));
  // Who is told again that it is paid has lost the first answer.
  expect(answers.map(({ fault }) => !fault)).toEqual([false, false, true, true]);
  // Both calls of the owner succeed, yet 600 diamonds arrive and not 1200.
  expect([me.count(DIAMONDS) - before, me.saved.vipExp, me.saved.vipLevel]).toEqual([600, 60, 1]);
  // Plain objects inherit toString, so a bare lookup by this id would find something that is no
  // order.
  expect(await call('pay', { ...mine, gameOrderId: 'toString' })).toHaveProperty('fault');
});

test('what is not for sale is not ordered', async () => {
  await city.newPlayer();
  for (const [payType, productId] of [
    [Diamond, 999],
    [MonthlyCard, 1],
  ] as const)
    await expect(order(payType, productId)).rejects.toBeDefined();
});

test.each([
  ['is delivered when the player comes back', () => NetClient.it.send(CmdCode.ProductInfo)],
  ['comes to who only waits', async () => city.server.world.runErrands()],
])('a payment that took a while %s, also by a server that was off', async (_, wait) => {
  const me = await city.newPlayer();
  const gameOrderId = await order(Diamond, 1);
  const before = me.count(DIAMONDS);
  // With slowly set the payment takes 10 seconds, so nothing has come yet; the clock later moves
  // by just these 10,000 ms.
  await call('pay', { ...sessionOf(me), gameOrderId, slowly: 1 });
  expect(me.count(DIAMONDS)).toBe(before);
  await city.restart();
  city.clock.now += 10_000;
  await wait();
  // Done a second time because a repeated delivery would show here as 1200.
  await wait();
  expect(me.count(DIAMONDS)).toBe(before + 600);
});

test('what is paid for and on its way is not sold beyond its limit; an order without money stands in no way', async () => {
  const me = await city.newPlayer();
  await me.gm('level', 60);
  const sold = [];
  for (const [payType, productId] of [
    [Diamond, 1],
    [investType, 311],
    [MonthlyCard, 151],
  ] as const) {
    // This order is never paid. If it used up the limit, the last two counts would be 1 and 0
    // instead of 2 and 1.
    await order(payType, productId);
    const pay = async () => call('pay', { ...sessionOf(me), gameOrderId: await order(payType, productId), slowly: 1 });
    const answers = [];
    // An order beyond the limit rejects before pay is called; it becomes undefined here and is not
    // counted as sold.
    for (let i = 0; i < 3; i++) answers.push(await pay().catch(() => undefined));
    sold.push(answers.filter(Boolean).length);
  }
  expect(sold).toEqual([3, 2, 1]);
  expect(tips.at(-1)).toBe('这份付过款了，东西在路上，马上就到');
});

test('goods that ended before the money came turn into diamonds of their worth', async () => {
  const me = await city.newPlayer();
  let isOver = false;
  const lamp = { ...ProductRefMgr.it.getProductRefById(2)!, payType: specialCode };
  const shelf = vi.spyOn(ProductRefMgr.it, 'getProductRefById').mockReturnValue(lamp);
  // deliver hands out nothing, so the 3000 diamonds below can only be the replacement. isOver
  // turns true after the order is placed, when the goods can no longer be had.
  onPaid(specialCode, { check: () => void (isOver && refuse(ResultCode.soldOut)), deliver: () => {} });
  const gameOrderId = await order(specialCode, 2);
  isOver = true;
  const before = me.count(DIAMONDS);
  await call('pay', { ...sessionOf(me), gameOrderId });
  expect(me.count(DIAMONDS)).toBe(before + 3000);
  shelf.mockRestore();
});

test('an ad counts when it ran to its end', async () => {
  const me = await city.newPlayer();
  const mine = sessionOf(me);
  const watch = async (seconds: number) => {
    await call('adBegin', mine);
    city.clock.now += seconds * 1000;
    return !(await call('adEnd', mine)).fault;
  };
  // Three seconds are too few and eight are enough; the last end has no new beginning before it
  // and fails.
  expect([await watch(3), await watch(8), !(await call('adEnd', mine)).fault]).toEqual([false, true, false]);
  await NetClient.it.send(CmdCode.AdWatch);
  NetClient.it.send(CmdCode.AdWatch);
  // The second AdWatch is not awaited. Waiting for this later call gives its refusal time to
  // arrive as the one tip.
  await NetClient.it.send(CmdCode.HeartBeat);
  expect(tips).toHaveLength(1);
});
