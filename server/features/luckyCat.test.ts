/*
 * Plays the lucky cat from the client's side: a LuckyCatProxy sends the requests to a test server,
 * and the tests compare what it then holds with what the server saved. They move the clock or
 * write into the saved player to reach days and bell counts that would take long to play.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { LuckyCatProxy } from '@/game/view/luckyCat/LuckyCatProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { tips, useTestServer } from '../testing';

const { gm, clock, newPlayer } = useTestServer();

test('every own shop has one bell a day', async () => {
  const cat = AppFacade.it.registerProxy(LuckyCatProxy);
  const { client } = await newPlayer();
  const pickUp = () => cat.sendLuckyCatBell(1).catch(() => null);
  expect(await pickUp()).toBeNull();
  await client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  expect((await pickUp())!.reward[0]!.count).toBeGreaterThan(0);
  expect([cat.hasBell(1), cat.hasBell(2)]).toEqual([false, true]);
  expect(await pickUp()).toBeNull();
  expect(tips.at(-1)).toBe('已领取奖励');
  // The bell comes back only with a new day, so the clock moves by 24 hours before the proxy is
  // told to catch up.
  clock.now += 24 * 3600_000;
  await cat.dealOClock();
  expect(cat.hasBell(1)).toBe(true);
});

test('forty bells bring the cat into the shops, or money does at once', async () => {
  const cat = AppFacade.it.registerProxy(LuckyCatProxy);
  const player = await newPlayer();
  await player.client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  await expect(cat.sendTouch()).rejects.toThrow();
  // One bell short of forty, so the next pick-up alone brings the cat.
  Object.assign(player.saved, { luckyCat: { bells: 39, isBought: false } });
  const { earning } = player.saved;
  const before = earning.perMinute;
  await cat.sendLuckyCatBell(1);
  expect([cat.level, cat.touchesLeft]).toEqual([1, 5]);
  expect(player.saved.earning.perMinute).toBeGreaterThan(before);
  await expect(gm('pay', '521')).rejects.toThrow();
  // A lucky touch and a plain one each bring one entry, so chance cannot break this.
  for (let i = 0; i < 5; i++) expect((await cat.sendTouch()).reward.length).toBe(1);
  await expect(cat.sendTouch()).rejects.toThrow();
  expect(tips.at(-1)).toContain('喵');

  await newPlayer();
  await gm('pay', '521');
  await cat.dealOClock();
  expect(cat.level).toBe(1);
});
