/*
 * Checks that a player whose city holds only residents still meets rivals in the races, and that
 * winners keep their banquet seats. Time is moved by gm commands or by the city's clock, and the
 * results are then read through the client. Scores are random enough that the tests check ranges
 * and not exact values.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lastRun, nextRun, PLANS } from '../activities';
import { settle } from '../residents';
import { reach } from '../stats';
import { useTestServer } from '../testing';

const city = useTestServer({ level: 114 });
const { gm } = city;
const DAY = TimerUtils.oneDayMilliseconds;
const planOf = (key: string) => PLANS.find(plan => plan.key === key)!;
const now = () => city.server.world.now;

async function rivalsIn(key: string) {
  const { activityId } = lastRun(planOf(key), now());
  const { people } = await NetClient.it.send(CmdCode.RaceInfo, { activityId });
  return people.map(({ score }) => score);
}

/** The first player of a city in which only neighbours live. */
async function settler() {
  const me = await city.newPlayer();
  settle(city.server.world, 20);
  // Reports a speed directly as a stat, inside a world change, so no business has to be built up
  // to earn it.
  const earn = (speed: number) => city.server.world.change(me.saved, () => reach(me.saved, 'makeMoneySpeed', speed));
  return { ...me, earn };
}

test('whoever is alone in a city finds rivals: the first day, after a week online, and back from nine days elsewhere', async () => {
  const { client, clientVO, earn } = await settler();
  await gm('activity', 'race-money');
  expect(await rivalsIn('race-money')).toEqual([]);
  earn(1000);
  await gm('clock', 2 * 24 * 60);
  const [first] = await rivalsIn('race-money');
  // With a speed of 1000, the first rival must score between a tenth of it and five times it.
  expect(first).toBeGreaterThan(100);
  expect(first).toBeLessThan(5000);

  await gm('level', 150);
  earn(1e9);
  for (const key of ['race-workers', 'race-money']) {
    await gm('days', 9);
    await gm('activity', key);
    await gm('days', 3);
    const [best] = await rivalsIn(key);
    expect(best).toBeGreaterThan(key === 'race-money' ? 1e6 : 10);
    expect(best).toBeLessThan(key === 'race-money' ? 1e9 : 300);
  }

  client.close();
  // Lands three days into the first run found from nine days ahead: if that run starts in 12 days,
  // the clock jumps 15. The client is closed beforehand, so the time passes with the player away.
  city.clock.now += nextRun(planOf('race-workers'), now() + 9 * DAY).startTime + 3 * DAY - now();
  await client.connect(city.url);
  await client.send(CmdCode.PlayerLogin, { clientVO });
  const [best] = await rivalsIn('race-workers');
  expect(best).toBeGreaterThan(10);
  expect(best).toBeLessThan(300);
});

test('the last winner has his seat at the banquet, also when nobody was there, or the next run was left out', async () => {
  await settler();
  await gm('level', 150);
  const plan = planOf('race-workers');
  const wins = async () => (await NetClient.it.send(CmdCode.BanquetInfo)).info.map(({ index }) => index);
  await gm('activity', plan.key);
  await gm('days', 4);
  const seated = await wins();
  expect(seated.length).toBeGreaterThan(0);
  for (let i = 0; i < 8; i++) {
    await gm('activity', plan.key);
    // Further seats may appear, but those seen first must still be there after each of the eight
    // restarts.
    expect(await wins()).toEqual(expect.arrayContaining(seated));
  }
});
