import { existsSync, mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build } from 'vite';
import { startServer } from '../server/main.ts';
import { CHROMIUM_ARGS, findChromium } from './lib/chromium.ts';

/**
 * `npm run shots talent item/reward` writes pictures of one feature and of one sample to `shots/`, without names of all,
 * and tells what is cut, overlaps or lies outside the stage.
 */
const ASPECTS = { phone: [750, 1334], wide: [1000, 1334], tall: [750, 1750] } as const;
const VIEWS = 'src/game/view';
const OUT = 'shots';
/** Until pictures have come and windows have popped up; then until they have found their places on another screen. */
const OPEN_MS = 900;
const RESIZE_MS = 300;
const PATIENCE_MS = 60_000;

declare const samples: Promise<{ names: string[]; open(name: string): Promise<void> }>;
declare const audit: () => Promise<string[]>;

const wanted = process.argv.slice(2);
const isWanted = (name: string) =>
  !wanted.length || wanted.some(part => `${name}/`.startsWith(`${part.replace(/\/$/, '')}/`));
const all = readdirSync(VIEWS).filter(feature => existsSync(`${VIEWS}/${feature}/samples.ts`));
const features = all.filter(feature => !wanted.length || wanted.some(part => part.split('/')[0] === feature));
if (!features.length) console.log(`There are samples of ${all.join(', ')}`);

const folder = mkdtempSync(join(tmpdir(), 'shots-'));
const pages = join(folder, 'pages');
await build({ logLevel: 'error', build: { outDir: pages, minify: false, rolldownOptions: { input: 'play.html' } } });
const browser = await chromium.launch({ executablePath: findChromium(), args: CHROMIUM_ARGS });
try {
  const workers = Math.max(Math.floor(availableParallelism() / 2), 1);
  const work = async () => {
    for (let feature = features.shift(); feature; feature = features.shift()) {
      await shoot(browser, feature).catch(fault => console.error(`${feature} does not start: ${fault}`));
    }
  };
  await Promise.all(Array.from({ length: workers }, work));
} finally {
  await browser.close();
  rmSync(folder, { recursive: true });
}

/** Each feature has a city of its own, for samples move its clock, and a new player, who goes through them in their order. */
async function shoot(browser: Browser, feature: string) {
  const server = await startServer({ port: 0, dataDir: join(folder, feature), pages, residents: 30, testers: true });
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  page.on('pageerror', fault => console.error(`${feature}: ${fault.stack}`));
  page.on('console', message => message.type() === 'error' && console.error(`${feature}: ${message.text()}`));
  try {
    await page.goto(`http://127.0.0.1:${server.port}/play.html?${feature}`);
    await shootAll(page);
  } finally {
    await page.close();
    await server.close();
  }
}

async function shootAll(page: Page) {
  const names = await page.evaluate(async () => (await samples).names);
  for (const name of names.filter(isWanted)) {
    await page.setViewportSize({ width: 750, height: 1334 });
    try {
      const opened = page.evaluate(async name => (await samples).open(name), name);
      await Promise.race([opened, setTimeout(PATIENCE_MS).then(() => Promise.reject('it takes too long'))]);
    } catch (fault) {
      console.log(`${name} does not open: ${fault}`);
      continue;
    }
    await page.waitForTimeout(OPEN_MS);
    for (const [aspect, [width, height]] of Object.entries(ASPECTS)) {
      await page.setViewportSize({ width, height });
      await page.waitForTimeout(RESIZE_MS);
      const file = `${OUT}/${name}-${aspect}.png`;
      mkdirSync(dirname(file), { recursive: true });
      await page.screenshot({ path: file });
      for (const fault of await page.evaluate(() => audit())) console.log(`${name} (${aspect}) ${fault}`);
    }
  }
}
