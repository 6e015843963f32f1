import type { Browser } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { launch, openGame } from './game';

type Game = Awaited<ReturnType<typeof openGame>>;

/** One for all test files of a process, and ends with it. Its phones know nothing of each other. */
let browser: Promise<Browser> | undefined;

/**
 * The game of a test file, which is there when its first test begins.
 *
 *     const game = useGame();
 */
export function useGame(prepare?: (game: Game) => unknown) {
  let game: Game;
  beforeAll(async () => {
    browser ??= launch();
    // Without a graphics card each point takes its time, and journeys look at none.
    game = await openGame({ shared: await browser, deviceScaleFactor: 1 });
    await prepare?.(game);
  });
  afterAll(() => game?.close());
  return new Proxy({} as Game, { get: (_, name) => Reflect.get(game, name) });
}
