/*
 * Tests invitations between two clients and the daily count of shares. The requests sent without
 * await are those that should be refused, and the awaited ShareInfo after each gives the refusal
 * time to arrive.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const ONE_FRIEND = 11;
const TICKETS = 200118;

const city = useTestServer();

test('a new friend who follows an invitation fills a place, once', async () => {
  const me = await city.newPlayer();
  const line = new NetClient();
  const friend = await city.newPlayer({}, line);
  await line.send(CmdCode.ShareAccept, { inviterId: me.id });
  // The friend already has an inviter, so this is refused silently, which shows up below as an
  // empty tip.
  line.send(CmdCode.ShareAccept, { inviterId: me.id });
  await line.send(CmdCode.ShareInfo);

  const { invitees, tasks } = await NetClient.it.send(CmdCode.ShareInfo);
  expect(invitees.map(({ playerId }) => playerId)).toEqual([friend.id]);
  expect(tasks.find(({ refId }) => refId === ONE_FRIEND)!.state).toBe(net.TaskState.Achieved);
  await NetClient.it.send(CmdCode.ShareTaskReward, { refId: ONE_FRIEND });
  NetClient.it.send(CmdCode.ShareTaskReward, { refId: ONE_FRIEND });
  await NetClient.it.send(CmdCode.ShareInfo);
  expect([me.count(TICKETS), tips]).toEqual([2, ['', '已领取奖励']]);
});

test('shares count for their day', async () => {
  await city.newPlayer();
  const { tasks } = await NetClient.it.send(CmdCode.ShareDone);
  // One share completes the first task but not the second.
  expect(tasks.slice(0, 2).map(({ state }) => state)).toEqual([net.TaskState.Achieved, net.TaskState.Accepted]);
  city.clock.now += 24 * 3600_000;
  // A day later the count starts again from zero.
  expect((await NetClient.it.send(CmdCode.ShareInfo)).tasks[0]!.count).toBe(0);
});
