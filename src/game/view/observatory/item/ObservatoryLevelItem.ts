/*
 * Draws one stage stone with its number, lock and three stars, and lets stars grow in when a later
 * call brings more than the one before.
 */
import { ObservatoryLevelItemUI } from '@gen/ui/observatory/ObservatoryLevelItemUI';
import { Ease, Tween, wantsStillness } from '@/qj/engine';

const STAR_MS = 240;
const PALE = 0.3;

/** A stage on the way up: its number, and the stars that the player took from there. */
export class ObservatoryLevelItem extends ObservatoryLevelItemUI {
  private stars?: number;

  setData(number: number, stars: number, isOpen: boolean, isHere: boolean) {
    this.imgStone.skin = `observatory/${stars ? 'done' : isOpen ? 'now' : 'closed'}`;
    this.lbNumber.text = isOpen && !isHere ? `${number}` : '';
    this.imgLock.visible = !isOpen;
    this.boxStars.visible = stars > 0;
    for (const [i, star] of [this.imgStar1, this.imgStar2, this.imgStar3].entries()) {
      star.alpha = i < stars ? 1 : PALE;
      // Only newly won stars grow: going from 1 to 3, the second starts after 240 ms and the third
      // after 480. The first call has nothing to compare with, so its stars simply stand there.
      if (this.stars === undefined || i < this.stars || i >= stars || wantsStillness()) continue;
      star.scale.set(0);
      this.timer.once(STAR_MS * i, () => Tween.to(star.scale, { x: 1, y: 1 }, STAR_MS, Ease.backOut));
    }
    this.stars = stars;
  }
}
