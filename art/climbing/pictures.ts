/*
 * Lists the pictures of the climbing game, each with a callback that draws it. The two mountains
 * differ only in the number handed to `mountainSvg`, none or `LEDGES.length`, so a further ledge
 * needs no change here.
 */
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { frog } from '../scenery/small/frog.ts';
import { LEDGES, mountainSvg } from '../scenery/small/mountain.ts';
import { restChest } from '../scenery/small/mountainStops.ts';

/**
 * Its width and height repeat the size given to `skin`. Closed and open chest share the box, so
 * the chest keeps its place when one replaces the other.
 */
const CHEST_BOX = [-65, -90, 130, 100] as const;
const FROG_BOX = [-45, -76, 90, 84] as const;

/** The mountain with its steps dark and bright, the chests beside the way, and who sings there. */
export const pictures = () => [
  single('ui/climbing/dark.png', 1000, () => mountainSvg(0)),
  single('ui/climbing/bright.png', 1000, () => mountainSvg(LEDGES.length)),
  skin('climbing/chest', [130, 100], () => drawing(restChest(), CHEST_BOX)),
  skin('climbing/chest-open', [130, 100], () => drawing(restChest(true), CHEST_BOX)),
  skin('climbing/frog', [90, 84], () => drawing(frog(), FROG_BOX)),
  skin('climbing/frog-singing', [90, 84], () => drawing(frog(true), FROG_BOX)),
];
