/*
 * Lets off a burst at a random spot right away and then at a steady beat until `stop`. Each burst
 * is a ring of sparks that fly outwards, fade and remove themselves, so stopping only has to end
 * the beat.
 */
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';

const COLORS = ['#FFD25C', '#FF8FA3', '#8DDAF5', '#B6F5A0', '#D8B4FF'];
const EVERY_MS = 420;
const SPARKS = 14;
const SIZE = 40;
const BURST_MS = 900;
const [LEAST, MOST] = [90, 170];

/** Rockets that burst all over the node until it goes. */
export class Fireworks extends Box {
  override mouseEnabled = false;

  start() {
    if (wantsStillness()) return;
    this.timer.loop(EVERY_MS, this.burst);
    // The loop alone would leave the sky empty for the first 420 ms.
    this.burst();
  }

  /** What has burst already fades. */
  readonly stop = () => this.timer.clear(this.burst);

  /**
   * An arrow kept in a field, so that `stop` hands the timer the very function that `start` gave
   * it.
   */
  private readonly burst = () => {
    // Keeps the centre between 12% and 88% of the width.
    const x = this.width * (0.12 + Math.random() * 0.76);
    const y = this.height * Math.random();
    const reach = LEAST + Math.random() * (MOST - LEAST);
    const color = pick(COLORS)!;
    for (let i = 0; i < SPARKS; i++) {
      // Fourteen sparks share the full circle, about 25.7 degrees apart.
      const angle = (i / SPARKS) * 2 * Math.PI;
      const props = { skin: 'spark', color, x: x - SIZE / 2, y: y - SIZE / 2, width: SIZE, height: SIZE };
      const spark = this.addChild(Object.assign(new Image(), props));
      const end = { x: props.x + Math.cos(angle) * reach, y: props.y + Math.sin(angle) * reach };
      Tween.to(spark, end, BURST_MS, Ease.cubicOut);
      Tween.to(spark, { alpha: 0 }, BURST_MS, Ease.quadIn, () => spark.destroy());
    }
  };
}
