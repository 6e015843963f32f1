import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CmdCode } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type * as inPage from '@/workbench/truth';
import { buildSamples, sampled, visitSamples } from '../tools/lib/samples.ts';
import { launch } from './game';

declare const truth: typeof inPage;

const folder = mkdtempSync(join(tmpdir(), 'samples-'));
let browser: Browser;

beforeAll(async () => {
  [browser] = await Promise.all([launch(), buildSamples(join(folder, 'pages'))]);
});
afterAll(async () => {
  await browser.close();
  rmSync(folder, { recursive: true });
});

/** Counts of today, by the words around them. */
function countsIn(texts: readonly string[] = []) {
  const counts: Record<string, string[]> = {};
  for (const text of texts.filter(text => /今[日天]|本日/.test(text))) {
    const words = text.replace(/\d+/g, '#');
    counts[words] = [...(counts[words] ?? []), text].sort();
  }
  return counts;
}

/** Where much begins anew with the day, or ends with an activity. `SAMPLES=all` takes all features: that takes minutes. */
const FEATURES = [
  ...['blessLottery', 'collectWord', 'cyclicityActivity', 'feast', 'flop', 'furnitureLottery', 'glazedPagoda'],
  ...['home', 'observatory', 'recharge', 'soulmateHoney', 'treasure', 'welfare'],
];
const chosen = process.env.SAMPLES === 'all' ? sampled() : FEATURES;

/** Every screen of the samples of a feature, those that others took the place of excepted, lives through it. */
test.concurrent.each(chosen)('%s stays true when the day changes, and when every activity ends', async feature => {
  const faults: string[] = [];
  let now = '';
  const viewport = { width: 375, height: 667 };
  const onFault = (text: string) => now && faults.push(`${now}: ${text}`);
  await visitSamples(browser, feature, { folder, viewport, onFault }, async ({ page, server, names, open }) => {
    const { world } = server;
    const player = [...world.players.values()].find(({ session }) => session?.socket)!;
    await page.evaluate(() => truth.closeEyes());
    for (const name of names) await open(name, true).catch(() => {});
    await page.evaluate(() => truth.quiet());

    now = 'midnight';
    world.moveClock(TimerUtils.zeroPoint(world.now) + TimerUtils.oneDayMilliseconds - world.now);
    await page.evaluate(() => truth.quiet());
    const seen = await page.evaluate(() => truth.readScreens());
    now = '';
    await page.evaluate(() => truth.openAnew());
    await page.evaluate(() => truth.quiet());
    const anew = await page.evaluate(() => truth.readScreens());
    for (const [screen, texts] of Object.entries(anew)) {
      const [old, today] = [countsIn(seen[screen]), countsIn(texts)];
      for (const words in today)
        if (old[words] && `${old[words]}` !== `${today[words]}`)
          faults.push(`${screen} says ${old[words]} instead of ${today[words]}`);
    }

    now = 'the end';
    world.change(player, () => {
      for (const { activityId } of activitiesOf(player)) player.push(CmdCode.DynamicActivityDeleteBc, { activityId });
    });
    await page.evaluate(() => truth.quiet());
    await page.evaluate(() => truth.renew());
    await page.evaluate(() => truth.quiet());
  });
  expect(faults).toEqual([]);
});
