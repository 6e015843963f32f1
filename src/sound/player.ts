/*
 * Plays effects and music through one AudioContext, with a gain node as the bus of each. An effect
 * is rendered on first use, kept as a promise, and started if it is ready in time. Music runs in
 * an endless loop that schedules one phrase after another on a deck, a gain node of its own.
 * Changing the piece replaces the deck, and that is how the old loop learns that it must end.
 */
import { recall } from '@/qj/engine/recall';
import { EFFECTS, type Effect, type EffectName, effectTake } from './effects.ts';
import { PIECES, type Piece, type PieceName, phraseSeconds, phraseTake } from './music.ts';
import { render } from './synth.ts';

const MOST_VOICES = 8;
const SOONEST_REPEAT = 0.045;
const LATEST_EFFECT = 0.3;
const FADE_SECONDS = 0.7;
const AHEAD_SECONDS = 4;

/** Plays what is computed here. Browsers stay silent until the first tap. */
export class Player {
  private context = new AudioContext();
  private musicBus = this.bus(0.4);
  private effectBus = this.bus(0.8);
  private effects = new Map<EffectName, Promise<AudioBuffer>>();
  /** Where each piece goes on when it returns, so that its beginning does not wear out. */
  private bookmarks = new Map<PieceName, number>();
  private lastPlayed = new Map<EffectName, number>();
  private voices = 0;
  private piece: PieceName | null = null;
  private deck: GainNode | null = null;

  constructor() {
    document.addEventListener('visibilitychange', () => this.follow());
    addEventListener('pointerup', () => this.follow());
    this.follow();
  }

  async playEffect(name: EffectName) {
    const asked = this.context.currentTime;
    // The default of -1 lets a first effect pass even when the context's clock stands at 0, since
    // 0 - (-1) is 1 and above 0.045.
    if (this.voices >= MOST_VOICES || asked - (this.lastPlayed.get(name) ?? -1) < SOONEST_REPEAT) return;
    this.lastPlayed.set(name, asked);
    // Counted before the wait, so that effects still being rendered take up a voice too.
    this.voices++;
    const buffer = await this.effect(name).catch(() => null);
    // An effect that took over 0.3 seconds to render would no longer fit what is seen, so it is
    // dropped; its buffer stays for next time.
    const late = this.context.currentTime - asked > LATEST_EFFECT;
    if (buffer && !late) await this.sound(buffer, EFFECTS[name]);
    this.voices--;
  }

  /** Renders beforehand what should sound without delay the first time. */
  async prepare(names: EffectName[]) {
    for (const name of names) await this.effect(name);
  }

  /** Fades from the piece that plays to this one; null is silence. */
  playMusic(name: PieceName | null) {
    if (name === this.piece) return;
    this.piece = name;
    if (this.deck) this.fadeOut(this.deck);
    this.deck = name && this.context.createGain();
    this.deck?.connect(this.musicBus);
    if (name) this.loop(name, this.deck!).catch(() => {});
  }

  private sound(buffer: AudioBuffer, { stray = 0 }: Effect) {
    const source = this.start(buffer, this.effectBus, this.context.currentTime);
    // The stray is in cents: 100 with the highest random number gives 2 ** (100 / 1200), about
    // 1.06, a semitone up.
    source.playbackRate.value = 2 ** (((Math.random() * 2 - 1) * stray) / 1200);
    return new Promise(resolve => {
      source.onended = resolve;
    });
  }

  private effect(name: EffectName) {
    return remember(this.effects, name, () => render(effectTake(EFFECTS[name])));
  }

  /** The piece's phrases are forgotten with the loop: only one piece is held at a time. */
  private async loop(name: PieceName, deck: GainNode) {
    const piece: Piece = PIECES[name];
    const phrases = new Map<string, Promise<AudioBuffer>>();
    let next = this.context.currentTime + FADE_SECONDS / 2;
    for (let i = this.bookmarks.get(name) ?? 0; ; i = (i + 1) % piece.form.length) {
      const letter = piece.form[i]!;
      const buffer = await remember(phrases, letter, () => render(phraseTake(piece, letter)));
      // Another piece or silence may have come during the rendering; without this check two loops
      // would go on scheduling.
      if (this.deck !== deck) return;
      this.bookmarks.set(name, i);
      // After slow rendering the planned time may have passed, so the phrase moves to just ahead
      // of the clock.
      next = Math.max(next, this.context.currentTime + 0.05);
      this.start(buffer, deck, next);
      next += phraseSeconds(piece, piece.phrases[letter]!);
      while (this.deck === deck && this.context.currentTime < next - AHEAD_SECONDS) await sleep(400);
    }
  }

  private start(buffer: AudioBuffer, output: AudioNode, when: number) {
    const source = this.context.createBufferSource();
    source.buffer = buffer;
    source.connect(output);
    source.start(when);
    return source;
  }

  private fadeOut(deck: GainNode) {
    // The time constant is 0.175 seconds and the deck is cut off after 1.4, eight constants later,
    // when about 0.0003 of the volume is left.
    deck.gain.setTargetAtTime(0, this.context.currentTime, FADE_SECONDS / 4);
    setTimeout(() => deck.disconnect(), FADE_SECONDS * 2000);
  }

  private bus(volume: number) {
    const bus = this.context.createGain();
    bus.gain.value = volume;
    bus.connect(this.context.destination);
    return bus;
  }

  private follow() {
    (document.hidden ? this.context.suspend() : this.context.resume()).catch(() => {});
  }
}

const sleep = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

function remember<Key>(known: Map<Key, Promise<AudioBuffer>>, key: Key, make: () => Promise<AudioBuffer>) {
  const found = recall(known, key, make);
  // A failed rendering is forgotten, so that the next request tries again instead of getting the
  // same rejection.
  found.catch(() => known.delete(key));
  return found;
}
