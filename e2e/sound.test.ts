/*
 * Counts what a page plays by wrapping AudioContext: each source that is started leaves its length
 * in a list, and five seconds divide effects from music. The wrapper is added as the game is set
 * up, and the test begins with a reload so that it is in place before the page's own scripts.
 */
import { expect, test } from 'vitest';
import type { Phone } from './game';
import { useGame } from './useGame';

declare const heard: number[];

let phone: Phone;

useGame(async game => {
  phone = await game.newPhone();
  await phone.page.addInitScript(() => {
    Object.assign(globalThis, { heard: [] });
    const { createBufferSource } = AudioContext.prototype;
    AudioContext.prototype.createBufferSource = function () {
      const source = createBufferSource.call(this);
      const start = source.start.bind(source);
      source.start = when => {
        // Noted before the real start, when the buffer has to be set for its length to be read.
        heard.push(source.buffer!.duration);
        start(when);
      };
      return source;
    };
  });
});

/** Phrases of music last longer than any effect. */
const effects = () => phone.page.evaluate(() => heard.filter(seconds => seconds < 5).length);
const music = () => phone.page.evaluate(() => heard.filter(seconds => seconds > 5).length);
const soon = { timeout: 30_000 };

test('the city has its tune and taps sound, until the player switches them off', async () => {
  await phone.page.reload();
  await phone.shows('UserRightsDialog', 'btnAgree');
  expect(await effects()).toBe(0);
  await phone.consent();
  await phone.register();
  await expect.poll(effects, soon).toBeGreaterThan(0);
  await expect.poll(music, soon).toBeGreaterThan(0);

  await phone.page.evaluate(() => localStorage.setItem('SoundKey', 'false'));
  // The reload also empties the list, so the counts below hold only what sounds after the switch.
  await phone.page.reload();
  await phone.tap('LoginView', 'btnLogin');
  await expect.poll(music, soon).toBeGreaterThan(0);
  // Music was awaited first, which proves that the page can be heard; only then does 0 mean that
  // the taps were silent.
  expect([await effects(), phone.faults]).toEqual([0, []]);
});
