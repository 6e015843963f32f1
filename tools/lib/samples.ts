import { existsSync, mkdtempSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import { startServer } from '../../server/main.ts';
import { sameDay } from './sameDay.ts';

declare const samples: Promise<{ names: string[]; open(name: string, keeps?: boolean): Promise<void> }>;

const VIEWS = 'src/game/view';
const PATIENCE_MS = 60_000;

/** The features that keep samples. */
export const sampled = () => readdirSync(VIEWS).filter(feature => existsSync(`${VIEWS}/${feature}/samples.ts`));

/** The page that opens them. */
export const buildSamples = (outDir: string) =>
  build({ logLevel: 'error', build: { outDir, minify: false, rolldownOptions: { input: 'play.html' } } });

interface Visit {
  page: Page;
  server: Awaited<ReturnType<typeof startServer>>;
  names: string[];
  /** Closes the last one, unless the new one is to stand over it. */
  open(name: string, keeps?: boolean): Promise<void>;
}

interface Place {
  /** Where the built page lies, and where cities may. */
  folder: string;
  viewport: { width: number; height: number };
  onFault(text: string): void;
}

/** Each feature has a city of its own, for samples move its clock, and a new player, who goes through them in their order. */
export async function visitSamples(
  browser: Browser,
  feature: string,
  { folder, viewport, onFault }: Place,
  task: (visit: Visit) => Promise<void>,
) {
  const pages = join(folder, 'pages');
  const dataDir = mkdtempSync(join(folder, `${feature}-`));
  const server = await startServer({ port: 0, dataDir, clock: sameDay(), pages, residents: 30, testers: true });
  const page = await browser.newPage({ viewport });
  page.on('pageerror', fault => onFault(`${fault.stack}`));
  page.on('console', message => message.type() === 'error' && onFault(message.text()));
  try {
    await page.goto(`http://127.0.0.1:${server.port}/play.html?${feature}`);
    const names = await page.evaluate(async () => (await samples).names);
    const open = (name: string, keeps = false) =>
      Promise.race([
        page.evaluate(async ([name, keeps]) => (await samples).open(name, keeps), [name, keeps] as const),
        setTimeout(PATIENCE_MS).then(() => Promise.reject('it takes too long')),
      ]);
    await task({ page, server, names, open });
  } finally {
    await page.close();
    await server.close();
  }
}
