import { rasterise, rounded } from '../lib/raster.ts';
import { placeSvg } from '../scenery/tale/places.ts';

const WIDTH = 924;
const CORNER = 36;

/** The lane in front of the player's door, where the courier stands. */
export const pictures = () => [
  {
    path: 'ui/limitGift/doorstep.png',
    draw: () => rounded(rasterise(placeSvg('lane', 'day'), WIDTH, [95, 560, 560, 300]), CORNER),
  },
];
