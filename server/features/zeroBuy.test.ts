/*
 * Tests purchases that are paid by a deposit: who may buy, when the deposit comes back and which
 * daily rewards are due. Calls without await should be refused, and the tips compared at the end
 * of each test give the reasons in order.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { countOf } from '../stats';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const DAY_MINUTES = 24 * 60;
const [COUNTER, LADDER] = [1, 2];

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const buy = (refId: number) => client.send(CmdCode.ZeroBuy, { refId });
const back = (refId: number) => client.send(CmdCode.ZeroBuyReturnReward, { refId });
const daily = (refId: number, day: number) => client.send(CmdCode.ZeroBuyDailyReward, { refId, day });

test('a deposit counts as nothing spent, and comes back at midnight of its day, once', async () => {
  const player = await city.newPlayer({ [DIAMONDS]: 1000 });
  buy(COUNTER);
  await gm('level', 90);
  const held = player.count(DIAMONDS);
  // A minute before midnight in the city.
  await gm('clock', (16 * 60 + DAY_MINUTES - 1 - (Math.floor(city.clock.now / 60_000) % DAY_MINUTES)) % DAY_MINUTES);
  await buy(COUNTER);
  buy(COUNTER);
  // Now it is 23:59 on the next day, one minute too early for the return.
  await gm('clock', DAY_MINUTES);
  await back(COUNTER).catch(() => {});
  expect(player.count(DIAMONDS)).toBe(held - 300);
  expect(countOf(player.saved, 'diamondsSpent')).toBe(0);
  await gm('clock', 1);
  await back(COUNTER);
  back(COUNTER);
  await client.send(CmdCode.ZeroBuyInfo);
  expect(player.count(DIAMONDS)).toBe(held);
  expect(tips).toEqual(['角色等级达到48级开启', '购买次数达到上限', '未达到领取条件', '已领取奖励']);
});

test('days that somebody missed still bring what they owed', async () => {
  await city.newPlayer({ [DIAMONDS]: 1000 });
  await gm('level', 90);
  await buy(LADDER);
  daily(LADDER, 2);
  await gm('days', 2);
  // Day 1 is the day of purchase, so two days later day 3 is due as well.
  for (const day of [1, 2, 3]) await daily(LADDER, day);
  daily(LADDER, 3);
  daily(LADDER, -1);
  const { info } = await client.send(CmdCode.ZeroBuyInfo);
  expect(info[0]!.dailyRewardDays).toEqual([1, 2, 3]);
  expect(tips).toEqual(['未达到领取条件', '已领取奖励', '未达到领取条件']);
});
