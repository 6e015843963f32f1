/*
 * Lays the pills out at even distances over the full width, with a bar beneath that reaches to the
 * current one. A call to setData destroys the old pills and builds new ones, so only the bar
 * outlives a change. When now equals names.length, no pill stands out and all are struck out.
 */
import { Box, Image, Label, ProgressBar } from '@/qj/engine';

const PILL = { width: 80, height: 40 };
const NOW = { width: 108, height: 70 };
const BAR = { y: 21, height: 34, fillSkin: 'bar-yellow' };

/** The price from purchase to purchase: what is past is struck out, the one of now stands out. */
export class PriceSteps extends Box {
  private readonly bar = this.addChild(Object.assign(new ProgressBar(), BAR));
  private readonly pills = this.addChild(new Box());

  setData(names: readonly string[], now: number) {
    const pace = this.width / names.length;
    this.bar.width = this.width;
    // The bar ends at the middle of the current pill: with five names and now at 2 it is 2.5 / 5,
    // half the width.
    this.bar.value = (now + 0.5) / names.length;
    for (const pill of this.pills.removeChildren()) pill.destroy();
    for (const [i, name] of names.entries()) {
      const size = i === now ? NOW : PILL;
      const skin = i === now ? 'pill-on' : i < now ? 'plate-dark' : 'plate';
      const pill = this.pills.addChild(Object.assign(new Image(), { ...size, skin }));
      pill.position.set(pace * (i + 0.5) - size.width / 2, 38 - size.height / 2);
      const style = i === now ? 'btnMedium btn-red' : 'counter';
      const color = i > now ? '#5A3220' : i < now ? '#D8B48C' : '';
      pill.addChild(
        Object.assign(new Label(), { style, text: name, ...size, y: -2, align: 'center', ...(color && { color }) }),
      );
      if (i < now) {
        const line = { skin: 'white', color: '#D83A32', x: 14, y: 19, width: PILL.width - 28, height: 3 };
        pill.addChild(Object.assign(new Image(), line));
      }
    }
  }
}
