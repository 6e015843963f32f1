import type { Phone } from '../../e2e/game.ts';
import { enterCity } from './enterCity.ts';
import { countersOf, type Game } from './measure.ts';

const STRETCHES = 5;
const TIMES = 40;

/** Runs in the page: counts the textures on the graphics card. */
const COUNT = `{
  globalThis.textures = 0;
  const card = WebGL2RenderingContext.prototype;
  const { createTexture, deleteTexture } = card;
  card.createTexture = function () { textures++; return createTexture.call(this); };
  card.deleteTexture = function (texture) { if (this.isTexture(texture)) textures--; deleteTexture.call(this, texture); };
}`;

/**
 * What a screen takes it gives back. What is kept on purpose, or loaded ahead meanwhile, comes in one stretch of visits;
 * what is left behind comes in each.
 */
export async function openAndClose(game: Game) {
  const phone = await enterCity(game, { script: COUNT });
  const held = await holdings(phone);
  const found: Awaited<ReturnType<typeof held>>[] = [];
  for (let stretch = 0; stretch <= STRETCHES; stretch++) {
    await visitBag(phone, TIMES);
    found.push(await held());
  }
  await phone.page.context().close();
  const left = found.slice(1).map(({ textures }, index) => textures - found[index]!.textures);
  return {
    [`textures left by each ${TIMES} visits to the bag (0)`]: Math.min(...left),
    [`heap after ${STRETCHES * TIMES} of them, against before (1)`]: found.at(-1)!.heap / found[0]!.heap,
  };
}

async function visitBag(phone: Phone, times: number) {
  for (let time = 0; time < times; time++) {
    await phone.tap('MainCityView', 'boxBar.背包');
    await phone.sees('BagView');
    await phone.tap('BagView', 'btnClose');
    await phone.sees('MainCityView');
  }
}

async function holdings({ page }: Phone) {
  const counters = await countersOf(page);
  const session = await page.context().newCDPSession(page);
  return async () => {
    // Closed screens fade out first.
    await page.waitForTimeout(1500);
    await session.send('HeapProfiler.collectGarbage');
    const { JSHeapUsedSize } = await counters();
    return { heap: JSHeapUsedSize!, textures: await page.evaluate<number>('textures') };
  };
}
