import type { Frame as FrameClass } from '@/qj/engine';
import type { ViewMgr as ViewMgrClass } from '@/qj/window/ViewMgr';
import { type Game, medianOf, openPage, urlOf } from './measure.ts';

const ROUNDS = 5;
/** So many of the slowest screens are opened again; the first time their pictures were still loading. */
const SLOW = 8;
/** Some samples wait for a neighbour. */
const PATIENCE_MS = 4000;
/** Some samples are done before their screen is there. */
const SETTLE_MS = 100;
/** The first two come at the end of a login, not of a tap; the last one is not for players. */
const NOT_COUNTED = ['MainCityView', 'LoginView', 'GmView'];

declare const samples: Promise<{ names: string[]; open(name: string): Promise<unknown> }>;
declare const ViewMgr: typeof ViewMgrClass;
declare const Frame: typeof FrameClass;
declare const opened: [screen: string, ms: number][];

/** Runs in the page: notes how long each screen takes from the tap until it is drawn. */
function watchOpening() {
  const { push } = ViewMgr.prototype;
  Object.assign(globalThis, { opened: [] });
  ViewMgr.prototype.push = async function (type, ...args) {
    const tapped = performance.now();
    await push.call(this, type, ...args);
    do await new Promise(requestAnimationFrame);
    while (Frame.late);
    opened.push([type.NAME, performance.now() - tapped]);
  };
}

/** Opens every screen of which there is a sample, to find the one that lets the player wait longest. */
export async function slowestDialog(game: Game) {
  const page = await openPage(game, urlOf(game, 'play.html'));
  const names = await page.evaluate(async () => (await samples).names);
  await page.evaluate(watchOpening);
  const open = async (sample: string) => {
    const done = page.evaluate(async name => (await samples).open(name), sample).catch(() => {});
    await Promise.race([done, page.waitForTimeout(PATIENCE_MS)]);
    await page.waitForTimeout(SETTLE_MS);
    const windows = (await page.evaluate(() => opened.splice(0))).filter(([screen]) => !NOT_COUNTED.includes(screen));
    const [screen, ms] = windows.at(-1) ?? ['', 0];
    return { sample, screen, ms };
  };
  const slowestFirst = (one: { ms: number }, other: { ms: number }) => other.ms - one.ms;
  const all: Awaited<ReturnType<typeof open>>[] = [];
  for (const name of names) all.push(await open(name));
  all.sort(slowestFirst);
  const slow = all.filter(({ screen }, index) => all.findIndex(one => one.screen === screen) === index).slice(0, SLOW);
  for (const one of slow) one.ms = await medianOf(ROUNDS, async () => (await open(one.sample)).ms);
  await page.close();
  const { screen, ms } = slow.sort(slowestFirst)[0]!;
  return { 'screen that opens slowest': screen, 'ms from the tap until it is drawn (at most 100)': ms };
}
