/*
 * Draws the pavilion at 1.3 pixels a unit, in whole pixels, and rounds its corners.
 */
import { rasterise, rounded } from '../lib/raster.ts';
import { dreamPavilion, PAVILION } from '../scenery/wardrobe/dreamPavilion.ts';

const DENSITY = 1.3;
const CORNER = 26;

export const pictures = () => [
  {
    path: 'ui/dream/pavilion.png',
    draw: () => rounded(rasterise(dreamPavilion(), Math.round(PAVILION.width * DENSITY)), CORNER),
  },
];
