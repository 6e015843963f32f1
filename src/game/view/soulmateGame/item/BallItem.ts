/*
 * Shows one colour as a ball, with the picture that ballOf finds for it.
 */
import type { net } from '@gen/net';
import { BallItemUI } from '@gen/ui/soulmateGame/item/BallItemUI';
import { ballOf } from '../ballColors';

/** A colour to choose. */
export class BallItem extends BallItemUI {
  setData(color: net.ColorType) {
    this.imgBall.skin = ballOf(color);
  }
}
