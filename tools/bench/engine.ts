/*
 * Measures two parts of the engine on pages of their own: the longest frame while a list is
 * swiped, and the cost of reading a table file as a ratio that the page works out itself.
 */
import { type Game, medianOf, openPage, scriptOfFrames, urlOf } from './measure.ts';

const ROUNDS = 5;
const SWIPES = 10;

/** Swipes through 10,000 rows, fresh from the start, as a player does. */
export async function swipeList(game: Game) {
  // Each round opens a new page, so no round profits from rows that an earlier one has drawn.
  const longest = await medianOf(ROUNDS, async () => {
    const page = await openPage(game, urlOf(game, 'list.html'));
    await page.waitForFunction('globalThis.ready');
    const frames = await scriptOfFrames(page, async () => {
      for (let swipe = 0; swipe < SWIPES; swipe++) {
        await page.mouse.move(180, 440);
        await page.mouse.down();
        await page.mouse.move(180, 300, { steps: 6 });
        await page.mouse.up();
        await page.waitForTimeout(250);
      }
    });
    await page.close();
    // The worst frame counts here, because a median would hide a single stutter.
    return Math.max(...frames);
  });
  return { 'longest frame of a swiped list of 10,000 rows, in ms of script (at most 16.7)': longest };
}

/**
 * Defined by the tables page, and called there.
 */
declare const compare: () => number;

export async function readTables(game: Game) {
  const page = await openPage(game, urlOf(game, 'tables.html'));
  const ratio = await medianOf(ROUNDS, () => page.evaluate(() => compare()));
  await page.close();
  return { 'a table file of 7 MB usable, against its bare JSON.parse (at most 1.2)': ratio };
}
