/*
 * Tests the drawing engine on the workbench page, without the game or its server. All tests share
 * one page, so each opens the view it needs and has to tidy up what it adds to the stage. Two
 * measures carry most of them: `drawn`, a counter put around the renderer, and `look`, which waits
 * until that counter rests and takes a screenshot. A test of the picture typically looks, disturbs
 * something, lets it be drawn again and compares the two screenshots.
 */
import { type Browser, chromium, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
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
  // Puts the engine's exports where later code strings can reach them as `engine`. The import
  // gives the same module instance as the one the page runs on if its address is the same, so
  // state such as `Glyphs` is shared.
  await inPage(`import('/src/qj/engine/index.ts').then(engine => Object.assign(globalThis, { engine }))`);
  // Counts each call of `render`. The original is bound first, because it is called without its
  // renderer.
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
  // The click above hits the middle of this box: 165 + 190 / 2 = 260 and 150 + 38 / 2 = 169.
  expect(await element.boundingBox()).toMatchObject({ x: 165, y: 150, width: 190, height: 38 });
  await element.pressSequentially('林小满');
  await element.press('Enter');
  expect(await element.count()).toBe(0);
  expect(await inPage(`workbench.shown.children.find(node => 'prompt' in node).text`)).toBe('林小满');
});

test('a field that goes while somebody writes takes its keyboard along, and changes nothing', async () => {
  await inPage(`workbench.open('widgets')`);
  await inPage(`(() => {
    const field = workbench.shown.children.find(node => 'prompt' in node);
    field.onChange = () => { throw new Error('late'); };
    field.focus();
  })()`);
  await page.locator('#stage input').pressSequentially('林');
  await inPage(`workbench.open('widgets')`);
  expect(await page.locator('#stage input').count()).toBe(0);
});

test('screens that were opened and closed leave no textures behind', async () => {
  const textures = () =>
    inPage<number>('Object.values(Stage.it.renderer.texture._managedTextures.items).filter(Boolean).length');
  const openAll = async () => {
    for (const view of ['texts', 'widgets', 'buttons']) await inPage(`workbench.open('${view}')`);
  };
  // The first round brings in what may stay cached. Both counts are taken after the same last
  // view, so they can be compared.
  await openAll();
  const before = await textures();
  for (let round = 0; round < 5; round++) await openAll();
  expect(await textures()).toBe(before);
});

