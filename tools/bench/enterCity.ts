import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import type { Game } from './measure.ts';

interface CityOptions {
  /** Nobody walks there, and no shop earns. */
  still?: boolean;
  /** Runs in the page before the game. */
  script?: string;
}

/** A phone in a city with the tutorial behind it, grown like the best one in the neighbourhood unless it is still. */
export async function enterCity(game: Game, { still = false, script = '' }: CityOptions = {}) {
  const phone = await game.newPhone();
  await phone.page.emulateMedia({ reducedMotion: still ? 'reduce' : null });
  await phone.consent();
  await phone.register();
  const { world } = game.server;
  const me = [...world.players.values()].at(-1)!;
  const best = [...world.players.values()].sort((one, other) => other.level - one.level)[0]!;
  const { level, industries, furniture, furnitureSlots } = best;
  const grown = !still && structuredClone({ level, industries, furniture, furnitureSlots });
  const atHome = { guideRefId: GuideRefMgr.it.lastStep, activityNoticeSwitch: false };
  world.change(me, () => Object.assign(me, grown, atHome));
  await phone.page.addInitScript(script);
  await phone.comeBack();
  return phone;
}
