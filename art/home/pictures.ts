/*
 * Lists what the home screen shows: large single pictures for the yard and its things, and small
 * skins with sizes of their own. Names from `YARD_THINGS` go straight into the paths, so renaming
 * a thing there renames its file.
 */
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { yardSvg } from '../scenery/city/yard.ts';
import {
  NEEDLE,
  needleSvg,
  swingSvg,
  swingTreeSvg,
  WARDROBE_DOOR,
  wardrobeDoorSvg,
  YARD_THINGS,
  yardThingSvg,
} from '../scenery/city/yardThings.ts';
import { letterBox } from '../scenery/home/cottage.ts';
import { landSvg } from '../scenery/home/farm.ts';

const YARD_PIXELS = 1250;
const THING_PIXELS = 620;
/**
 * The skin has 86 by 101 design pixels for these 120 by 140 units, about 0.72 both ways; changing
 * one shape alone would distort or crop the box.
 */
const LETTER_BOX = [-60, -130, 120, 140] as const;

/** The garden of the player's home by day and in the evening, what stands in it, and what moves at a tap. */
export const pictures = () => [
  ...(['day', 'evening'] as const).map(hour => single(`ui/home/yard-${hour}.png`, YARD_PIXELS, () => yardSvg(hour))),
  ...YARD_THINGS.map(name => single(`ui/home/${name}.png`, THING_PIXELS, () => yardThingSvg(name))),
  single('ui/home/swingTree.png', THING_PIXELS, swingTreeSvg),
  single('ui/home/swing.png', THING_PIXELS, swingSvg),
  skin('home/land', [240, 200], () => landSvg({})),
  skin('home/letterBox', [86, 101], () => drawing(letterBox(), LETTER_BOX)),
  skin('home/door', [WARDROBE_DOOR[2], WARDROBE_DOOR[3]], wardrobeDoorSvg),
  skin('home/needle', [NEEDLE[2], NEEDLE[3]], needleSvg),
];
