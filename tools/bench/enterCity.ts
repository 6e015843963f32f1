import type { Citizen } from '@server/city';
import { settle } from '@server/residents';
import type { Game } from './measure.ts';

const BEYOND_ALL_LESSONS = 1e9;

/** A phone in a city where all shops are open, with the tutorial behind it. `script` runs in its page before the game. */
export async function enterCity(game: Game, reducedMotion: 'reduce' | null = null, script = '') {
  const phone = await game.newPhone();
  await phone.page.emulateMedia({ reducedMotion });
  await phone.consent();
  await phone.register();
  const { world } = game.server;
  const me = [...world.players.values()].at(-1)!;
  settle(world, 1);
  const { level, industries, furniture, furnitureSlots } = [...world.players.values()].at(-1) as Citizen;
  const grown = structuredClone({ level, industries, furniture, furnitureSlots });
  world.change(me, () => Object.assign(me, grown, { guideRefId: BEYOND_ALL_LESSONS }));
  await phone.page.addInitScript(script);
  await phone.page.reload();
  await phone.tap('LoginView', 'btnLogin');
  await phone.shows('MainCityView', 'lbName');
  return phone;
}
