/*
 * Plays the races from the client's side against a test server, with gm commands to start an
 * activity, raise a level or let days pass. It follows a race from the first score to the claimed
 * reward, then the letter for a player who didn't claim, then the announcement of the next race.
 * Calls that are meant to be refused aren't awaited; they leave their message in tips, which is
 * compared in order.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lastRun, PLANS } from '../activities';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const DAY = TimerUtils.oneDayMilliseconds;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const shown = async () => (await client.send(CmdCode.GetDynamicActivityInfo)).dynamicActivityInfo;
const list = () => client.send(CmdCode.RankInfo, { type: net.CmdRankType.activityMakeMoney });

test('on any day something runs', () => {
  const days = Array.from({ length: 60 }, (_, day) => city.clock.now + day * DAY);
  // A day is quiet when no plan's latest run ends after it. Sixty days in a row are tried,
  // starting from the clock of the test server.
  const quiet = days.filter(now => !PLANS.some(plan => now < lastRun(plan, now).endTime));
  expect(quiet).toEqual([]);
});

test('a race counts what is done while it runs, and pays once when it is over', async () => {
  const player = await city.newPlayer({ [DIAMONDS]: 500 });
  await gm('level', 30);
  await gm('activity', 'race-money');
  const race = (await shown()).find(({ activityId }) => activityId.startsWith('race-money'))!;
  const { activityId } = race;
  expect((await list()).myRank).toMatchObject({ myRank: -1, myScore: 0 });
  await gm('item', 100001, 1e9);
  await client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  const { myScore } = (await list()).myRank!;
  expect(myScore).toBeGreaterThan(0);

  // These two use up what may be bought, so the single one after it gives the first of the
  // expected tips, and claiming during the race gives the second.
  await client.send(CmdCode.DyRankActivityBuy, { activityId, refId: 2, count: 2 });
  client.send(CmdCode.DyRankActivityBuy, { activityId, refId: 2, count: 1 });
  client.send(CmdCode.DyRankActivityTakeReward, { activityId });
  // The race no longer counts by now: another building is unlocked below, and the score must still
  // equal the one noted earlier.
  await gm('days', 4);
  await gm('item', 100001, 1e9);
  await client.send(CmdCode.UnlockIndustry, { buildingRefId: 2 });
  expect((await list()).myRank).toMatchObject({ myRank: 1, myScore });

  // Taken right before the claim, so that the difference of 800 is the reward for first place
  // alone.
  const before = player.count(DIAMONDS);
  await client.send(CmdCode.DyRankActivityTakeReward, { activityId });
  expect(player.count(DIAMONDS)).toBe(before + 800);
  client.send(CmdCode.DyRankActivityTakeReward, { activityId });
  // One day more and the activity is gone from the list, so the same claim is now answered as over
  // instead of already taken.
  await gm('days', 1);
  client.send(CmdCode.DyRankActivityTakeReward, { activityId });
  expect((await shown()).map(one => one.activityId)).not.toContain(activityId);
  expect(tips).toEqual(['购买次数达到上限', '未到领取时间', '已领取奖励', '活动已结束']);
});

test('whoever comes too late finds the reward for his place in the mailbox, once', async () => {
  const player = await city.newPlayer({ 100001: 1e9 });
  await gm('activity', 'race-money');
  await client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  // The clock moves twice, and the letters are compared as a whole list, so a second letter with
  // this title would fail the test.
  await gm('days', 5);
  await gm('days', 1);
  await shown();
  const { emails } = player.saved as unknown as { emails: { title: string; attachment: string }[] };
  const letters = emails.filter(({ title }) => title === '赚速冲榜的奖励');
  expect(letters.map(({ attachment }) => attachment)).toEqual([expect.stringContaining('100002_')]);
});

test('the next race is announced, and only one in which the player may take part', async () => {
  await city.newPlayer();
  await gm('activity', 'guilds-build');
  const next = async () => (await client.send(CmdCode.DyRankActivityNext)).infos[0]!;
  const ofCity = await next();
  expect(ofCity.activityType).toBe(net.CmdEnumActivityType.rankActivity);
  // A higher level opens a race that was passed over before: the same request now puts another
  // type first.
  await gm('level', 130);
  const ofTowns = await next();
  expect(ofTowns).toMatchObject({ activityType: net.CmdEnumActivityType.kfRankActivity });
  expect(ofTowns.startTime).toBe(city.server.world.now + 3 * DAY);
});
