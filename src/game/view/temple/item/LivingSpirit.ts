import { LivingPicture } from '@/game/view/common/item/LivingPicture';

const MOODS = ['calm', 'happy', 'asleep'] as const;
const BUILD = { moods: MOODS, width: 220, height: 190, ground: 170, breath: 0.03, breathMs: 2400 };
const HOP = 14;
const HOP_MS = 260;
const JOY_MS = 1200;

/** A spirit of the house that breathes, is glad and sleeps. */
export class LivingSpirit extends LivingPicture<(typeof MOODS)[number]> {
  private isAsleep = false;

  static pictureOf(art: string, mood: (typeof MOODS)[number]) {
    return `ui/temple/${art}-${mood}.png`;
  }

  /** No two breathe together: `beat` is between 0 and 1. */
  constructor(art: string, beat: number) {
    super(BUILD);
    this.dress(MOODS.map(mood => LivingSpirit.pictureOf(art, mood)));
    this.breathe(beat);
  }

  sleep(isAsleep: boolean) {
    this.isAsleep = isAsleep;
    this.calm();
  }

  /** It hops, and is glad for a moment. */
  cheer() {
    this.turn('happy');
    this.timer.once(JOY_MS, this.calm);
    this.hop(HOP, HOP_MS);
  }

  private readonly calm = () => this.turn(this.isAsleep ? 'asleep' : 'calm');
}
