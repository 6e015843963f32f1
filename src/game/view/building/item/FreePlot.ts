import { Box, Ease, Image, Label, Tween } from '@/qj/engine';

const KINDS = 6;
/** The picture on the shop's place, and the sign on the picture. */
const FENCE = { x: -80, y: -11, width: 360, height: 290 };
const SIGN = { x: 24, y: 121, width: 76, height: 34 };
const LOCK = 38;
const SINK_MS = 260;

/** A plot that waits for its shop, with the level from which on it will be there. */
export class FreePlot extends Box {
  constructor(shop: number, level: number) {
    super();
    const lock = {
      skin: 'icon-lock',
      x: SIGN.x + (SIGN.width - LOCK) / 2,
      y: SIGN.y - LOCK + 4,
      width: LOCK,
      height: LOCK,
    };
    const text = { ...SIGN, text: `${level}级`, style: 'rowTitle', fontSize: 22, align: 'center' };
    this.addChild(
      Object.assign(new Image(), { ...FENCE, skin: `city/plot-${shop % KINDS}` }),
      Object.assign(new Image(), lock),
      Object.assign(new Label(), text),
    );
    this.origin.set(0, FENCE.y + FENCE.height);
  }

  /** Fence and sign sink into the ground: somebody builds here. */
  sink() {
    Tween.to(this.scale, { y: 0 }, SINK_MS, Ease.quadIn, () => this.destroy());
  }
}
