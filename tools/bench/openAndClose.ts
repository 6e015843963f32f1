import type { Phone } from '../../e2e/game.ts';
import { enterCity } from './enterCity.ts';
import { countersOf, type Game } from './measure.ts';

const TIMES = 200;
/** Until everything that is kept on purpose is there. */
const WARM_UP = 50;

/** Runs in the page: counts the textures on the graphics card. */
const COUNT = `{
  globalThis.textures = 0;
  const card = WebGL2RenderingContext.prototype;
  const { createTexture, deleteTexture } = card;
  card.createTexture = function () { textures++; return createTexture.call(this); };
  card.deleteTexture = function (texture) { if (this.isTexture(texture)) textures--; deleteTexture.call(this, texture); };
}`;

/** What a screen takes it gives back. */
export async function openAndClose(game: Game) {
  const phone = await enterCity(game, { script: COUNT });
  const held = await holdings(phone);
  await visitBag(phone, WARM_UP);
  const before = await held();
  await visitBag(phone, TIMES);
  const after = await held();
  await phone.page.context().close();
  return {
    [`textures left by ${TIMES} visits to the bag (0)`]: after.textures - before.textures,
    'heap after them, against before (1)': after.heap / before.heap,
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
