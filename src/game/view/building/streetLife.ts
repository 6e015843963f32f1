import { CANVAS, type PlaceItem } from '@/game/view/common/item/PlaceItem';
import { Ease, Image, Tween } from '@/qj/engine';

const HEART = { x: CANVAS.x + 84, y: CANVAS.y - 270 };
const RISE = 90;
const RISE_MS = 1500;
/** The middle of the star above the theatre. */
const STAR = { x: CANVAS.x, y: CANVAS.y - 272 };
const STAR_SIZE = 120;
const TWINKLE_MS = 450;

/** A heart leaves the house where goods are sold live. */
export function riseHeart({ imgPicture }: PlaceItem) {
  const heart = imgPicture.addChild(Object.assign(new Image(), { skin: 'street/heart', ...HEART }));
  heart.scale.set(1.6);
  Tween.to(heart, { x: heart.x + 20, y: heart.y - RISE, alpha: 0 }, RISE_MS, Ease.quadOut, () => heart.destroy());
}

/** The star of the theatre shines while a play runs. */
export function twinkle({ imgPicture }: PlaceItem) {
  const star = imgPicture.addChild(Object.assign(new Image(), { skin: 'street/star' }));
  star.origin.set(STAR_SIZE / 2);
  star.position.set(STAR.x - STAR_SIZE / 2, STAR.y - STAR_SIZE / 2);
  Tween.to(star.scale, { x: 1.25, y: 1.25 }, TWINKLE_MS, Ease.quadOut);
  Tween.to(star, { alpha: 0, rotation: 0.3 }, TWINKLE_MS * 2, Ease.quadIn, () => star.destroy());
}
