/*
 * Plays the arena through the client against a town of residents: challenges and their reports,
 * sweeps, hourly income, and what happens while a player is away. The residents are settled once
 * before the tests, and each test brings its own new fighter. Time passes only when a test moves
 * the city's clock, so incomes and weeks can be checked exactly.
 */
import { CmdCode, net } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { settle } from '../residents';
import { tips, useTestServer } from '../testing';

const DAY = TimerUtils.oneDayMilliseconds;
const RESIDENTS = 60;
/**
 * What the rank of a newcomer brings in an hour.
 */
const LOWEST_INCOME = 9;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const info = async () => (await client.send(CmdCode.ArenaInfo)).vo;
/**
 * Asks for a fresh set of opponents each time; the tests take the first as the strongest and the
 * last as the weakest.
 */
const match = async () => (await client.send(CmdCode.ArenaMatch, { refId: 1, refresh: true })).items;

/**
 * Twenty contracts are the stake that the tests count down, one for each fight. The arena has to
 * be opened by command, since a new player has not reached it.
 */
async function newFighter() {
  const me = await city.newPlayer({ [Item.HOUSE_CONTRACT]: 20 });
  await gm('reach', `${eOpenRefId.arena}`);
  return me;
}

beforeAll(() => settle(city.server.world, RESIDENTS));

test('who wins takes the place of the other, is paid for it, and can see the battle again', async () => {
  const me = await newFighter();
  const { currRank } = await info();
  // The residents hold places 1 to 60, so a newcomer starts at 61.
  expect(currRank).toBe(RESIDENTS + 1);
  const opponents = await match();
  expect(opponents).toHaveLength(6);
  expect(opponents.every(({ currRank }) => currRank! < RESIDENTS + 1)).toBe(true);
  const rival = opponents.at(-1)!;

  const { result, rank, reward } = await client.send(CmdCode.ArenaChallenge, { playerId: rival.playerId });
  expect(result.isVictory).toBe(true);
  // The winner gets exactly the rival's place, both in the answer and when he asks again.
  expect([rank.newRank, (await info()).currRank]).toEqual([rival.currRank, rival.currRank]);
  expect(rank.reward[0]!.itemRefId).toBe(Item.DIAMONDS);
  expect([reward[0]!.count > 0, me.count(Item.HOUSE_CONTRACT)]).toEqual([true, 19]);

  const [report] = (await client.send(CmdCode.ArenaChallengeList)).items;
  expect(report).toMatchObject({
    isHost: true,
    isVictory: true,
    newRank: rival.currRank,
    vo: { playerId: rival.playerId },
  });
  expect((await client.send(CmdCode.BattleReport, { battleId: report!.battleId })).result).toEqual(result);
});

test('only those who were offered can be challenged, and only lower ones swept', async () => {
  const me = await newFighter();
  const [above] = await match();
  client.send(CmdCode.ArenaFastChallenge, { playerId: above!.playerId, count: 1 });
  client.send(CmdCode.ArenaChallenge, { playerId: me.id });
  await info();
  // Sweeping somebody higher and challenging oneself are both refused, and neither costs a
  // contract.
  expect([tips.length, me.count(Item.HOUSE_CONTRACT)]).toEqual([2, 20]);
  await client.send(CmdCode.ArenaChallenge, { playerId: above!.playerId });
  const below = (await match()).at(-1)!;
  const { reward } = await client.send(CmdCode.ArenaFastChallenge, { playerId: below.playerId, count: 5 });
  // One contract went for the challenge and five for the sweep: 20 - 1 - 5 = 14.
  expect([reward.length, me.count(Item.HOUSE_CONTRACT)]).toEqual([5, 14]);
});

test('income is paid to the hour for every rank that was held', async () => {
  const me = await newFighter();
  await info();
  city.clock.now += 90 * 60_000;
  // An hour and a half at 9 gives 13.5, shown as 13.
  expect((await info()).autoRewards[0]!.count).toBe(Math.floor(1.5 * LOWEST_INCOME));
  city.clock.now += 90 * 60_000;
  const { reward } = await client.send(CmdCode.ArenaTakeReward);
  // Three hours give 27, not twice 13: looking in between must not round the half hour away.
  expect([reward[0]!.count, me.count(Item.ARENA_CURR)]).toEqual([3 * LOWEST_INCOME, 3 * LOWEST_INCOME]);
  client.send(CmdCode.ArenaTakeReward);
  await info();
  expect(tips).toEqual(['还没有攒下收益，过会儿再来']);
});

test('while a player is away others take his place; he reads of it, and the week is settled', async () => {
  const me = await newFighter();
  // Four wins against the first one offered carry him up, so that there are places worth taking
  // from him.
  for (let i = 0; i < 4; i++) await client.send(CmdCode.ArenaChallenge, { playerId: (await match())[0]!.playerId });
  await client.send(CmdCode.ArenaWeek);
  // Eight days cross the end of a week whatever day the test starts on. The errands are run by
  // hand after each step of the clock, as the residents' attacks have to happen without waiting in
  // real time.
  for (let day = 0; day < 8; day++) {
    city.clock.now += DAY;
    await info();
    city.clock.now += 60_000;
    city.server.world.runErrands();
  }
  const { items } = await client.send(CmdCode.ArenaChallengeList);
  const defences = items.filter(({ isHost }) => !isHost);
  expect(defences.length).toBeGreaterThan(0);
  const times = items.map(({ battleTime }) => battleTime);
  // Reports come latest first; toSorted leaves the received list as it was, so its own order is
  // what is compared.
  expect(times).toEqual(times.toSorted((a, b) => b - a));
  const { result } = await client.send(CmdCode.BattleReport, { battleId: defences[0]!.battleId });
  // In a report of a defence the player is still on his own side, and victory is told from his
  // point of view, as in the list.
  expect([result.selfLineup.player.playerId, result.isVictory]).toEqual([me.id, defences[0]!.isVictory]);

  const week = await client.send(CmdCode.ArenaWeek);
  expect([week.rank > 0, week.reward.length > 0]).toEqual([true, true]);
  // The result of a week is handed out once; asking again gives rank 0.
  expect((await client.send(CmdCode.ArenaWeek)).rank).toBe(0);

  // Who doesn't look for two weeks has the first one's reward in his box.
  const letters = () => me.saved.emails.filter(({ content }) => content.includes('这周您停在')).length;
  for (const count of [0, 1]) {
    city.clock.now += 7 * DAY;
    await info();
    expect(letters()).toBe(count);
  }

  const { rankInfos } = await client.send(CmdCode.RankInfo, { type: net.CmdRankType.arena, index: 0 });
  // In this ranking the score is the place itself, so the top three read 1, 2, 3.
  expect(rankInfos.slice(0, 3).map(({ playerScore }) => playerScore)).toEqual([1, 2, 3]);
});
