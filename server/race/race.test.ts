/*
 * Runs races against a test server and checks how rivals score, how guilds and towns are added up,
 * and what players are paid. Four small plans with one table of places each are put among the real
 * ones, so that requests and the settling at dawn find them as they find any race. Tests move the
 * clock through `gm`, write scores straight into the saved state inside `world.change`, and then
 * read the outcome from replies, mails or the messages in `tips`. Plans and players are shared
 * state, so the tests that add many of them take them out again.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { eGetWayType } from '@/data/constants';
import { RankActivityTitleRefMgr } from '@/data/ref/RankActivityTitleRefMgr';
import { NetClient } from '@/qj/net/NetClient';
import { lastRun, PLANS, type Plan, type Race } from '../activities';
import { raise } from '../activities/state';
import { every } from '../activities/turns';
import { race } from '../features/race';
import { Player } from '../Player';
import { residentsOf, settle } from '../residents';
import { reach, tally } from '../stats';
import { tips, useTestServer } from '../testing';
import { goodScore } from './runs';

const city = useTestServer({ level: 114 });
const { gm } = city;

/**
 * Builds the least that a race needs: one row for ranks 1 to 20, to which `places` adds whom it is
 * for, by `by`. The name of the table is free, since the final result picks its rows out of
 * whatever tables there are.
 */
function plan(key: string, race: Race, places: object): Plan {
  const row = { stat: race.stat, rank1: 1, rank2: 20, reward: '1_100002_100', ...places };
  const look = { name: key, description: '', icon: '', feast: 'harbour' as const, way: eGetWayType.DyRankActivity };
  const type = net.CmdEnumActivityType.rankActivity;
  // The four plans have the same type and begin on the same days, so their runs are told apart in
  // the records by `key` alone.
  return { key, race, ...look, type, begins: every(30), runs: 3, claims: 1, tables: { places: [row] } };
}
const ofTowns = plan('towns', { among: 'towns', stat: 'celebrations', best: 25 }, { by: 'town' });
const ofPeople = plan('people', { among: 'towns', stat: 'celebrations', best: 25 }, {});
const ofGuilds = plan('guilds', { among: 'guilds', stat: 'celebrations', best: 25 }, { by: 'guild' });
const ofCity = plan('city', { among: 'city', stat: 'celebrations', best: 25 }, {});
PLANS.push(ofTowns, ofPeople, ofGuilds, ofCity);

/**
 * The run is looked up by the clock of the moment. With a beginning every 30 days, it stays the
 * same run for the days that a test lets pass after it.
 */
const runOf = (plan: Plan) => lastRun(plan, city.server.world.now);
const ask = (plan: Plan) => NetClient.it.send(CmdCode.RaceInfo, { activityId: runOf(plan).activityId });

test('rivals of all towns run on, sprint in the last hour, and go home with what they have', async () => {
  await city.newPlayer();
  await gm('activity', 'towns');
  const sums: number[] = [];
  // The steps add up to 24, 48, 71, 72 and 73 hours: the last three are an hour before the end of
  // the three days, the end, and an hour after it.
  for (const hours of [24, 24, 23, 1, 1]) {
    await gm('clock', hours * 60);
    const { teams: towns, people } = await ask(ofTowns);
    expect(towns.length).toBeGreaterThanOrEqual(8);
    // Twice what the plan's figures give: 3 days of 25 are 75.
    expect(people[0]!.score).toBeLessThan(150);
    sums.push(towns.reduce((sum, { score }) => sum + score, 0));
  }
  const [, , before, end, after] = sums as [number, number, number, number, number];
  // An hour before the end rivals have 0.9 of their result and nothing of the sprint; at the end
  // the whole tenth is added. The bound of 8% leaves room for scores being rounded down.
  expect(end - before).toBeGreaterThan(end * 0.08);
  // Rivals are reckoned at the end of the race at the latest, so a later clock changes nothing.
  expect(after).toBe(end);
  // The towns end close together.
  const { teams } = await ask(ofTowns);
  // Luck weighs a town between 0.95 and 1.05, which puts the first at most about 1.105 times ahead
  // of the eighth; the rest is for rounding.
  expect(teams[0]!.score / teams[7]!.score).toBeLessThan(1.15);
});

