/*
 * Plays a made-up tower activity through its whole life: goals claimed or sent by mail, state that
 * begins anew, and goods sold. Its plan is pushed into PLANS, so the ordinary lookups find it like
 * one of the calendar. Each test enters with a new player, changes him through the world, lets
 * days pass, and then counts his diamonds or reads his letters. Days are counted from the Sunday
 * of entry: the run ends on day 8 and closes on day 9.
 */
import { CmdCode, type net } from '@gen/net';
import { expect, test } from 'vitest';
import { eGetWayType } from '@/data/constants';
import { A_DAY, A_WEEK } from '@/game/view/dynamicActivity/activityRules';
import { ofThisWeek, ofToday } from '../days';
import type { Player } from '../Player';
import { tips, useTestServer } from '../testing';
import { activitiesOf, activityOf, PLANS } from './index';
import { claim } from './rewards';
import { exchange, sell } from './sales';
import { keeps, raise } from './state';
import { every } from './turns';

const DIAMONDS = 100002;
const [EVERY_DAY, EVERY_WEEK, ONCE, UNREACHED] = [1, 2, 3, 4];
// A kind that no feature keeps anything for.
const Tower = 9999 as net.CmdEnumActivityType;
const city = useTestServer({ level: 30 });

/**
 * The rewards are powers of ten, so a sum tells which goals were paid: 111 is the daily, the
 * weekly and the single one.
 */
const goal = (refId: number, reward: number, resetType?: number, targetValue = 2) => ({
  refId,
  stat: 'floors',
  targetValue,
  resetType,
  reward: `1_${DIAMONDS}_${reward}`,
});

// It begins on a Sunday and goes on for eight days, and one more for claims.
PLANS.push({
  key: 'test-tower',
  type: Tower,
  name: '高塔',
  description: '',
  icon: '',
  feast: 'snow',
  way: eGetWayType.Climbing,
  begins: every(28, 3),
  runs: 8,
  claims: 1,
  tables: {
    towerTaskRef: [
      goal(EVERY_DAY, 1, A_DAY),
      goal(EVERY_WEEK, 10, A_WEEK),
      goal(ONCE, 100),
      goal(UNREACHED, 1000, undefined, 99),
    ],
    towerShopRef: [{ refId: 1, cost: '', limit: 2, resetType: A_DAY, reward: `1_${DIAMONDS}_5` }],
  },
});
const stateOf = keeps(Tower, { best: 0, free: ofToday({ used: 0 }), boss: ofThisWeek({ hits: 0 }) });

async function enter() {
  const player = await city.newPlayer();
  await player.gm('activity', 'test-tower');
  const { activityId } = activitiesOf(player.saved, Tower)[0]!;
  // Looked up anew at each use, so it throws once the run has closed.
  const tower = () => activityOf(player.saved, Tower, activityId);
  const act = (task: (saved: Player) => void) => city.server.world.change(player.saved, () => task(player.saved));
  const passDays = (days: number) => player.gm('days', days);
  // Only letters with the title that settling builds from the activity's name are kept; other mail
  // doesn't disturb the counts.
  const letters = async () => {
    const { email } = await player.client.send(CmdCode.EmailList);
    return email.filter(({ title }) => title === '高塔的奖励').map(({ attachment }) => attachment);
  };
  return { player, tower, act, passDays, letters, diamonds: () => player.count(DIAMONDS) };
}

