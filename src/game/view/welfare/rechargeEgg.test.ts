/*
 * Plays the egg machine through its proxies against a test server: the odds, the free draw, paid
 * draws, an emptied machine, and the mail that follows a run. visitor puts a new player on the
 * first morning of the next run and fills both proxies. The tests then pay, draw and move the
 * shared city clock, and read the outcome from the proxy or from the saved mails.
 */
import { CmdCode, net } from '@gen/net';
import { nextRun, plansOf } from '@server/activities';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { expectOdds } from '@/game/view/draw/testing';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DyRechargeEggProxy } from './DyRechargeEggProxy';
import { eggPool } from './eggRules';

const DAY = TimerUtils.oneDayMilliseconds;
const DIAMONDS = 100002;
const plan = plansOf(net.CmdEnumActivityType.rechargeEgg)[0]!;
const { eggBallRef: balls } = plan.tables;

const city = useTestServer();
const { gm } = city;

/** How many balls each letter of the hen has brought. */
async function ballsByMail(me: Awaited<ReturnType<typeof visitor>>) {
  // A request goes out first, so that the server has met the new time before the saved mails are
  // read.
  await NetClient.it.send(CmdCode.RedPointList);
  const { emails } = me.saved as unknown as { emails: { title: string; attachment: string }[] };
  // The items of an attachment are parted by commas, so the parts are counted as balls. An empty
  // attachment would count as one.
  return emails.filter(({ title }) => title === '母鸡下班了').map(({ attachment }) => attachment.split(',').length);
}

/** Somebody for whom the machine is open, on the first morning of its next run. */
async function visitor() {
  // A third of a day puts the clock eight hours into the run. The client's time has to follow, as
  // it is kept apart from the city's clock.
  city.clock.now = nextRun(plan, city.clock.now).startTime + DAY / 3;
  TimerUtils.serverTime = city.clock.now;
  const me = await city.newPlayer({ [DIAMONDS]: 1000 });
  await gm('reach', eOpenRefId.rechargeEgg);
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  await DyRechargeEggProxy.re.sendRechargeEggInfo();
  return me;
}

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, DynamicActivityProxy, DyRechargeEggProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

test('of a hundred thousand draws each ball has the share that the player reads', () => {
  expectOdds(eggPool(balls));
});

test('a draw a day is free, payments earn more, and each ball is taken once', async () => {
  const me = await visitor();
  const { re } = DyRechargeEggProxy;
  expect([re.info!.lotteryCount, re.info!.curBallIds.length]).toEqual([1, balls.length]);
  const ball = await re.sendRechargeEggLottery();
  // The one draw is used and its ball still lies in the nest, so neither another draw nor a change
  // goes through.
  await expect(re.sendRechargeEggLottery()).rejects.toBeDefined();
  await expect(re.sendRechargeEggChange()).rejects.toBeDefined();
  // Whoever looks again finds the ball where it lay.
  const before = structuredClone({ ...re.info! });
  await re.sendRechargeEggInfo();
  expect(re.info).toMatchObject({ curBallId: ball, state: 1, curBallIds: before.curBallIds, lotteryCount: 0 });
  await re.sendRechargeEggTake();
  await expect(re.sendRechargeEggTake()).rejects.toBeDefined();
  await expect(re.sendRechargeEggLottery()).rejects.toBeDefined();
  await vi.waitFor(() => expect(re.info!.lotteryLog[0]).toMatchObject({ ballId: ball, playerName: me.saved.nickname }));

  // Thirty yuan are five draws.
  await gm('pay', 2);
  await vi.waitFor(() => expect(re.info!.lotteryCount).toBe(5));
  const diamonds = me.count(DIAMONDS);
  await re.sendRechargeEggChange();
  // This change costs 50 diamonds, as there are still balls in the machine, and it makes the
  // machine full again.
  expect([re.info!.curBallIds.length, re.info!.changeCount, diamonds - me.count(DIAMONDS)]).toEqual([
    balls.length,
    2,
    50,
  ]);
});

test('an empty machine is changed for nothing; what was paid for and not drawn comes by mail at the end', async () => {
  const me = await visitor();
  const { re } = DyRechargeEggProxy;
  await gm('pay', 4);
  // One free draw and 21 from this payment make 22; the next payment adds 5, which makes 27.
  await vi.waitFor(() => expect(re.info!.lotteryCount).toBe(22));
  await gm('pay', 2);
  await vi.waitFor(() => expect(re.info!.lotteryCount).toBe(27));
  const drawn = new Set<number>();
  // Each ball has to be taken before the next draw. The set drops duplicates, so its size shows
  // that no ball came twice.
  while (re.info!.curBallIds.length) {
    drawn.add(await re.sendRechargeEggLottery());
    await re.sendRechargeEggTake();
  }
  expect(drawn.size).toBe(balls.length);
  // There are draws left, but no ball to draw.
  await expect(re.sendRechargeEggLottery()).rejects.toBeDefined();
  const diamonds = me.count(DIAMONDS);
  await re.sendRechargeEggChange();
  expect([me.count(DIAMONDS), re.info!.changeCount]).toEqual([diamonds, 3]);
  // Of the 27 draws, 23 emptied the machine and this is one more, left in the nest. Three remain,
  // so the letter holds 1 + 3 = 4 balls.
  await re.sendRechargeEggLottery();

  city.clock.now += plan.runs * DAY;
  await expect(NetClient.it.send(CmdCode.RechargeEggTake)).rejects.toBeDefined();
  // One in the nest, three that he had not drawn.
  expect(await ballsByMail(me)).toEqual([4]);
});

test('whoever comes back weeks later finds what he has paid for, once', async () => {
  const me = await visitor();
  await gm('pay', 2);
  city.clock.now += 30 * DAY;
  // The free draw is not made good: 1 free and 5 paid ones were open, and the letter holds 5.
  // Asking again a day later must not bring a second letter.
  expect(await ballsByMail(me)).toEqual([5]);
  city.clock.now += DAY;
  expect(await ballsByMail(me)).toEqual([5]);
});
