/*
 * Walks the calendar day by day over many years and checks how its plans fall together: how many
 * run at once, which months and feasts they meet, and whether a game follows its own kind. A day
 * is a whole number counted from 1970 in UTC, and day * DAY is its first moment. The tables have
 * to be loaded first, since the level of a plan is looked up in them. The last two tests guard
 * runs against being moved, one with small turns of its own, one with a list of run ids.
 */
import { loadTables } from '@server/tables';
import { beforeAll, expect, test } from 'vitest';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lastRun, PLANS, type Plan } from './index';
import { every, takeTurns } from './turns';

beforeAll(loadTables);

const DAY = TimerUtils.oneDayMilliseconds;
const YEAR = 365;
const NEXT_YEAR = Date.parse('2026-12-31') / DAY;
/** From this level on there is an activity to play. */
const GROWN = 30;
const announced = PLANS.filter(({ isOffer, isWelcome }) => !isOffer && !isWelcome);
/**
 * A plan's own fnId decides; without one, the jump row of its screen names the function whose
 * level counts.
 */
const levelOf = ({ fnId, way }: Plan) =>
  FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId ?? GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass)!.level;

test('a day has one activity to play, one race and five things at most, and newcomers have their part in it', () => {
  for (let day = NEXT_YEAR, quiet = 0; day < NEXT_YEAR + 4 * YEAR; day++) {
    const now = (day + 0.5) * DAY;
    // lastRun also returns a run that is already over, so only the comparison with endTime tells
    // that it is still on.
    const running = announced.filter(plan => now < lastRun(plan, now).endTime);
    const names = running.map(({ key }) => key).join();
    const played = running.filter(({ isMain }) => isMain);
    expect(played.length, names).toBeLessThan(2);
    // Between two of them a day is left for claims.
    quiet = played.length ? 0 : quiet + 1;
    expect(quiet, new Date(now).toISOString()).toBeLessThan(2);
    // The daily contests are races themselves.
    const races = running.filter(({ race, isMain }) => race && !isMain);
    // Beside the contest no other race may run (fewer than 1); on other days, quiet ones too, one
    // may (fewer than 2).
    expect(races.length, names).toBeLessThan(played[0]?.key === 'contest' ? 1 : 2);
    expect(running.length, names).toBeLessThan(6);
  }
  expect(PLANS.filter(plan => plan.isMain && levelOf(plan) > GROWN)).toEqual([]);
});

const playedOn = (day: number) => PLANS.find(plan => plan.isMain && day * DAY < lastRun(plan, day * DAY).endTime);

test('what is played suits the season, year after year, and no game follows itself', () => {
  const months: Record<string, number[]> = {};
  const twice: string[] = [];
  for (let day = NEXT_YEAR, before: Plan | undefined; day < NEXT_YEAR + 24 * YEAR; day++) {
    const plan = playedOn(day);
    // A quiet day leaves before as it is, so two plans of one type with a day of rest between them
    // still count as following each other.
    if (!plan || plan === before) continue;
    const date = new Date(day * DAY);
    if (plan.type === before?.type) twice.push(`${plan.key} ${date.toISOString()}`);
    // Only the day on which a plan takes over is noted: a run from 30 December into January adds
    // 12, not 1. The comparing function is needed because a plain sort puts 10 before 2.
    months[plan.key] = [...new Set([...(months[plan.key] ?? []), date.getUTCMonth() + 1])].sort((a, b) => a - b);
    before = plan;
  }
  expect(twice).toEqual([]);
  expect(months).toMatchObject({
    ...{ newyear: [1, 2, 12], 'wish-snow': [1], lantern: [1, 2, 3], spring: [3], rose: [5], harbour: [7] },
    ...{ 'treasure-boats': [7], magpie: [7, 8], moon: [9, 10], snow: [12], 'words-snow': [12], puzzle: [12] },
  });
});

