import { UserLocalStore } from '@/data/UserLocalStore';
import { beginSeen } from '@/qj/engine/ahead';
import type { EffectName } from './effects';
import type { PieceName } from './music';
import type { Player } from './player';

/** What comes this soon after another effect belongs to the same event. */
const SAME_EVENT_MS = 60;
const GIVE_WAY_MS = 24;
const OFF = 'false';

/** What the player hears, by name. Nothing is loaded or computed before the first touch. */
export class Sound {
  private static player: Player | null = null;
  /** The music that each open screen asked for; the youngest one plays. */
  private static asked = new Map<string, PieceName | null>();
  private static playedAt = 0;
  private static waiting: ReturnType<typeof setTimeout> | undefined;

  static play(name: EffectName) {
    beginSeen(() => {
      clearTimeout(Sound.waiting);
      Sound.playedAt = Date.now();
      if (Sound.effectsOn) Sound.player?.playEffect(name);
    });
  }

  /** For taps and windows: gives way to whatever else sounds at the same moment. */
  static playUnlessOther(name: EffectName) {
    if (Date.now() - Sound.playedAt < SAME_EVENT_MS) return;
    clearTimeout(Sound.waiting);
    Sound.waiting = setTimeout(() => Sound.play(name), GIVE_WAY_MS);
  }

  /** Plays until the screen of that NAME closes or another one asks; null is silence. */
  static playMusic(piece: PieceName | null, screen: string) {
    beginSeen(() => {
      Sound.asked.delete(screen);
      Sound.asked.set(screen, piece);
      Sound.followMusic();
    });
  }

  /** The music from before the screen goes on. */
  static endMusic(screen: string) {
    if (Sound.asked.delete(screen)) Sound.followMusic();
  }

  static get musicOn() {
    return UserLocalStore.get(UserLocalStore.MUSIC_KEY) !== OFF;
  }
  static set musicOn(on: boolean) {
    UserLocalStore.set(UserLocalStore.MUSIC_KEY, on);
    Sound.followMusic();
  }

  static get effectsOn() {
    return UserLocalStore.get(UserLocalStore.SOUND_KEY) !== OFF;
  }
  static set effectsOn(on: boolean) {
    UserLocalStore.set(UserLocalStore.SOUND_KEY, on);
  }

  /** Browsers stay silent until somebody touches the page, which may have been on the login screen. */
  static wakeByTouch() {
    if (navigator.userActivation?.hasBeenActive) Sound.wake();
    else addEventListener('pointerup', () => Sound.wake(), { once: true });
  }

  private static async wake() {
    const { Player } = await import('./player');
    Sound.player = new Player();
    Sound.followMusic();
    if (Sound.effectsOn) Sound.player.prepare();
  }

  private static followMusic() {
    const piece = [...Sound.asked.values()].at(-1) ?? null;
    Sound.player?.playMusic(Sound.musicOn ? piece : null);
  }
}
