import { BuildingWordAnimationUI } from '@gen/ui/building/item/BuildingWordAnimationUI';
import { Ease, Tween } from '@/qj/engine';

const STAY_MS = 2600;
const NARROWEST = 120;

/** A word that floats over a shop of the city map for a moment. */
export class BuildingWordAnimation extends BuildingWordAnimationUI {
  say(text: string) {
    this.lbWord.text = text;
    this.imgBubble.width = Math.max(this.lbWord.width + 36, NARROWEST);
    this.alpha = 0;
    Tween.to(this, { alpha: 1, y: this.y - 10 }, 240, Ease.quadOut);
    this.timer.once(STAY_MS, () => this.destroy());
  }
}
