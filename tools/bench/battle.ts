/*
 * Measures frame rate and script time of a battle by opening the fight/skill sample and tracing
 * the page for WATCH_MS.
 */
import { type Game, median, openPage, scriptOfFrames, urlOf } from './measure.ts';

const WATCH_MS = 6000;

declare const samples: Promise<{ open(name: string): Promise<unknown> }>;

/** Ten fighters, blows and skills. */
export async function battle(game: Game) {
  const page = await openPage(game, urlOf(game, 'play.html?fight'));
  await page.evaluate(async () => (await samples).open('fight/skill'));
  // One entry for each frame: 360 of them in 6000 ms are 60 a second.
  const frames = await scriptOfFrames(page, () => page.waitForTimeout(WATCH_MS));
  await page.close();
  return {
    'frames a second of a battle (60)': (frames.length * 1000) / WATCH_MS,
    'ms of script in each frame of a battle (at most 4)': median(frames),
  };
}
