import type { ViewMgr as ViewMgrClass } from '@/qj/window/ViewMgr';
import { type Game, median, openPage, urlOf } from './measure.ts';

const ROUNDS = 5;

declare const samples: Promise<{ names: string[]; open(name: string): Promise<unknown> }>;
declare const ViewMgr: typeof ViewMgrClass;
declare const opened: [screen: string, ms: number][];

/** Runs in the page: notes how long each screen takes from the tap to its first frame. */
function watchOpening() {
  const { push } = ViewMgr.prototype;
  Object.assign(globalThis, { opened: [] });
  ViewMgr.prototype.push = async function (type, args) {
    const tapped = performance.now();
    await push.call(this, type, args);
    await new Promise(requestAnimationFrame);
    opened.push([type.NAME, performance.now() - tapped]);
  };
}

/** Opens every screen of which there is a sample, and tells which one lets the player wait longest. */
export async function slowestDialog(game: Game) {
  const page = await openPage(game, urlOf(game, 'play.html'));
  const names = await page.evaluate(async () => (await samples).names);
  await page.evaluate(watchOpening);
  const open = async (name: string) => {
    await page.evaluate(async name => (await samples).open(name), name).catch(() => {});
    await page.waitForTimeout(300);
  };
  // The first time its code is still loading.
  for (const name of names) await open(name);
  await page.evaluate(() => opened.splice(0));
  for (let round = 0; round < ROUNDS; round++) for (const name of names) await open(name);
  const times = await page.evaluate(() => opened);
  await page.close();
  const medians = [...new Set(times.map(([screen]) => screen))].map(screen => {
    const own = times.filter(([other]) => other === screen);
    return [screen, median(own.map(([, ms]) => ms))] as const;
  });
  const [screen, ms] = medians.sort((a, b) => b[1] - a[1])[0]!;
  return { 'screen that opens slowest': screen, 'ms from the tap until it is drawn (at most 100)': ms };
}
