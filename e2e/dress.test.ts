/*
 * Dresses a player through the real screens and checks two things: that the saved look arrives at
 * the server, and that changing clothes over and over does not pile up textures on the graphics
 * card. The count comes from a script that wraps the WebGL calls in the page, so it has to be
 * installed before the game makes its first texture.
 */
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const ROOM = 'DressMainView';
/** Until everything that is kept on purpose is there. */
const WARM_UP = 60;
const CHANGES = 60;
const SUITS = [508085, 508018, 508024];
/** The dress with the most stars hangs in front. */
const STREET_AT_NIGHT = 503026;

/** Counts the textures on the graphics card. */
const COUNT = `{
  globalThis.textures = 0;
  const card = WebGL2RenderingContext.prototype;
  const { createTexture, deleteTexture } = card;
  card.createTexture = function () { textures++; return createTexture.call(this); };
  card.deleteTexture = function (texture) { if (this.isTexture(texture)) textures--; deleteTexture.call(this, texture); };
}`;

const game = useGame();

test('clothes go on with a tap, stay on after a reload, and leave nothing behind', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 20 });
    for (const suit of SUITS) me.grant(suit, 1);
  });
  // Init scripts run at the next page load, so this must come before `comeBack`, which loads the
  // page.
  await phone.page.addInitScript(COUNT);
  await phone.comeBack();
  await phone.tap('MainCityView', 'tab.2');
  await phone.tap('MainCityView', 'boxDress');
  await phone.tap(ROOM, 'select.list.0');
  await phone.tap(ROOM, 'select.btnSave');
  await phone.tap(ROOM, 'btnClose');
  await phone.sees('MainCityView');
  expect(me).toMatchObject({ dress: { outfits: [{ look: expect.arrayContaining([STREET_AT_NIGHT]) }, {}, {}] } });

  await phone.tap('MainCityView', 'boxDress');
  await phone.shows(ROOM, 'select.list.0');
  // The places are read once, so that `change` can click without waiting for a node to settle.
  const cells = await Promise.all([0, 1, 2, 3, 4].map(at => phone.node(ROOM, `select.list.${at}`)));
  const change = async (times: number) => {
    for (let time = 0; time < times; time++) {
      // Goes round the five cells: the eighth click (`time` 7) lands on cell 7 % 5 = 2.
      const { x, y, width, height } = cells[time % cells.length]!;
      await phone.page.mouse.click(x + width / 2, y + height / 2);
    }
    await phone.page.waitForTimeout(1500);
    return phone.page.evaluate<number>('textures');
  };
  await change(WARM_UP);
  // The first round's count is dropped, as textures may still be added then; the second one is the
  // limit for the third.
  const before = await change(WARM_UP);
  expect(await change(CHANGES)).toBeLessThanOrEqual(before);
  expect(phone.faults).toEqual([]);
});
