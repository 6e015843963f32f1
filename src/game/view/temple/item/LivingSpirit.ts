import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** The drawing of a spirit; it stands on 0, 0. */
const CANVAS = { width: 220, height: 190, x: -110, y: -170 };
const BREATH_MS = 2400;
const BREATH = 0.02;
const HOP = 14;
const HOP_MS = 130;
const JOY_MS = 1200;

const MOODS = ['calm', 'happy', 'asleep'] as const;
type Mood = (typeof MOODS)[number];

/** A spirit of the house that breathes, is glad and sleeps. */
export class LivingSpirit extends Box {
  private readonly pictures: Image[];
  private isAsleep = false;

  static pictures(art: string) {
    return MOODS.map(mood => `ui/temple/${art}-${mood}.png`);
  }

  /** No two breathe together: `beat` is between 0 and 1. */
  constructor(art: string, beat: number) {
    super();
    this.pictures = LivingSpirit.pictures(art).map(skin => Object.assign(this.addChild(new Image()), CANVAS, { skin }));
    this.turn('calm');
    if (wantsStillness()) return;
    let time = beat * BREATH_MS;
    this.timer.frameLoop(elapsed => {
      time += elapsed;
      const height = CANVAS.height * (1 + BREATH * Math.sin((time / BREATH_MS) * 2 * Math.PI));
      for (const picture of this.pictures) {
        picture.height = height;
        picture.y = (CANVAS.y * height) / CANVAS.height;
      }
    });
  }

  sleep(isAsleep: boolean) {
    this.isAsleep = isAsleep;
    this.calm();
  }

  /** It hops, and is glad for a moment. */
  cheer() {
    this.turn('happy');
    this.timer.once(JOY_MS, this.calm);
    if (wantsStillness()) return;
    Tween.to(this.pivot, { y: HOP }, HOP_MS, Ease.quadOut, () => Tween.to(this.pivot, { y: 0 }, HOP_MS, Ease.quadIn));
  }

  private readonly calm = () => this.turn(this.isAsleep ? 'asleep' : 'calm');

  private turn(mood: Mood) {
    for (const [i, picture] of this.pictures.entries()) picture.visible = MOODS[i] === mood;
  }
}
