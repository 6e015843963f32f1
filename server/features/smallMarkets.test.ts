/*
 * Tests three small activities that sell or give things by the day: pots, a fish and a camel.
 * `visit` makes a player of level 106, starts the activity by its key and looks up the id of its
 * latest run. Helpers turn a refused request into `null`, so that successes and refusals can be
 * compared in one list.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { lastRun, PLANS } from '../activities';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const MONEY_BAG = 200012;
const DAY = 24 * 3600_000;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;

async function visit(key: string) {
  const player = await city.newPlayer();
  await gm('level', 106);
  await gm('activity', key);
  // Emptied so that later purchases depend on what the test gives, and the 1200 diamonds of the
  // last test are exact.
  player.saved.hold(DIAMONDS, 0);
  const { activityId } = lastRun(PLANS.find(plan => plan.key === key)!, city.server.world.now);
  return { player, activityId };
}

test('a pot is full each morning, and keeps what was not fetched', async () => {
  const { activityId } = await visit('pots');
  const take = (potRefId: number) => client.send(CmdCode.CornucopiaTake, { activityId, potRefId }).catch(() => null);
  expect(await take(1)).toBeNull();
  await gm('pay', 511);
  // A failure of this second payment is ignored. The check below shows that the pot gives 120 all
  // the same.
  await gm('pay', 511).catch(() => null);
  // The calls run in the order written: the full pot, the same pot now empty, and a pot that does
  // not exist.
  expect([(await take(1))!.reward[0]!.count, await take(1), await take(9)]).toEqual([120, null, null]);
  await gm('days', 3);
  // Three mornings without a visit add up: 3 × 120 = 360.
  expect((await take(1))!.reward.reduce((sum, { count }) => sum + Number(count), 0)).toBe(360);
  expect(await take(2)).toBeNull();
  await gm('days', 8);
  const letters = await client.send(CmdCode.EmailList);
  // After eight more days the reward comes by letter, found by its title.
  expect(JSON.stringify(letters)).toContain('聚宝盆的奖励');
});

test('a fish gives one thing a day and sells a few', async () => {
  const { player, activityId } = await visit('koi');
  const buy = (refId: number, count = 1) =>
    client.send(CmdCode.PuckyBuy, { activityId, refId, count }).catch(() => null);
  expect(await buy(1)).not.toBeNull();
  // Refused in turn are a second gift on the same day, goods without the diamonds for them, a
  // negative count and an unknown row.
  expect([await buy(1), await buy(2), await buy(2, -1), await buy(7)]).toEqual([null, null, null, null]);
  await gm('item', DIAMONDS, 500);
  const before = player.count(MONEY_BAG);
  await buy(2, 2);
  await buy(2);
  // The answers of both purchases are ignored, and the ten bags gained are what counts.
  expect(player.count(MONEY_BAG) - before).toBe(10);
  await gm('days', 1);
  expect(await buy(1)).not.toBeNull();
  // The clock is moved past the end of the run, so even the daily gift is refused.
  city.clock.now += 3 * DAY;
  expect(await buy(1)).toBeNull();
  expect(tips.at(-1)).toContain('活动');
});

test('a camel carries two packs', async () => {
  const { player } = await visit('caravan');
  for (let i = 0; i < 2; i++) await gm('pay', 505);
  // Two packs bring 600 diamonds each, and a third payment is rejected.
  expect(player.count(DIAMONDS)).toBe(1200);
  await expect(gm('pay', 505)).rejects.toThrow();
});
