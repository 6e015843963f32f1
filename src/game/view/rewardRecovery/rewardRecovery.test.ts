/*
 * Checks on a test server how many days count as missed. The clock is moved by whole days, once
 * with the player connected and otherwise with him gone. For the latter the info reply is fed to
 * the proxy by hand, and the reward is then fetched through it.
 */
import { CmdCode } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RewardRecoveryProxy } from './RewardRecoveryProxy';

const DAY = 24 * 3600_000;
const TASKS = 2;
const DIAMONDS = 100002;

const city = useTestServer();

beforeAll(() => AppFacade.it.registerProxy(RewardRecoveryProxy));

test('who was here all the time and goes on with another phone has missed nothing', async () => {
  const me = await city.newPlayer();
  me.saved.level = 120;
  // The first connection stays open over these ten days, so they are no absence, although another
  // client logs in afterwards.
  city.clock.now += 10 * DAY;
  const second = new NetClient();
  await second.connect(city.url);
  await second.send(CmdCode.PlayerLogin, { clientVO: me.clientVO });
  const { infos } = await second.send(CmdCode.RewardRecoveryInfo);
  const { email } = await second.send(CmdCode.EmailList);
  second.close();
  expect(infos.filter(({ days }) => days)).toEqual([]);
  expect(email.map(({ title }) => title)).not.toContain('二号桌换过人');
});

// The day of the return is not missed: two days later leaves one. Ten days would leave nine, but
// only three are expected.
test.each([
  ['the next day', 1, 0],
  ['after a day away', 2, 1],
  ['after ten days', 10, 3],
])('who comes back %s', async (_, later, days) => {
  const me = await city.newPlayer();
  me.saved.level = 120;
  me.client.close();
  // The server has to notice the closed socket before the clock moves, or the days would pass with
  // the player still present.
  await vi.waitUntil(() => !me.saved.session?.socket);
  city.clock.now += later * DAY;
  await me.client.connect(city.url);
  await me.client.send(CmdCode.PlayerLogin, { clientVO: me.clientVO });
  const { re } = RewardRecoveryProxy;
  re.getInitReqFns().fn(await NetClient.it.send(CmdCode.RewardRecoveryInfo));
  expect([re.getDays(TASKS), re.canRecover]).toEqual([days, days > 0]);
  if (!days) return;
  const { reward } = await re.sendRewardRecoveryTake(TASKS);
  expect(reward[0]).toMatchObject({ itemRefId: DIAMONDS, count: 100 * days });
  await expect(re.sendRewardRecoveryTake(TASKS)).rejects.toBeDefined();
  const second = new NetClient();
  await second.connect(city.url);
  await second.send(CmdCode.PlayerLogin, { clientVO: me.clientVO });
  const { infos } = await second.send(CmdCode.RewardRecoveryInfo);
  second.close();
  // A new login must still know of the take: the second entry, TASKS, is at 0, and its neighbours
  // keep their days.
  expect(infos.map(({ days }) => days)).toEqual([days, 0, days]);
});
