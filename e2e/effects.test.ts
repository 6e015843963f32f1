/*
 * Measures the game's sounds in a real browser: how loud they are, how they end, how often a
 * repeated request is heard and how far the music gives way. A Vite server hands the sources to a
 * blank-purpose page, and `studio` turns each call into an import and a call within that page.
 * Arguments and results cross over as plain data, so functions can't be passed.
 */
import { type Browser, chromium, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CHROMIUM_ARGS, findChromium } from '../tools/lib/chromium';
import type * as Studio from './soundStudio';

let server: ViteDevServer;
let browser: Browser;
let page: Page;

/** Done in the page, for only browsers mix sounds. */
const studio = new Proxy({} as typeof Studio, {
  get:
    (_, name) =>
    (...args: unknown[]) =>
      page.evaluate(`import('/e2e/soundStudio.ts').then(studio => studio.${String(name)}(...${JSON.stringify(args)}))`),
});

beforeAll(async () => {
  const options = { host: '127.0.0.1', port: 0, hmr: false, watch: null } as const;
  server = await createServer({ server: options, optimizeDeps: { noDiscovery: true }, logLevel: 'error' });
  await server.listen();
  browser = await chromium.launch({ executablePath: findChromium(), args: [...CHROMIUM_ARGS, '--no-sandbox'] });
  page = await browser.newPage();
  // Any page of this server will do: it gives the imports in `studio` an origin to resolve
  // `/e2e/soundStudio.ts` against.
  await page.goto(`${server.resolvedUrls!.local[0]}favicon.png`);
});

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

test('all effects are about as loud as one another, end in silence and leave room for others', async () => {
  const effects = await studio.measureEffects();
  const levels = effects.map(({ loudness }) => loudness).sort((a, b) => a - b);
  // The median, so one effect that is far off does not shift the measure for the rest. The filter
  // below names the offenders when it fails.
  const middle = levels[levels.length >> 1]!;
  expect(effects.filter(({ loudness }) => Math.abs(loudness - middle) > 3)).toEqual([]);
  expect(effects.filter(({ edge }) => edge > 0.001)).toEqual([]);
  const loudest = effects.sort((a, b) => b.peak - a.peak).slice(0, 8);
  expect(await studio.peakOf(loudest.map(({ name }) => name))).toBeLessThan(-2);
});

test('what many things ask for at once is heard once a second; a touch is always answered, and so is each blow', async () => {
  const asked = [0, 0.1, 0.5, 0.9, 1.4];
  // The request at 0 silences those at 0.1, 0.5 and 0.9, which come less than a second later; 1.4
  // is heard again.
  expect(await studio.heardAt('taskDone', asked)).toEqual([0, 1.4]);
  expect(await studio.heardAt('taskDone', asked, true)).toEqual(asked);
  // Blows need a shorter gap: 0.1 is dropped, but 0.5 is heard, and so is 0.9, just 0.4 after it.
  expect(await studio.heardAt('blowLight', asked)).toEqual([0, 0.5, 0.9, 1.4]);
});

test('the music steps back for a great moment only, and returns', async () => {
  const [before, during, after] = await studio.musicBeside('victory', [1, 2, 6]);
  expect([before, after]).toEqual([1, expect.closeTo(1, 1)]);
  expect(during).toBeLessThan(0.4);
  expect(await studio.musicBeside('tap', [1, 2])).toEqual([1, 1]);
});