test('goals of a day, a week and a whole run are counted and claimed apart', async () => {
  const { tower, act, passDays, diamonds, letters } = await enter();
  const climb = () => act(me => raise(me, tower(), 'floors', 2));
  const claims = (...ids: number[]) => {
    const before = diamonds();
    for (const id of ids) act(me => claim(me, tower(), 'towerTaskRef', id));
    return diamonds() - before;
  };
  expect(() => claims(EVERY_DAY)).toThrow();
  climb();
  expect(claims(EVERY_DAY, EVERY_WEEK, ONCE)).toBe(111);
  // Three are taken already, and the last needs 99 floors where 2 are done.
  for (const id of [EVERY_DAY, EVERY_WEEK, ONCE, UNREACHED]) expect(() => claims(id)).toThrow();
  // Monday.
  await passDays(1);
  expect(() => claims(EVERY_DAY)).toThrow();
  climb();
  // Monday begins both a day and a week, so these two pay again: 1 + 10. The goal of the whole run
  // stays taken.
  expect(claims(EVERY_DAY, EVERY_WEEK)).toBe(11);
  await passDays(1);
  climb();
  expect(claims(EVERY_DAY)).toBe(1);
  expect(() => claims(EVERY_WEEK)).toThrow();
  // Whatever was reached had been claimed before its day passed, so nothing was left to send.
  expect(await letters()).toEqual([]);
});

test('what nobody claimed comes by mail: of a day with the next, of a week on Monday, the rest at the end, once', async () => {
  const { tower, act, passDays, letters } = await enter();
  act(me => raise(me, tower(), 'floors', 2));
  await passDays(1);
  const first = `1_${DIAMONDS}_1,1_${DIAMONDS}_10`;
  expect(await letters()).toEqual([first]);
  // Day 8 is the day for claims: the goal of the whole run can still be claimed, so no letter
  // comes for it yet.
  await passDays(7);
  expect(await letters()).toEqual([first]);
  await passDays(1);
  const all = [first, `1_${DIAMONDS}_100`];
  expect((await letters()).sort()).toEqual(all);
  // The state is marked as settled by now, which keeps the same rewards from being sent twice.
  await passDays(1);
  expect((await letters()).sort()).toEqual(all);
});

test('whoever stays away for a month still finds what he had reached', async () => {
  const { act, tower, passDays, letters } = await enter();
  act(player => raise(player, tower(), 'floors', 2));
  // Day 20 lies past the close and the 8 days for which states are kept. What is owed is settled
  // before a state is dropped, so the letter still comes, and a single one holds all three
  // rewards.
  await passDays(20);
  expect(await letters()).toHaveLength(1);
  await passDays(1);
  expect(await letters()).toHaveLength(1);
});

test('state of a day within an activity begins anew, the rest stays', async () => {
  const { player, tower, act, passDays } = await enter();
  const state = () => {
    // An empty change, so that the days that passed take effect before the state is read.
    act(() => {});
    const { best, free, boss } = stateOf.read(player.saved, tower());
    return [best, free.used, boss.hits];
  };
  const play = () =>
    act(me => {
      const mine = stateOf(me, tower());
      raise(me, tower(), 'floors', 1);
      mine.best++;
      mine.free.used++;
      mine.boss.hits++;
    });
  play();
  await passDays(1);
  expect(state()).toEqual([1, 0, 0]);
  play();
  await passDays(1);
  // Tuesday clears only the day's part: best has grown to 2, and the hit of Monday still counts
  // for the week.
  expect(state()).toEqual([2, 0, 1]);
});

test('goods are sold while the activity runs, exchanged until it is gone', async () => {
  const { player, tower, act, passDays, diamonds } = await enter();
  const buy = (count: number, how = sell) => {
    // What the days have brought is not counted.
    act(() => {});
    const before = diamonds();
    act(me => how(me, tower(), 'towerShopRef', 1, count));
    return diamonds() - before;
  };
  expect(buy(2)).toBe(10);
  expect(() => buy(1)).toThrow();
  // The run is over but not closed, so selling is refused while exchanging works, with the day's
  // limit of 2 fresh again.
  await passDays(8);
  expect(() => buy(1)).toThrow();
  expect(buy(1, exchange)).toBe(5);
  await passDays(1);
  expect(() => buy(1, exchange)).toThrow();
  await expect(
    player.client.send(CmdCode.GetPlayerDynamicActivityInfo, { activityId: 'test-tower-1' }),
  ).rejects.toThrow();
  // The refusals inside act only throw; the one tip comes from the client's request.
  expect(tips).toEqual(['活动已结束']);
});
