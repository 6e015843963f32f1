/*
 * Fills the width of the box with two rows of figures and lets them hop on every frame, unless the
 * player wants stillness. The width must be set before `cheer`.
 */
import { Box, Image, wantsStillness } from '@/qj/engine';

const CHEERING = [
  'host',
  'boss',
  'maid',
  'gold',
  'chef',
  'sport',
  'violet',
  'nerd',
  'pink',
  'silver',
  'royal',
  'chef2',
];
/** The row behind first. */
const ROWS = [
  { width: 104, y: 0, shift: 0.5 },
  { width: 132, y: 70, shift: 0 },
];
const ASPECT = 1.55;
const HOP = 26;
const HOP_MS = 300;

/** The whole neighbourhood, in two rows, hopping for joy. */
export class Crowd extends Box {
  private folk: { image: Image; y: number; phase: number }[] = [];
  private time = 0;

  override mouseEnabled = false;

  cheer() {
    for (const { width, y, shift } of ROWS) {
      // One more than fits, because the back row starts half a figure to the left. At width 500
      // the front row gets 4 + 1 = 5.
      const count = Math.ceil(this.width / width) + 1;
      for (let i = 0; i < count; i++) {
        // Steps of 5 through 12 pictures meet each one before any returns: host, sport, royal,
        // gold and so on.
        const skin = `folk/${CHEERING[(this.folk.length * 5) % CHEERING.length]}`;
        const props = { skin, x: (i - shift) * width, y, width, height: width * ASPECT };
        const image = this.addChild(Object.assign(new Image(), props));
        this.folk.push({ image, y, phase: Math.random() * 7 });
      }
    }
    if (!wantsStillness()) this.timer.frameLoop(this.hop);
  }

  private readonly hop = (elapsed: number) => {
    this.time += elapsed;
    for (const { image, y, phase } of this.folk) {
      // The absolute sine keeps everybody at or above his ground line, by 26 at most.
      image.y = y - Math.abs(Math.sin(this.time / HOP_MS + phase)) * HOP;
    }
  };
}
