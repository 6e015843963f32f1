/*
 * Plays through a newcomer's first week on a test server: tasks, gifts, the reward for activity,
 * and the mail after the end.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { SCORE } from '@/game/view/sevenDayActivity/sevenDayRules';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const [LOGIN_FIRST, LEVEL_15, LOGIN_SECOND] = [1, 2, 6];

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;

test("everybody's first week begins when he comes, and opens a page of tasks a day", async () => {
  // Somebody else with his own connection comes first and three days pass, so the week of the
  // second player cannot simply be that of the server.
  const earlier = await city.newPlayer({}, new NetClient());
  await earlier.gm('days', 3);
  const player = await city.newPlayer({ [DIAMONDS]: 1000 });
  const week = async () => {
    const { dynamicActivityInfo } = await client.send(CmdCode.GetDynamicActivityInfo);
    return dynamicActivityInfo.find(({ activityType }) => activityType === net.CmdEnumActivityType.sevenDayActivity);
  };
  const { activityId, startTime } = (await week())!;
  expect(city.server.world.now - startTime).toBeLessThan(24 * 3600 * 1000);
  const task = (taskRefId: number) => client.send(CmdCode.SevenDayActivityTaskReward, { activityId, taskRefId });
  const buy = (refId: number) => client.send(CmdCode.SevenDayActivityPurchaseGift, { activityId, refId });

  await gm('level', 20);
  await gm('item', 100001, 1);
  for (const id of [LOGIN_FIRST, LEVEL_15]) await task(id);
  // This task belongs to the second day and is refused for now. Its tip stays in the list and is
  // compared further down, together with that of the next line.
  task(LOGIN_SECOND);
  buy(2);
  await buy(1);
  expect(player.count(SCORE)).toBe(60);
  await client.send(CmdCode.SevenDayActivityActiveReward, { activityId, refId: 1 });
  await gm('days', 1);
  await client.send(CmdCode.TaskInfoList, { type: [] });
  await task(LOGIN_SECOND);
  // The second login adds 20 to the 60 points from before. Both refusals, and no others, have left
  // a tip.
  expect([player.count(SCORE), tips]).toEqual([80, ['未达到领取条件', expect.any(String)]]);

  // Now the week is over: the activity is gone from the list and one mail brings what was not
  // fetched.
  await gm('days', 7);
  expect(await week()).toBeUndefined();
  const { email } = await client.send(CmdCode.EmailList);
  expect(email.filter(({ title }) => title === '小城第一周的奖励')).toHaveLength(1);
});
