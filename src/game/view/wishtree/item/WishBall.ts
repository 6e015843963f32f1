import type { ItemVO } from '@/game/view/item/ItemVO';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** The picture of a ball whose middle is 0, 0 and whose radius is 60. */
const BALL = { x: -102, y: -114, width: 204, height: 216 };
const RADIUS = 60;
const ICON = 78;
const SWING = (3 * Math.PI) / 180;
const SWING_MS = 1900;

/** A wish in a ball of glass, in the colour of its quality. */
export class WishBall extends Box {
  readonly item: ItemVO;

  constructor(item: ItemVO, radius = RADIUS) {
    super();
    this.item = item;
    const icon = { x: -ICON / 2, y: -ICON / 2, width: ICON, height: ICON, skin: item.getItemIcon() };
    const parts = [{ ...BALL, skin: `wishtree/ball-${item.order}` }, icon, { ...BALL, skin: 'wishtree/shine' }];
    for (const part of parts) this.addChild(Object.assign(new Image(), part));
    this.scale.set(radius / RADIUS);
  }

  /** It hangs on its ribbon and sways; no two alike. */
  sway(step: number) {
    if (wantsStillness()) return;
    const swing = (rotation: number): void =>
      Tween.to(this, { rotation }, SWING_MS + step * 170, Ease.quadInOut, () => swing(-rotation));
    swing(step % 2 ? SWING : -SWING);
  }
}
