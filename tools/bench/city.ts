/*
 * Measures what the city costs in script, once standing still and once alive. The still one is
 * read from the browser's running counter and divided by the same reading of an empty page; the
 * living one is traced frame by frame. Both wait SETTLE_MS before the first round.
 */
import type { Page } from 'playwright-core';
import { enterCity } from './enterCity.ts';
import { countersOf, type Game, median, medianOf, openPage, scriptOfFrames, urlOf } from './measure.ts';

const ROUNDS = 5;
const WATCH_MS = 3000;
/** Until all letters and pictures are there, and the code is warm. */
const SETTLE_MS = 10_000;

/** What does not change costs nothing: the empty page draws its frames all the same. */
export async function stillCity(game: Game) {
  const empty = await openPage(game, urlOf(game, 'empty.html'));
  const baseline = await scriptTime(empty);
  await empty.close();
  const { page } = await enterCity(game, { still: true });
  await page.waitForTimeout(SETTLE_MS);
  const city = await scriptTime(page);
  await page.context().close();
  return { 'script of a still city, against an empty page (at most 0.3)': city / baseline };
}

async function scriptTime(page: Page) {
  const counters = await countersOf(page);
  return medianOf(ROUNDS, async () => {
    // The counter only grows, so a round is the difference between two readings.
    const before = await counters();
    await page.waitForTimeout(WATCH_MS);
    return (await counters()).ScriptDuration! - before.ScriptDuration!;
  });
}

export async function livingCity(game: Game) {
  const { page } = await enterCity(game);
  await page.waitForTimeout(SETTLE_MS);
  // Filled as a side effect of the rounds below, since medianOf carries only one number for each:
  // the script time.
  const rates: number[] = [];
  const script = await medianOf(ROUNDS, async () => {
    const frames = await scriptOfFrames(page, () => page.waitForTimeout(WATCH_MS));
    rates.push((frames.length * 1000) / WATCH_MS);
    return median(frames);
  });
  await page.context().close();
  return { 'frames a second of the living city (60)': median(rates), 'ms of script in each (at most 4)': script };
}
