/*
 * Brightens and turns a glow image over half a second and can dim it again; glow() resolves once
 * the light is full, or at once where stillness is wanted.
 */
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

  async glow() {
    if (wantsStillness()) return;
    this.imgGlow.rotation = 0;
    Tween.to(this.imgGlow, { alpha: 1, rotation: 1 }, GLOW_MS);
    await this.timer.wait(GLOW_MS);
  }

  fade() {
    Tween.to(this.imgGlow, { alpha: 0 }, GLOW_MS);
  }
}
