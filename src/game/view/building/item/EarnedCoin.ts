/*
 * A coin that stays hidden until `rise` is called, then floats up and fades after the given delay.
 * The same image serves again and again.
 */
import { Ease, Image, Tween } from '@/qj/engine';

const SIZE = 52;
const FROM = 20;
const TO = -46;
const RISE_MS = 900;

/** Rises from the roof of a shop whenever its money comes in. */
export class EarnedCoin extends Image {
  constructor() {
    super();
    const props = {
      skin: 'ui/item/coin.png',
      width: SIZE,
      height: SIZE,
      x: 100 - SIZE / 2,
      visible: false,
      mouseEnabled: false,
    };
    Object.assign(this, props);
  }

  rise(delay: number) {
    this.timer.once(delay, this.start);
  }

  private readonly start = () => {
    // Undoes the end of the last flight, which left the coin hidden, faded and high up.
    Object.assign(this, { visible: true, y: FROM, alpha: 1 });
    Tween.to(this, { y: TO }, RISE_MS, Ease.quadOut);
    // Both tweens last equally long, so hiding the coin at the end of this one cuts nothing off.
    Tween.to(this, { alpha: 0 }, RISE_MS, Ease.quadIn, () => {
      this.visible = false;
    });
  };
}
