import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { LuckyCatProxy } from '@/game/view/luckyCat/LuckyCatProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { tips, useTestServer } from '../testing';

const { clock, newPlayer } = useTestServer();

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
  clock.now += 24 * 3600_000;
  await cat.dealOClock();
  expect(cat.hasBell(1)).toBe(true);
});
