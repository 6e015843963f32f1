import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { chromium } from 'playwright-core';
import { CHROMIUM_ARGS, findChromium } from './lib/chromium.ts';
import { buildSamples, sampled, visitSamples } from './lib/samples.ts';

/**
 * `npm run shots talent item/reward` writes pictures of one feature and of one sample to `shots/`, without names of all,
 * and tells what is cut, overlaps or lies outside the stage.
 */
const ASPECTS = { phone: [750, 1625], wide: [1000, 1334], tall: [750, 1750] } as const;
/** What tall phones keep of the screen for the camera and for a bar of their own. */
const BARS = { top: 113, bottom: 65 };
const OUT = 'shots';
/** Until pictures have come and windows have popped up; then until they have found their places on another screen. */
const OPEN_MS = 900;
const RESIZE_MS = 300;

declare const audit: () => Promise<string[]>;

const wanted = process.argv.slice(2);
const isWanted = (name: string) =>
  !wanted.length || wanted.some(part => `${name}/`.startsWith(`${part.replace(/\/$/, '')}/`));
const features = sampled().filter(feature => !wanted.length || wanted.some(part => part.split('/')[0] === feature));
if (!features.length) console.log(`There are samples of ${sampled().join(', ')}`);

const folder = mkdtempSync(join(tmpdir(), 'shots-'));
await buildSamples(join(folder, 'pages'));
const browser = await chromium.launch({ executablePath: findChromium(), args: CHROMIUM_ARGS });
try {
  const workers = Math.max(Math.floor(availableParallelism() / 2), 1);
  const work = async () => {
    for (let feature = features.shift(); feature; feature = features.shift()) {
      await shoot(feature).catch(fault => console.error(`${feature} does not start: ${fault}`));
    }
  };
  await Promise.all(Array.from({ length: workers }, work));
} finally {
  await browser.close();
  rmSync(folder, { recursive: true });
}

function shoot(feature: string) {
  const [width, height] = ASPECTS.phone;
  const viewport = { width, height };
  const onFault = (text: string) => console.error(`${feature}: ${text}`);
  return visitSamples(browser, feature, { folder, viewport, onFault }, async ({ page, names, open }) => {
    const devtools = await page.context().newCDPSession(page);
    const turn = async (aspect: string, [width, height]: readonly [number, number]) => {
      const insets = aspect === 'wide' ? {} : BARS;
      await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets });
      await page.setViewportSize({ width, height });
    };
    for (const name of names.filter(isWanted)) {
      await turn('phone', ASPECTS.phone);
      try {
        await open(name);
      } catch (fault) {
        console.log(`${name} does not open: ${fault}`);
        continue;
      }
      await page.waitForTimeout(OPEN_MS);
      for (const [aspect, size] of Object.entries(ASPECTS)) {
        await turn(aspect, size);
        await page.waitForTimeout(RESIZE_MS);
        const file = `${OUT}/${name}-${aspect}.png`;
        mkdirSync(dirname(file), { recursive: true });
        await page.screenshot({ path: file });
        for (const fault of await page.evaluate(() => audit())) console.log(`${name} (${aspect}) ${fault}`);
      }
    }
  });
}
