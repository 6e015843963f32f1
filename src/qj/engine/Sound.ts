/*
 * Plays decoded files through one shared audio context, made when the first sound is started.
 * Effects and music both go through `start`; `music` remembers the wanted piece even while it is
 * muted or still loading, and gets its source once that plays.
 */
import { Res } from './Res';
import { recall } from './recall';

/** Music and effects. Browsers stay silent until the first touch; music starts then. */
export class Sound {
  private static context: AudioContext | null = null;
  private static buffers = new Map<string, Promise<AudioBuffer>>();
  private static music: { path: string; source?: AudioBufferSourceNode } | null = null;
  private static musicOff = false;

  static soundMuted = false;

  static get musicMuted() {
    return Sound.musicOff;
  }
  static set musicMuted(value: boolean) {
    Sound.musicOff = value;
    const path = Sound.music?.path;
    if (!path) return;
    // Stopping clears `music`; otherwise `playMusic` would return at once for the same path. After
    // unmuting, the piece starts from its beginning.
    Sound.stopMusic();
    Sound.playMusic(path);
  }

  static playSound(path: string) {
    if (!Sound.soundMuted) Sound.start(path, false).catch(() => {});
  }

  /** Plays until another piece or `stopMusic`. */
  static playMusic(path: string) {
    if (Sound.music?.path === path) return;
    Sound.stopMusic();
    const music: typeof Sound.music = { path };
    Sound.music = music;
    if (Sound.musicOff) return;
    Sound.start(path, true).then(
      source => {
        // Objects are compared, not paths: muting and unmuting during a load asks for the same
        // path twice, and only the latest request may keep playing.
        if (Sound.music === music) music.source = source;
        else source?.stop();
      },
      () => {},
    );
  }

  static stopMusic() {
    Sound.music?.source?.stop();
    Sound.music = null;
  }

  private static async start(path: string, loop: boolean) {
    if (typeof AudioContext === 'undefined') return undefined;
    Sound.context ??= wake(new AudioContext());
    const { context } = Sound;
    const buffer = recall(Sound.buffers, path, () => load(context, path));
    // A failed load is forgotten, so that the next call tries again.
    buffer.catch(() => Sound.buffers.delete(path));
    // A source node can be started only once, so each play makes its own.
    const source = context.createBufferSource();
    source.buffer = await buffer;
    source.loop = loop;
    source.connect(context.destination);
    source.start();
    return source;
  }
}

function wake(context: AudioContext) {
  const resume = () => context.resume();
  addEventListener('pointerup', resume, { once: true });
  document.addEventListener('visibilitychange', () => (document.hidden ? context.suspend() : context.resume()));
  return context;
}

async function load(context: AudioContext, path: string) {
  const reply = await fetch(Res.url(path));
  return context.decodeAudioData(await reply.arrayBuffer());
}
