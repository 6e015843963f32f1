import { AstrologyAniUI } from '@gen/ui/observatory/AstrologyAniUI';
import { Tween, wantsStillness } from '@/qj/engine';

const GLOW_MS = 500;

/** Light that gathers in the ball. */
export class AstrologyAni extends AstrologyAniUI {
  constructor() {
    super();
    this.mouseEnabled = false;
    this.imgGlow.pivot.set(this.imgGlow.width / 2, this.imgGlow.height / 2);
  }

  glow() {
    return new Promise<void>(done => {
      if (wantsStillness()) return done();
      this.imgGlow.rotation = 0;
      Tween.to(this.imgGlow, { alpha: 1, rotation: 1 }, GLOW_MS);
      this.timer.once(GLOW_MS, () => done());
    });
  }

  fade() {
    Tween.to(this.imgGlow, { alpha: 0 }, GLOW_MS);
  }
}
