/*
 * Checks days, weeks and time texts with the server clock at 23:30 on a Sunday in Beijing, half an
 * hour before both day and week change.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TimerUtils } from './TimerUtils';

const beijing = (text: string) => Date.parse(`${text}+08:00`);

beforeEach(() => {
  // Must come first: serverTime is kept as an offset from Date.now, which has to be the fake clock
  // by then.
  vi.useFakeTimers();
  TimerUtils.serverTime = beijing('2026-03-01T23:30:00');
});
afterEach(() => vi.useRealTimers());

test('days and weeks are those of the server', () => {
  expect(TimerUtils.getNowZeroPoint()).toBe(beijing('2026-03-01T00:00:00'));
  expect(TimerUtils.getLackTimeToServerTime(TimerUtils.getNowZeroPoint())).toBe(23.5 * 3_600_000);
  expect([beijing('2026-03-01T00:00:00'), beijing('2026-02-28T23:59:59')].map(TimerUtils.isToday)).toEqual([
    true,
    false,
  ]);
  // The first of March 2026 is a Sunday, the last day of its week.
  expect(TimerUtils.getNowTimeWeek()).toBe(7);
  // Sunday is 7, so Monday lies 1 - 7 = -6 days from 1 March.
  expect(TimerUtils.formatTimeWeekly(1)).toBe(beijing('2026-02-23T00:00:00'));
  vi.advanceTimersByTime(3_600_000);
  expect([TimerUtils.getNowTimeWeek(), TimerUtils.timeFormat(TimerUtils.serverTime, 'yyyy.M.dd hh:mm')]).toEqual([
    1,
    '2026.3.02 00:30',
  ]);
});

// 93,784,000 ms are 1 day, 2 hours, 3 minutes and 4 seconds; without d in the pattern the day adds
// 24 hours, which makes 26.
test.each([
  [93_784_000, undefined, '26:03:04'],
  [93_784_999, 'd天hh:mm:ss', '1天02:03:04'],
  [93_784_000, 'dd天hh小时', '01天02小时'],
  [-5, 'hh:mm:ss', '00:00:00'],
])('a rest of %i ms as %s reads %s', (rest, pattern, text) => {
  expect(TimerUtils.leftTime(rest, pattern)).toBe(text);
});