test('whoever stays away for a month finds what his places have brought, once', async () => {
  const player = await city.newPlayer();
  const { world } = city.server;
  await gm('activity', 'towns');
  world.change(player.saved, () => {
    // 1000 is far beyond the rivals, who stay below 150, so he has a place of his own. It also
    // counts as his part for the town, without which the town's place brings him nothing.
    for (const one of [ofTowns, ofPeople]) raise(player.saved, runOf(one), 'celebrations', 1000);
  });
  const other = await city.newPlayer({}, new NetClient());
  await gm('days', 25);
  await city.restart();
  await other.client.send(CmdCode.GetDynamicActivityInfo);
  await gm('days', 1);
  const { emails } = player.saved as unknown as { emails: { title: string }[] };
  // The plans' names are their keys, so the pattern finds the mails of these two races. Exactly
  // two means one for each, though the server was restarted and several dawns have passed.
  expect(emails.map(({ title }) => title).filter(title => /^(towns|people)/.test(title))).toHaveLength(2);
});

test('what somebody has added stays with the guild for which he did it, and he is rewarded for one', async () => {
  const player = await city.newPlayer();
  const { saved } = player;
  const { world } = city.server;
  await gm('activity', 'guilds');
  const add = (guildId: number, score: number) =>
    world.change(saved, () => {
      // The guild has to be set first: the score is booked in the name of the guild he is in at
      // that moment. So 7 keeps its 5000 when he goes on to add 3000 for 8.
      saved.guildId = guildId;
      raise(saved, runOf(ofGuilds), 'celebrations', score);
    });
  add(7, 5000);
  add(8, 3000);
  const { teams: guilds } = await ask(ofGuilds);
  expect(guilds.slice(0, 2)).toMatchObject([
    { id: 7, score: 5000, rank: 1 },
    { id: 8, score: 3000, rank: 2 },
  ]);
});

test('a race between towns pays stages while it runs, places once afterwards, and seats its winner at the banquet', async () => {
  const player = await city.newPlayer();
  const ask = NetClient.it;
  await gm('level', 120);
  await gm('activity', 'towns-charm');
  const { activityId } = runOf(PLANS.find(({ key }) => key === 'towns-charm')!);
  // Requests that are to be refused are not awaited; what they were told is compared in order at
  // the end.
  ask.send(CmdCode.RaceTakeStage, { activityId, refId: 1 });
  await ask.send(CmdCode.RaceInfo, { activityId });
  city.server.world.change(player.saved, () => tally(player.saved, 'charmGiven', 5000));
  const { reward } = await ask.send(CmdCode.RaceTakeStage, { activityId, refId: 1 });
  expect(reward).not.toEqual([]);
  ask.send(CmdCode.RaceTakeStage, { activityId, refId: 1 });
  ask.send(CmdCode.RaceTakePlaces, { activityId });
  await gm('days', 3);
  const places = (await ask.send(CmdCode.RaceTakePlaces, { activityId })).reward;
  // As a person, and for his town.
  expect(places.filter(({ itemRefId }) => itemRefId === 100002)).toHaveLength(2);
  ask.send(CmdCode.RaceTakePlaces, { activityId });

  const { info, index } = await ask.send(CmdCode.BanquetInfo);
  expect([info[0], index]).toMatchObject([{ index: 1, playerName: player.saved.nickname }, 0]);
  const { news } = await ask.send(CmdCode.BanquetNews);
  expect(news[0]).toMatchObject({ playerName: player.saved.nickname, rankActivityRefId: 119 });
  await ask.send(CmdCode.BanquetTakeReward, { index: 1 });
  ask.send(CmdCode.BanquetTakeReward, { index: 1 });
  await ask.send(CmdCode.BanquetInfo);
  expect(tips).toEqual(['未达到领取条件', '已领取奖励', '未到领取时间', '已领取奖励', '已领取奖励']);
});

test('the banquet calls each race by its own name', () => {
  for (const { rankActivityRefId, raceName } of RankActivityTitleRefMgr.it.getRefs()) {
    // Each row needs a plan of its type, as a missing one gives undefined and fails. The plans
    // added above have no type in their `race` and cannot be taken for one.
    expect(PLANS.find(({ race }) => race?.type === rankActivityRefId)).toMatchObject({ name: raceName });
  }
});

