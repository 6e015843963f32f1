/*
 * Draws a frog at its spot and lets it sing: a note, an open mouth for 420 ms and a hop, on a tap
 * or when sing() is called.
 */
import { Image, Tween } from '@/qj/engine';
import type { EffectName } from '@/sound/effects';
import { Sound } from '@/sound/Sound';
import type { Spot } from './Ledge';

const SIZE = { width: 68, height: 63 };
const VOICES: EffectName[] = ['frogLow', 'frogHigh', 'frogMiddle'];
const NOTE_MS = 420;
const HOP = 12;
const HOP_MS = 120;

/** A frog of the chorus, beside the way. It also sings when somebody taps it. */
export class Frog extends Image {
  constructor(
    private readonly seat: number,
    { x, y, frog }: Spot,
  ) {
    super();
    Object.assign(this, { skin: 'climbing/frog', ...SIZE });
    // Centred on x + frog, feet 14 below the spot: for x 330 and frog -221 the left edge is 330 -
    // 221 - 34 = 75.
    this.position.set(x + frog - SIZE.width / 2, y + 14 - SIZE.height);
    this.onClick(() => this.sing());
  }

  sing() {
    Sound.play(VOICES[this.seat % VOICES.length]!);
    this.skin = 'climbing/frog-singing';
    this.timer.once(NOTE_MS, () => {
      this.skin = 'climbing/frog';
    });
    Tween.hop(this, HOP, HOP_MS);
  }
}