describe('the picture', () => {
  let faults: string[];
  /** What is to be seen once nothing is drawn any more. */
  const look = async () => {
    // Stops when two readings 300 ms apart agree. The odd start values make the loop run at least
    // once; if the counter goes 0, 40, 42, 42, the picture is taken after the third wait.
    for (let before = -1, now = 0; before !== now; ) {
      before = now;
      await page.waitForTimeout(300);
      now = await inPage<number>('drawn');
    }
    return (await page.screenshot()).toString('base64');
  };

  /** The phone takes the graphics memory, and gives it back. */
  const forget = () =>
    inPage(`(async () => {
      const card = Stage.it.renderer.gl.getExtension('WEBGL_lose_context');
      card.loseContext();
      await new Promise(done => setTimeout(done, 100));
      card.restoreContext();
    })()`);

  beforeEach(async () => {
    faults = [];
    // The page outlives each test. An old listener would write into the same `faults` variable,
    // and one error would be listed twice.
    page.removeAllListeners('pageerror');
    page.on('pageerror', fault => faults.push(fault.message));
    await inPage(`workbench.open('lists')`);
  });

  // Each row gives a name and the code that makes the letters be drawn anew. The last one fills
  // the store of letters with 1000 large characters, placed at y 2000, outside the screenshot.
  test.each([
    ['a font has come', 'engine.Glyphs.renew()'],
    ['the phone was turned', '(() => { Stage.it.sharpness = 0.7; Stage.it.sharpness = 2; })()'],
    [
      'many others were written',
      `(async () => {
        const many = Array.from({ length: 1000 }, (_, i) => String.fromCharCode(0x4e00 + i)).join('');
        const text = Object.assign(new engine.HtmlLabel(), { y: 2000, innerHTML: '<font size=100>' + many });
        Stage.it.addChild(text);
        await new Promise(done => setTimeout(done, 300));
        text.destroy();
      })()`,
    ],
  ])('comes back as it was, also that of lists in lists, when its letters were drawn anew: %s', async (_, renew) => {
    const before = await look();
    const generation = await inPage<number>('engine.Glyphs.generation');
    // The screen is off the stage while the letters change, so it has to find out by itself, when
    // it returns, that what it had prepared is out of date.
    await inPage('Stage.it.removeChild(workbench.shown)');
    await look();
    await inPage(renew);
    await look();
    await inPage('Stage.it.addChild(workbench.shown)');
    expect([(await look()) === before, faults]).toEqual([true, []]);
    // Without this the test could pass although nothing was renewed, since an undisturbed picture
    // is equal, too.
    expect(await inPage('engine.Glyphs.generation')).toBeGreaterThan(generation);
  });

  test('that breaks off is told, and drawn again', async () => {
    const before = await look();
    // Within a list, where its parts are cut.
    await inPage(`(() => {
      const { renderer } = Stage.it, { batch } = renderer.renderPipes;
      batch.execute = () => {
        if (!renderer.gl.isEnabled(renderer.gl.SCISSOR_TEST)) return;
        delete batch.execute;
        throw new Error('broke off');
      };
      engine.Frame.redraw();
    })()`);
    expect([(await look()) === before, faults]).toEqual([true, ['broke off']]);
  });

  test('lacks one node that fails, and no other', async () => {
    const lines = `workbench.shown.children[0].cells`;
    await inPage(`${lines}[0].visible = false`);
    // What the picture should be: the first line hidden, all others there. Below, the same line is
    // visible again but each of its words fails.
    const without = await look();
    await inPage(`(() => {
      const [line] = ${lines};
      line.visible = true;
      for (const word of line.cells) word.prepare = () => { throw new Error('no such word'); };
      engine.Glyphs.renew();
    })()`);
    // The set folds repeats together, since several words fail with the same message and may do so
    // in more than one drawing.
    expect([(await look()) === without, new Set(faults)]).toEqual([true, new Set(['no such word'])]);
  });

  // A second try would compare two wrong pictures.
  test('is the same once the graphics card has forgotten all, in a new list, too', { retry: 0 }, async () => {
    // Twelve badges, six to a row, fill two rows. Called before and after the loss, it builds a
    // fresh list each time.
    const openBadges = () =>
      inPage(`(async () => {
        await workbench.open('buttons');
        const list = Object.assign(new engine.List(), { width: 750, height: 300, repeatX: 6 });
        list.cell = () => Object.assign(new engine.Image(), { width: 120, height: 120 });
        list.renderHandler = (cell, _, badge) => { cell.skin = 'ui/guild/badge/' + badge + '.png'; };
        list.array = Array.from({ length: 12 }, (_, i) => i + 1);
        workbench.shown.addChild(list);
      })()`);
    await openBadges();
    const before = await look();
    await forget();
    await openBadges();
    await expect.poll(look).toBe(before);
    expect(faults).toEqual([]);
  });

  test('lacks one picture that can not be had again when the graphics card has forgotten all, until it can', async () => {
    await inPage(`workbench.open('buttons')`);
    const before = await look();
    let misses = 0;
    // Set up after the view has loaded, so it counts what is fetched again. The first request sees
    // `misses` at 0 and gets a 503; the second sees 1 and goes through.
    await page.route('**/atlas/**/kit*.webp', route => (misses++ ? route.continue() : route.fulfill({ status: 503 })));
    await forget();
    const drawn = await inPage<number>('drawn');
    await expect.poll(() => inPage('drawn')).toBeGreaterThan(drawn);
    // Something has been drawn although the one request so far has failed. The counter ends at 2:
    // one failure and one successful retry.
    expect(misses).toBe(1);
    await expect.poll(look).toBe(before);
    expect([misses, faults]).toEqual([2, []]);
  });

  test('does not wait for one that is late when the graphics card has forgotten all', async () => {
    await inPage(`workbench.open('buttons')`);
    const before = await look();
    let bring = () => {};
    const isLate = new Promise<void>(come => {
      bring = come;
    });
    // Holds the requests back until `bring` is called. The route added last is asked first, so the
    // one of the test before does not interfere.
    await page.route('**/atlas/**/kit*.webp', route => isLate.then(() => route.continue()));
    await forget();
    const drawn = await inPage<number>('drawn');
    await expect.poll(() => inPage('drawn')).toBeGreaterThan(drawn);
    // What turns grey meanwhile has no colours yet that it could be made from.
    await inPage(`workbench.shown.addChild(Object.assign(new engine.Image(), { skin: 'btn-red', gray: true }))`);
    // True as soon as any value in the grey picture's pixel data is not zero, so it stays false
    // while there is nothing to make the grey from.
    const isGreySeen = () => inPage(`workbench.shown.children.at(-1).quads[0].texture.source.resource.some(Boolean)`);
    expect([(await look()) === before, await isGreySeen()]).toEqual([false, false]);
    bring();
    await expect.poll(isGreySeen).toBe(true);
    // `before` was taken without the grey button, so it must go before the pictures are compared.
    await inPage('workbench.shown.children.at(-1).destroy()');
    await expect.poll(look).toBe(before);
    expect(faults).toEqual([]);
  });

  test('keeps its letters whatever somebody writes beside them', async () => {
    await inPage(`workbench.open('texts')`);
    const before = await look();
    // Tall piles of combining marks, a very wide ligature and a sign that takes two UTF-16 units:
    // letters whose size or length is out of the ordinary and could spoil their neighbours.
    for (const char of [
      `哈${'\u0301\u0489'.repeat(15)}`,
      `a${'\u0301'.repeat(400)}`,
      '\uFDFD',
      '\u{1242B}',
      `ก${'็'.repeat(40)}`,
    ]) {
      await inPage(
        `Stage.it.addChild(Object.assign(new engine.Label(), { style: 'body', y: 2000, text: ${JSON.stringify(char)} }))`,
      );
    }
    await look();
    // The five labels are the last children of the stage, one for each string above; a change to
    // that list must change this number.
    await inPage(`(() => { for (const text of Stage.it.children.slice(-5)) text.destroy(); })()`);
    expect([(await look()) === before, faults]).toEqual([true, []]);
  });
});
