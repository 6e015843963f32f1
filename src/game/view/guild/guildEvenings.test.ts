/*
 * Checks, with the tables loaded from disk, which run eveningOf picks for a moment of the week.
 */
import { beforeAll, expect, test } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { eveningOf, type GuildEvent } from './guildEvenings';

/** Monday at midnight in Beijing. */
const MONDAY = Date.UTC(2026, 0, 4, 16);
const HOUR = 3600_000;

beforeAll(loadTablesFromDisk);

// At hour 22 the run from 21 to 22 is over, because an end must lie after now; Tuesday's comes
// next, at 24 + 21 = 45.
test.each<[event: GuildEvent, hour: number, start: number, end: number]>([
  ['noctivagant', 0, 21, 22],
  ['noctivagant', 21, 21, 22],
  ['noctivagant', 22, 45, 46],
  ['feastVote', 47, 48, 96],
  ['feastTask', 6 * 24 + 17, 96, 6 * 24 + 18],
  ['bargain1', 5 * 24, 7 * 24 + 18, 7 * 24 + 21],
])('%s, %i hours into the week, runs from hour %i to %i', (event, hour, start, end) => {
  const { startTime, endTime } = eveningOf(event, MONDAY + hour * HOUR);
  expect([startTime, endTime].map(time => (time - MONDAY) / HOUR)).toEqual([start, end]);
});
