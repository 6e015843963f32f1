import { type Browser, chromium, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CHROMIUM_ARGS, findChromium } from '../tools/lib/chromium';

let server: ViteDevServer;
let browser: Browser;
let page: Page;

/** Runs in the page, where the workbench has put its things. */
const inPage = <T>(code: string) => page.evaluate(code) as Promise<T>;

beforeAll(async () => {
  server = await createServer({ server: { host: '127.0.0.1', port: 0, hmr: false, watch: null }, logLevel: 'error' });
  await server.listen();
  browser = await chromium.launch({ executablePath: findChromium(), args: [...CHROMIUM_ARGS, '--no-sandbox'] });
  page = await browser.newPage({ viewport: { width: 375, height: 667 }, deviceScaleFactor: 2 });
  await page.goto(`${server.resolvedUrls!.local[0]}workbench.html?view=widgets&w=375&h=667`);
  await page.waitForFunction('globalThis.workbench');
  await inPage('workbench.ready');
  await inPage(`(() => {
    const { renderer } = Stage.it, render = renderer.render.bind(renderer);
    globalThis.drawn = 0;
    renderer.render = scene => { drawn++; render(scene); };
  })()`);
});

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

test('a still screen draws nothing', async () => {
  await page.waitForTimeout(300);
  const before = await inPage('drawn');
  await page.waitForTimeout(500);
  expect(await inPage('drawn')).toBe(before);
});

test('what is written in a field arrives, and the field follows the scale of the stage', async () => {
  await page.mouse.click(260, 169);
  const element = page.locator('#stage input');
  expect(await element.boundingBox()).toMatchObject({ x: 165, y: 150, width: 190, height: 38 });
  await element.pressSequentially('林小满');
  await element.press('Enter');
  expect(await element.count()).toBe(0);
  expect(await inPage(`workbench.shown.children.find(node => 'prompt' in node).text`)).toBe('林小满');
});

test('screens that were opened and closed leave no textures behind', async () => {
  const textures = () =>
    inPage<number>('Object.values(Stage.it.renderer.texture._managedTextures.items).filter(Boolean).length');
  const openAll = async () => {
    for (const view of ['texts', 'widgets', 'buttons']) await inPage(`workbench.open('${view}')`);
  };
  await openAll();
  const before = await textures();
  for (let round = 0; round < 5; round++) await openAll();
  expect(await textures()).toBe(before);
});

test('what was off the stage while letters were drawn anew comes back with the new ones', async () => {
  const faults: Error[] = [];
  page.on('pageerror', fault => faults.push(fault));
  await inPage(`workbench.open('widgets')`);
  await inPage('Stage.it.removeChild(workbench.shown)');
  await inPage('Stage.it.sharpness = 0.7');
  await page.waitForTimeout(1200);
  await inPage('Stage.it.addChild(workbench.shown)');
  await page.waitForTimeout(200);
  expect(faults).toEqual([]);
});
