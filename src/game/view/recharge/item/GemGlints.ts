import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** Where gems hang in the picture of the glass house. */
const GEMS = [
  { x: 375, y: 176 },
  { x: 476, y: 334 },
  { x: 268, y: 346 },
  { x: 96, y: 286 },
  { x: 444, y: 262 },
  { x: 620, y: 310 },
  { x: 328, y: 228 },
  { x: 704, y: 276 },
  { x: 160, y: 322 },
  { x: 416, y: 206 },
];
const SIZE = 32;
const EVERY_MS = 900;
const RISE_MS = 260;

/** The gems in the glass house twinkle, one after the other. */
export class GemGlints extends Box {
  override mouseEnabled = false;
  private next = 0;

  constructor() {
    super();
    if (!wantsStillness()) this.timer.loop(EVERY_MS, () => this.twinkle());
  }

  private twinkle() {
    const glint = this.addChild(new Image());
    Object.assign(glint, { skin: 'recharge/glint', width: SIZE, height: SIZE });
    glint.pivot.set(SIZE / 2, SIZE / 2);
    glint.position.copyFrom(GEMS[this.next++ % GEMS.length]!);
    glint.scale.set(0);
    const sink = () => Tween.to(glint.scale, { x: 0, y: 0 }, RISE_MS, Ease.quadIn, () => glint.destroy());
    Tween.to(glint.scale, { x: 1, y: 1 }, RISE_MS, Ease.quadOut, sink);
  }
}
