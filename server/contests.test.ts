/*
 * Checks by simulation that contests among neighbours stay winnable and lively, using 360 made-up
 * people and 300 weekly seasons. The seasons differ in their start, which seeds the draw, so the
 * results are the same on each run and the bounds can be narrow. Further tests follow one week
 * hour by hour and check how a measure runs between its rows.
 */
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type Contest, measureAt, resultsAt } from './contests';
import type { Temper } from './residents';

const DAY = TimerUtils.oneDayMilliseconds;
const TEMPERS: Temper[] = ['warm', 'joker', 'foodie', 'dandy', 'counter', 'owl', 'rival', 'shy'];
/**
 * Tempers take turns, so each of the eight occurs 45 times among the 360, and a guild of 12 has
 * all of them.
 */
const people = Array.from({ length: 360 }, (_, i) => ({ playerId: 1001 + i, temper: TEMPERS[i % TEMPERS.length]! }));
const MONDAY = TimerUtils.zeroPoint(Date.UTC(2026, 0, 5));

/** Seasons of a contest, a week each. */
const seasons = (key: string, size: number) =>
  Array.from({ length: 300 }, (_, i): Contest => {
    const start = MONDAY + i * 7 * DAY;
    return { key, start, end: start + 7 * DAY, size };
  });
/**
 * For an even number of values this is the upper of the middle two: of 300, the one at index 150.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

test.each([
  ['a guild', 'night', 12],
  ['a city', 'invest', 160],
  ['nine towns', 'race', 360],
])(
  'in %s a good player wins one time in three, an ordinary one is among the first ten, an idle one is not',
  (_, key, size) => {
    const winners = new Set<number>();
    const places = seasons(key, size).map(contest => {
      const scores = people.slice(0, size).map(resultsAt(contest.end, contest));
      winners.add(scores.indexOf(Math.max(...scores)));
      // A place is one more than the number of better scores, so a tie favours the player. Against
      // 1.2, 0.7 and 0.3 the three come in second, third and fourth.
      return [1, 0.5, 0.1].map(own => 1 + scores.filter(score => score > own).length);
    });
    const [good, ordinary, idle] = [0, 1, 2].map(who => places.map(row => row[who]!)) as [number[], number[], number[]];
    const wins = good.filter(place => place === 1).length / good.length;
    expect(wins).toBeGreaterThan(0.25);
    expect(wins).toBeLessThan(0.45);
    expect(ordinary.filter(place => place === 1).length).toBeLessThan(15);
    expect(median(ordinary)).toBeGreaterThan(3);
    expect(ordinary.filter(place => place <= 10).length).toBeGreaterThan(200);
    // In a guild of 12 this asks for a median place of 13, behind everybody.
    expect(median(idle)).toBeGreaterThan(Math.min(size, 40));
    expect(winners.size).toBeGreaterThan(size / 3);
  },
);

test('scores rise as people play, more in an evening than in a night, and the order changes on the way', () => {
  const [contest] = seasons('race', 160) as [Contest];
  const at = (hours: number) => people.slice(0, 160).map(resultsAt(contest.start + hours * 3600_000, contest));
  const sum = (hours: number) => at(hours).reduce((all, one) => all + one, 0);
  const hours = Array.from({ length: 24 * 7 + 1 }, (_, hour) => sum(hour));
  expect(hours[0]).toBe(0);
  expect(hours).toEqual(hours.toSorted((a, b) => a - b));
  // Both spans are four hours of the fourth day: from 2 to 6 and from 18 to 22.
  const [night, evening] = [hours[78]! - hours[74]!, hours[94]! - hours[90]!];
  expect(evening).toBeGreaterThan(4 * night);
  const first = (scores: number[]) => scores.indexOf(Math.max(...scores));
  const leaders = new Set(Array.from({ length: 7 }, (_, day) => first(at(24 * day + 23))));
  expect(leaders.size).toBeGreaterThan(1);
  // A day after the end nothing has been added, since the time is held within the contest.
  expect(sum(24 * 8)).toBe(hours.at(-1));
});

test('a measure changes evenly with the level, and no further than it is known', () => {
  const measure = [
    [10, 100],
    [20, 400],
  ] as const;
  // Even means by equal factors: halfway from 100 to 400 is 100 * 4 ** 0.5 = 200, not 250.
  expect([5, 10, 15, 20, 99].map(level => Math.round(measureAt(measure, level)))).toEqual([100, 100, 200, 400, 400]);
});
