/*
 * Checks when loading is tried again, what the player is told and when it gives up.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { insist, trouble } from './insist';

afterEach(() => {
  vi.useRealTimers();
  trouble.tell = undefined;
});

// Each attempt takes the next of loads, each check after a failure the next of pages. In the last
// row the first miss on an open page is forgiven, the second ends it.
test.each([
  { line: 'closed, then open', pages: [false, false, true], loads: [0, 0, 1], told: ['cut', 'cut'], arrives: true },
  { line: 'open again at once', pages: [true], loads: [0, 1], told: [], arrives: true },
  { line: 'open, but the part is gone', pages: [true, true], loads: [0, 0], told: ['gone'], arrives: false },
])('a part is loaded over a line that is $line', async ({ pages, loads, told, arrives }) => {
  vi.useFakeTimers();
  vi.stubGlobal('location', { pathname: '/' });
  vi.stubGlobal('fetch', async () => ({ ok: pages.shift() }));
  const heard: string[] = [];
  trouble.tell = kind => heard.push(kind);
  const part = insist(async () => {
    if (!loads.shift()) throw new TypeError('Failed to fetch');
    return true;
  }).catch(() => false);
  // Runs through the pauses of 1 and 2 seconds in the first row without real waiting.
  await vi.runAllTimersAsync();
  expect([await part, heard]).toEqual([arrives, told]);
});