test('nobody knits in summer or grows cucumbers in the snow', () => {
  const monthsOf = (key: string) => {
    const plan = PLANS.find(plan => plan.key === key)!;
    const days = Array.from({ length: 10 * YEAR }, (_, i) => NEXT_YEAR + i);
    // Here each day of a run counts, not just its first, so a run that reaches into another month
    // adds that month too.
    const dates = days.filter(day => day * DAY < lastRun(plan, day * DAY).endTime).map(day => new Date(day * DAY));
    return [...new Set(dates.map(date => date.getUTCMonth() + 1))].sort((a, b) => a - b);
  };
  expect(monthsOf('pass-scarf')).toEqual([1, 2, 3, 10, 11, 12]);
  expect(monthsOf('pass-garden')).toEqual([2, 3, 4, 5, 6, 7, 8, 9]);
});

test('each feast is played on its very day, not only claimed', () => {
  const moonDate = new Intl.DateTimeFormat('en-u-ca-chinese', { month: 'numeric', day: 'numeric', timeZone: 'UTC' });
  const feasts: Record<string, string> = { '1/1': 'newyear', '1/15': 'lantern', '7/7': 'magpie', '8/15': 'moon' };
  const missed: string[] = [];
  for (let day = NEXT_YEAR; day < NEXT_YEAR + 24 * YEAR; day++) {
    const date = new Date(day * DAY);
    // The first of January goes by the common calendar, the other feasts by the Chinese one, where
    // 8/15 is the moon feast. Other days give undefined and are skipped.
    const feast = date.toISOString().includes('-01-01') ? 'newyear' : feasts[moonDate.format(date)];
    if (feast && playedOn(day)?.key !== feast) missed.push(`${feast} ${date.toISOString()}`);
  }
  expect(missed).toEqual([]);
});

test('what is added to the calendar ends nothing that has begun: it comes next, and the others go on in their order', () => {
  const old = { '1970-01-01': ['moon', 'rose', 'snow'] };
  const names = ['moon', 'rose', 'snow', 'kites', 'boats'];
  // The first of February is day 31, in the middle of the rose turn from 28 to 34, so kites has to
  // wait until 35.
  const after = takeTurns({ ...old, '1970-02-01': ['kites', 'boats'] }, every(7));
  const played = (turnOf: typeof after, day: number, among = names) =>
    among.filter(key => turnOf(key).last(day) > day - 7).map(key => `${key} ${turnOf(key).last(day)}`);
  const before = takeTurns(old, every(7));
  // The old turns throw for kites and boats, so they are asked for the first three names only.
  for (let day = 7; day < 35; day++) expect(played(after, day)).toEqual(played(before, day, names.slice(0, 3)));
  expect(played(after, 34)).toEqual(['rose 28']);
  const weeks = [35, 42, 49, 56, 63, 70].flatMap(day => played(after, day));
  expect(weeks).toEqual(['kites 35', 'boats 42', 'snow 49', 'moon 56', 'rose 63', 'kites 70']);
  expect(after('kites').next(20)).toBe(35);
  expect(() => before('kites')).toThrow('kites has no turn');
});

test('what the city has played is not moved: a new name has a line of its own, with its first day', () => {
  const now = Date.UTC(2026, 11, 29, 4);
  const begun = PLANS.filter(({ isWelcome }) => !isWelcome).map(plan => lastRun(plan, now));
  // Runs that began in the last 20 days count even if they are over. An id ends in its first day:
  // limit-7-20814 is the plan limit-7, begun on day 20814.
  const lately = begun.filter(({ startTime }) => now - startTime < 20 * DAY).map(({ activityId }) => activityId);
  const played = [
    'climbing-20804 consume-city-1-20807 guild-name-20806 koi-20807 lantern-20811 limit-1-20814 limit-14-20814',
    'limit-15-20814 limit-7-20814 limit-buy-20797 one-yuan-20807 pass-scarf-20804 questionnaire-20799',
    'race-celebration-20810 race-guilds-20804 race-money-20800 recharge-egg-20797 sale-market-20800 sale-wind-20810',
    'towns-dates-20797 towns-money-20814 towns-treasure-boats-20797 treasure-boats-20797',
  ];
  expect(lately.sort()).toEqual(played.join(' ').split(' '));
});
