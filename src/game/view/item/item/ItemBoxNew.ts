/*
 * Lets a reward box appear after a delay, growing from its middle slightly past full size before
 * it settles at scale 1.
 */
import { Ease, Tween } from '@/qj/engine';
import { ItemBox } from './ItemBox';

const POP_MS = 240;

/** The box of rewards: it can pop up. */
export class ItemBoxNew extends ItemBox {
  popUp(delay: number) {
    this.origin.set(this.width / 2, this.height / 2);
    this.visible = false;
    this.timer.once(delay, () => {
      this.visible = true;
      this.scale.set(0.3);
      Tween.to(this.scale as { x: number; y: number }, { x: 1, y: 1 }, POP_MS, Ease.backOut);
    });
  }
}
