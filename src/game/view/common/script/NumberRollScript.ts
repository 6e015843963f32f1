import { type Label, Script, Tween, wantsStillness } from '@/qj/engine';

const ROLL_MS = 500;

/** Lets a figure run from its old value to the new one, where somebody sees it. */
export class NumberRollScript extends Script<Label> {
  format: (value: number) => string = String;
  private value = 0;

  get shown() {
    return this.value;
  }
  set shown(value: number) {
    this.value = value;
    this.owner.text = this.format(Math.round(value));
  }

  jumpTo(value: number) {
    Tween.clear(this);
    this.shown = value;
  }

  rollTo(value: number) {
    if (wantsStillness() || !this.owner.displayed) this.jumpTo(value);
    else Tween.to(this, { shown: value }, ROLL_MS);
  }

  override onDestroy() {
    Tween.clear(this);
  }
}
