/*
 * Shows a coin with its amount beside it, which rises and fades once float is called, then
 * destroys itself.
 */
import { Ease, Image, Label, Tween } from '@/qj/engine';

const RISE = 90;
const RISE_MS = 700;
const COIN = 44;

/** What a tap on the city has brought: floats up from the finger. */
export class TapIncome extends Image {
  constructor(text: string, x: number, y: number) {
    super();
    // The coin's lower right corner meets the finger: a tap at (200, 300) puts it at (156, 256).
    Object.assign(this, {
      skin: 'ui/item/coin.png',
      width: COIN,
      height: COIN,
      x: x - COIN,
      y: y - COIN,
      mouseEnabled: false,
    });
    this.addChild(Object.assign(new Label(), { style: 'itemCount', fontSize: 32, text, x: COIN + 6, height: COIN }));
  }

  float() {
    Tween.to(this, { y: this.y - RISE }, RISE_MS, Ease.quadOut);
    Tween.to(this, { alpha: 0 }, RISE_MS, Ease.quadIn, () => this.destroy());
  }
}
