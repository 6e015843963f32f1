import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { startServer } from '../server/main.ts';
import { generate } from './gen.ts';
import { CHROMIUM_ARGS, findChromium } from './lib/chromium.ts';

/**
 * `npm run shots -- item/ bag/` writes pictures of these samples, or of all, to `shots/`,
 * and tells what is cut, overlaps or lies outside the stage.
 */
const ASPECTS = { phone: [750, 1334], wide: [1000, 1334], tall: [750, 1750] } as const;
const OUT = 'shots';
/** Until pictures have come and windows have popped up. */
const SETTLE_MS = 900;

declare const samples: Promise<{ names: string[]; open(name: string): Promise<void> }>;
declare const audit: () => string[];

await generate().catch(fault => console.error(fault.message));
const folder = mkdtempSync(join(tmpdir(), 'shots-'));
const pages = join(folder, 'pages');
await build({ logLevel: 'error', build: { outDir: pages, minify: false, rolldownOptions: { input: 'play.html' } } });
const server = await startServer({ port: 0, dataDir: join(folder, 'data'), pages, residents: 30, testers: true });
const browser = await chromium.launch({ executablePath: findChromium(), args: CHROMIUM_ARGS });
try {
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  page.on('pageerror', fault => console.error(fault.stack));
  page.on('console', message => message.type() === 'error' && console.error(message.text()));
  await page.goto(`http://127.0.0.1:${server.port}/play.html`);
  const names = await page.evaluate(async () => (await samples).names);
  const wanted = process.argv.slice(2);
  for (const name of names.filter(name => !wanted.length || wanted.some(part => name.includes(part)))) {
    await page.setViewportSize({ width: 750, height: 1334 });
    try {
      await page.evaluate(async name => (await samples).open(name), name);
    } catch (fault) {
      console.log(`${name} does not open: ${fault}`);
      continue;
    }
    for (const [aspect, [width, height]] of Object.entries(ASPECTS)) {
      await page.setViewportSize({ width, height });
      await page.waitForTimeout(SETTLE_MS);
      const file = `${OUT}/${name}-${aspect}.png`;
      mkdirSync(dirname(file), { recursive: true });
      await page.screenshot({ path: file });
      for (const fault of await page.evaluate(() => audit())) console.log(`${name} (${aspect}) ${fault}`);
    }
  }
} finally {
  await browser.close();
  await server.close();
  rmSync(folder, { recursive: true });
}