test('a president gets his own and the members share, each for the guild in which he was at the end', async () => {
  const president = await city.newPlayer({ 100002: 5000 });
  await gm('level', 120);
  await gm('activity', 'guilds-build');
  const { activityId } = runOf(PLANS.find(({ key }) => key === 'guilds-build')!);
  await NetClient.it.send(CmdCode.GuildCreate, {
    name: '划船去',
    badgeRefId: 1,
    declaration: '一起划',
    autoApply: true,
  });
  const { world } = city.server;
  world.change(president.saved, () => tally(president.saved, 'guildBuilds', 200));
  const { myTeam, crew, isHelper } = await NetClient.it.send(CmdCode.RaceInfo, { activityId });
  expect([myTeam!.score, crew[0]!.id, isHelper]).toEqual([200, president.id, true]);
  await NetClient.it.send(CmdCode.RaceTakeStage, { activityId, refId: 2 });
  // The dawn after the end writes down guild, rank and presidency. Leaving must come after it: by
  // then the reward is read from that record, no longer from his membership.
  await gm('days', 3);
  await NetClient.it.send(CmdCode.GuildExit, {});
  const { reward } = await NetClient.it.send(CmdCode.RaceTakePlaces, { activityId });
  expect(reward.filter(({ itemRefId }) => itemRefId === 100002)).toHaveLength(2);
});

test('rivals run as good players of the city do, and nobody who has left all others far behind is their measure', async () => {
  const players: Awaited<ReturnType<typeof city.newPlayer>>[] = [];
  for (let i = 0; i < 4; i++) players.push(await city.newPlayer({}, new NetClient()));
  const { world } = city.server;
  world.change(undefined, () => {
    for (const [i, { id, saved }] of players.entries()) reach(saved.other(id)!, 'petPower', i ? 1000 : 1e9);
  });
  const growth = plan('growth', { among: 'city', stat: 'petPower', isShare: true }, {});
  let good = 0;
  // The first call of `goodScore` writes the run down, hence the change around it.
  world.change(players[0]!.saved, () => {
    good = goodScore(players[0]!.saved, runOf(growth));
  });
  expect(good).toBeGreaterThan(0);
  // Three days at 0.02 to 0.13 a day make 60 to 390 of a power of 1000. Measured by the one with
  // 1e9 it would be at least 60 million.
  expect(good).toBeLessThan(1000);
});

test('in a race of the city its guilds stand beside each other, too', async () => {
  const { saved } = await city.newPlayer();
  const { world } = city.server;
  settle(world, 10);
  await gm('activity', 'city');
  await gm('days', 2);
  world.change(saved, () => {
    // Even numbers go to guild 7, odd ones to 8. Rivals count for the guild they are in when the
    // standings are asked for, so setting it after two days is enough.
    for (const { playerId } of residentsOf(saved)) saved.other(playerId)!.guildId = 7 + (playerId % 2);
    saved.guildId = 7;
  });
  const { teams, myTeam } = await ask(ofCity);
  expect(teams.map(({ id }) => id).sort()).toEqual([7, 8]);
  expect(myTeam!.id).toBe(7);
  for (const { playerId } of residentsOf(saved)) world.players.delete(playerId);
});

test('ten races of ten thousand players cost a few milliseconds a request', async () => {
  const { saved: me } = await city.newPlayer();
  await gm('activity', 'towns');
  const { world } = city.server;
  const races = Array.from({ length: 10 }, (_, i) => ({ ...ofTowns, key: `many-${i}` }));
  PLANS.push(...races);
  for (let id = 1e6; id < 1e6 + 10_000; id++) {
    // Scores run from 0 to 976, so about ten players share each: ties are settled by number, and
    // those with 0 are passed over.
    const activities = Object.fromEntries(
      races.map(race => [runOf(race).activityId, { done: { celebrations: id % 977 } }]),
    );
    const known = {
      stats: {},
      lastOfflineTime: world.now,
      playerId: id,
      openId: `${id}`,
      activities,
      playerPersonality: [],
      nickname: '',
      level: 1,
      vipLevel: 0,
      identityRefId: 1,
      guildId: 0,
    };
    // The prototype makes a plain object pass as a `Player` without its constructor, so the fields
    // above are all it has of its own.
    world.players.set(id, Object.setPrototypeOf(known, Player.prototype));
  }
  const times = Array.from({ length: 30 }, (_, i) => {
    const { activityId } = runOf(races[i % 10]!);
    const start = performance.now();
    world.change(me, () => race.handlers.RaceInfo!(me as never, { activityId } as never));
    return performance.now() - start;
  });
  // Cuts off the last ten, which are these races as long as nothing was added after them. Cleaning
  // up comes before the check, so a slow run leaves nothing behind.
  PLANS.splice(-races.length);
  for (let id = 1e6; id < 1e6 + 10_000; id++) world.players.delete(id);
  // The quickest one, by a machine that is busy with other tests: alone it takes less than five.
  expect(Math.min(...times)).toBeLessThan(15);
});
