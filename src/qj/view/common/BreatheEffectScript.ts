import { Ease, Script, Tween, wantsStillness } from '@/qj/engine';

const HALF = 700;

/** Swells and shrinks gently, to draw the eye to what can be tapped. */
export class BreatheEffectScript extends Script {
  scale = 1.06;

  override onAwake() {
    if (!wantsStillness()) this.breathe();
  }

  override onDestroy() {
    Tween.clear(this.owner.scale);
  }

  private breathe = () => {
    const { owner } = this;
    // Out of sight it rests.
    if (!owner.displayed) return owner.timer.frameLoop(this.breathe);
    owner.timer.clear(this.breathe);
    owner.origin.set(owner.width / 2, owner.height / 2);
    this.to(this.scale, () => this.to(1, this.breathe));
  };

  private to(value: number, done: () => void) {
    Tween.to(this.owner.scale, { x: value, y: value }, HALF, Ease.quadInOut, done);
  }
}
