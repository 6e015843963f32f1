import { single } from '../lib/picture.ts';
import { yardSvg } from '../scenery/city/yard.ts';
import { swingSvg, swingTreeSvg, YARD_THINGS, yardThingSvg } from '../scenery/city/yardThings.ts';

const YARD_PIXELS = 1250;
const THING_PIXELS = 620;

/** The garden of the player's home by day and in the evening, and what stands in it. */
export const pictures = () => [
  ...(['day', 'evening'] as const).map(hour => single(`ui/home/yard-${hour}.png`, YARD_PIXELS, () => yardSvg(hour))),
  ...YARD_THINGS.map(name => single(`ui/home/${name}.png`, THING_PIXELS, () => yardThingSvg(name))),
  single('ui/home/swingTree.png', THING_PIXELS, swingTreeSvg),
  single('ui/home/swing.png', THING_PIXELS, swingSvg),
];
