/*
 * Draws a price history as a curve, coloured by its trend, and unrolls it when the values are new.
 */
import { Curve, Ease, Tween, wantsStillness } from '@/qj/engine';

const DRAW_MS = 500;
const RISING = { color: '#2FA83A', areaColor: '#DFF2DC' };
const FALLING = { color: '#EE5A4E', areaColor: '#FBE0DA' };

/** How a price rose or fell over the last days. */
export class PriceLine extends Curve {
  constructor() {
    super();
    this.skin = 'silkRoad/dot';
  }

  setData(history: readonly number[]) {
    // Compared as text and before the values are replaced, so equal numbers in another array do
    // not start the drawing again.
    const isNew = `${history}` !== `${this.values}`;
    // Only the two ends count: 100, 80, 105 is rising, and so is a history that ends where it
    // began.
    Object.assign(this, history.at(-1)! >= history[0]! ? RISING : FALLING);
    this.values = history;
    if (!isNew || wantsStillness()) return;
    this.part = 0;
    Tween.to(this, { part: 1 }, DRAW_MS, Ease.quadInOut);
  }
}
