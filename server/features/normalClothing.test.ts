/*
 * Plays a clothing activity through its commands and moves the days on to see what ends when. Each
 * test starts an activity by gm and looks up its id; the tips are compared at the end, in the
 * order of the refusals.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const COUPONS = 207014;
const DIAMONDS = 100002;
const DAILY_GIFT = 1;
const LOGIN_TASK = 1;
const HAIR = 1;

const city = useTestServer({ level: 22 });
const { gm } = city;
const client = NetClient.it;
const activityId = async () => {
  const { dynamicActivityInfo } = await client.send(CmdCode.GetDynamicActivityInfo);
  const { ClothingActivity } = net.CmdEnumActivityType;
  return dynamicActivityInfo.find(({ activityType }) => activityType === ClothingActivity)?.activityId ?? '';
};

test('coupons are earned, spent, and count until the activity ends', async () => {
  const player = await city.newPlayer({ [COUPONS]: 400 });
  await gm('activity', 'spring');
  const id = await activityId();
  const use = (count: number) => client.send(CmdCode.ClothingActivityUse, { activityId: id, refId: COUPONS, count });
  const stage = (refId: number) => client.send(CmdCode.NormalClothingTakeStageReward, { activityId: id, refId });
  const exchange = (refId: number) => client.send(CmdCode.NormalClothingExchange, { activityId: id, refId, count: 1 });

  // Too early, as no coupon has been spent yet.
  stage(1);
  await use(10);
  const { reward } = await exchange(HAIR);
  expect(player.count(reward[0]!.itemRefId)).toBe(1);
  exchange(HAIR);
  await stage(1);
  expect(player.count(COUPONS)).toBe(200);

  // Six days later coupons can no longer be used, but the exchange and the rank reward still work.
  // One more day closes the exchange too, and the activity is no longer the one listed.
  await gm('days', 6);
  use(1);
  await exchange(HAIR + 1);
  const diamonds = player.count(DIAMONDS);
  await client.send(CmdCode.NormalClothingTakeRankReward, { activityId: id });
  expect(player.count(DIAMONDS)).toBe(diamonds + 1000);
  await gm('days', 1);
  exchange(HAIR + 2);
  expect(await activityId()).not.toBe(id);
  expect(tips).toEqual(['未达到领取条件', '购买次数达到上限', '活动已结束', '活动已结束']);
});

test('a gift of the day comes back with the day, a task is claimed once', async () => {
  const player = await city.newPlayer();
  await gm('activity', 'lantern');
  const id = await activityId();
  const gift = (count: number) =>
    client.send(CmdCode.NormalClothingDirectBuy, { activityId: id, refId: DAILY_GIFT, count });
  const task = () => client.send(CmdCode.NormalClothingTakeTaskReward, { activityId: id, refId: LOGIN_TASK });
  gift(3);
  await gift(1);
  gift(1);
  task();
  // The task is refused before these three days and granted after them; each day gets a request of
  // its own.
  for (let day = 0; day < 3; day++) {
    await gm('days', 1);
    await client.send(CmdCode.TaskInfoList, { type: [] });
  }
  await gift(1);
  // Two gifts of 30 make 60, and the refused ones gave nothing; the task then adds 100.
  expect(player.count(COUPONS)).toBe(60);
  await task();
  task();
  // The id is not needed here: waiting for it lets the tip of the refused claim arrive.
  await activityId();
  expect(player.count(COUPONS)).toBe(160);
  expect(tips).toEqual(['购买次数达到上限', '购买次数达到上限', '未达到领取条件', '已领取奖励']);
});
