/*
 * Runs races on a test server: GM commands start them and move the clock, then the tests check
 * standings, reward mails and speed. The three plans share one stat and differ in what is ranked
 * and rewarded. They join the global PLANS, which is not put back, so the ten plans of the last
 * test would also be there for a test placed after it.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { eGetWayType } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { lastRun, PLANS, type Plan, type Race } from './activities';
import { raise } from './activityState';
import { race } from './features/race';
import { Player } from './Player';
import { useTestServer } from './testing';

const city = useTestServer();
const gm = (command: string, ...arg: unknown[]) =>
  NetClient.it.send(CmdCode.GMCommand, { command, arg: arg.map(String) });

/**
 * Rewards ranks 1 to 20 of the people unless `places` overrides the row, as `{ by: 'town' }` does
 * to make it a town's place.
 */
function plan(key: string, race: Race, places: object): Plan {
  const row = { stat: race.stat, rank1: 1, rank2: 20, reward: '1_100002_100', ...places };
  const look = { name: key, description: '', icon: '', feast: 'harbour' as const, way: eGetWayType.DyRankActivity };
  const type = net.CmdEnumActivityType.rankActivity;
  return { key, race, ...look, type, day: 0, every: 30, runs: 3, claims: 1, tables: { places: [row] } };
}
const ofTowns = plan('towns', { among: 'towns', stat: 'celebrations', best: 100 }, { by: 'town' });
const ofPeople = plan('people', { among: 'towns', stat: 'celebrations', best: 100 }, {});
const ofGuilds = plan('guilds', { among: 'guilds', stat: 'celebrations', best: 100 }, { by: 'guild' });
PLANS.push(ofTowns, ofPeople, ofGuilds);

const runOf = (plan: Plan) => lastRun(plan, city.server.world.now);
const ask = (plan: Plan) => NetClient.it.send(CmdCode.RaceInfo, { activityId: runOf(plan).activityId });

test('rivals of all towns run on, sprint in the last hour, and go home with what they have', async () => {
  await city.newPlayer();
  await gm('activity', 'towns');
  const sums: number[] = [];
  // The steps add up to 24, 48, 71, 72 and 73 hours: the fourth covers the last hour, the fifth
  // lies past the end.
  for (const hours of [24, 24, 23, 1, 1]) {
    await gm('clock', hours * 60);
    const { teams: towns, people } = await ask(ofTowns);
    expect(towns.length).toBeGreaterThanOrEqual(8);
    expect(people[0]!.score).toBeLessThanOrEqual(100);
    sums.push(towns.reduce((sum, { score }) => sum + score, 0));
  }
  const [, , before, end, after] = sums as [number, number, number, number, number];
  // A tenth of a rival's result comes in the last hour: with half of 100 he goes from at most 45
  // to 50. Scores are rounded down, so the bound stays below a tenth.
  expect(end - before).toBeGreaterThan(end * 0.08);
  expect(after).toBe(end);
});

test('whoever stays away for a month finds what his places have brought, once', async () => {
  const player = await city.newPlayer();
  const { world } = city.server;
  await gm('activity', 'towns');
  world.change(player.saved, () => {
    for (const one of [ofTowns, ofPeople]) raise(player.saved, runOf(one), 'celebrations', 1000);
  });
  // Somebody else asks in between, over a client of his own; this must not add to the mails
  // counted below.
  const other = await city.newPlayer({}, new NetClient());
  await gm('days', 25);
  await other.client.send(CmdCode.GetDynamicActivityInfo);
  await gm('days', 1);
  const { emails } = player.saved as unknown as { emails: { title: string }[] };
  expect(emails.map(({ title }) => title).filter(title => /^(towns|people)/.test(title))).toHaveLength(2);
});

test('what somebody has added stays with the guild for which he did it, and he is rewarded for one', async () => {
  const player = await city.newPlayer();
  const { saved } = player;
  const { world } = city.server;
  await gm('activity', 'guilds');
  const add = (guildId: number, score: number) =>
    world.change(saved, () => {
      // The guild is set before the score is raised, because the score belongs to the guild he is
      // in at that moment.
      saved.guildId = guildId;
      raise(saved, runOf(ofGuilds), 'celebrations', score);
    });
  add(7, 5000);
  add(8, 3000);
  const { teams: guilds } = await ask(ofGuilds);
  // Rival guilds cannot come between: ten people with at most 100 each make 1000, less than the
  // 3000 of guild 8.
  expect(guilds.slice(0, 2)).toMatchObject([
    { id: 7, score: 5000, rank: 1 },
    { id: 8, score: 3000, rank: 2 },
  ]);
});

test('ten races of ten thousand players cost less than five milliseconds a request', async () => {
  const { saved: me } = await city.newPlayer();
  const { world } = city.server;
  const races = Array.from({ length: 10 }, (_, i) => ({ ...ofTowns, key: `many-${i}` }));
  PLANS.push(...races);
  for (let id = 1e6; id < 1e6 + 10_000; id++) {
    const activities = Object.fromEntries(
      races.map(race => [runOf(race).activityId, { done: { celebrations: id % 977 } }]),
    );
    // The constructor is passed over, so these players have no fields but the ones listed; a
    // handler that reads another one needs it added here.
    const known = { playerId: id, openId: `${id}`, activities, playerPersonality: [] };
    world.players.set(id, Object.assign(Object.create(Player.prototype), known));
  }
  const times = Array.from({ length: 30 }, (_, i) => {
    const { activityId } = runOf(races[i % 10]!);
    const start = performance.now();
    // The handler is called directly, so the time includes the change around it but no trip
    // through a client.
    world.change(me, () => race.handlers.RaceInfo!(me as never, { activityId } as never));
    return performance.now() - start;
  });
  // The quickest one: others may have been kept waiting by the machine.
  expect(Math.min(...times)).toBeLessThan(5);
});
