import { type Game, median, openPage, urlOf } from './measure.ts';

const ROUNDS = 9;

/** Runs in the page: notes when the login screen can be tapped. */
const WATCH = `(function look() {
  const isThere = globalThis.game?.node('LoginView', 'btnLogin')?.visible;
  requestAnimationFrame(isThere ? () => { usableAt = performance.now(); } : look);
})()`;

/** From the address to a login screen that can be tapped, with an empty cache. */
export async function startOfLogin(game: Game) {
  const login: number[] = [];
  const empty: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    empty.push(await timeUntilUsable(game, 'empty.html'));
    login.push(await timeUntilUsable(game, '?debug=1', WATCH));
  }
  return { 'login screen usable, against the start of an empty page (at most 1.5)': median(login) / median(empty) };
}

async function timeUntilUsable(game: Game, path: string, watch = '') {
  const page = await openPage(game, urlOf(game, path), watch);
  const time = await page.waitForFunction<number>('globalThis.usableAt');
  const value = await time.jsonValue();
  await page.close();
  return value;
}
