/*
 * Checks through real requests that rewards for ads depend on ads watched, on tiers reached and on
 * the day. Refused requests are sent without waiting; the awaited request after them gives their
 * tips time to arrive.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const ATTEMPTS = 100014;
const RESEARCH_AD = 2;

const city = useTestServer({ level: 4 });
const ads = (count: number) => city.gm('ads', count);

test('only a watched ad gives something, and a tier is claimed once', async () => {
  const me = await city.newPlayer();
  NetClient.it.send(CmdCode.AdWatch);
  await ads(2);
  await NetClient.it.send(CmdCode.AdWatch);
  const { count } = await NetClient.it.send(CmdCode.AdWatch);
  // Two watches paid 40 together; the one sent before any ad was there added nothing.
  expect([count, me.count(DIAMONDS)]).toEqual([2, 40]);
  const { received } = await NetClient.it.send(CmdCode.AdGetReward, { count: 2 });
  // Tier 2 is taken already and 3 is beyond the two watched, so with the first watch there are
  // three tips.
  for (const tier of [2, 3]) NetClient.it.send(CmdCode.AdGetReward, { count: tier });
  await NetClient.it.send(CmdCode.AdInfo);
  expect([received, tips.length]).toEqual([[2], 3]);
});

test('an ad for an attempt can be watched once a day', async () => {
  const me = await city.newPlayer();
  await ads(3);
  const watch = () => NetClient.it.send(CmdCode.AdKindWatch, { refId: RESEARCH_AD });
  await watch();
  watch();
  await NetClient.it.send(CmdCode.AdKindInfo);
  expect([me.count(ATTEMPTS), tips]).toEqual([1, ['购买次数达到上限']]);
  // A full day later the daily record starts afresh, and the same ad pays again.
  city.clock.now += 24 * 3600_000;
  await watch();
  expect(me.count(ATTEMPTS)).toBe(2);
});
