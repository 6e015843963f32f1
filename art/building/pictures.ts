/*
 * Lists the pictures of the shopping street as entries that pair an output path with a function
 * that draws it. The ground comes as horizontal bands cut from one street drawing, while houses
 * and building plots are drawn one by one at the same pixel width. The house names from
 * HOUSE_PLACES serve both as file names and as arguments to houseSvg.
 */
import { BANDS, HOUSE_PLACES, type HouseName } from '../../src/game/view/building/streetPlaces.ts';
import { ball, drawing } from '../lib/paint.ts';
import type { SinglePicture } from '../lib/picture.ts';
import { single, skin } from '../lib/picture.ts';
import { cutter } from '../lib/raster.ts';
import { buildingSite } from '../scenery/city/buildingSites.ts';
import { heart, star } from '../scenery/city/houseParts.ts';
import { HOUSE_BOX, houseSvg, streetSvg } from '../scenery/city/street.ts';
import { STREET } from '../scenery/city/streetLand.ts';

const DENSITY = 1.2;
const HOUSE_PIXELS = 620;

function land(): SinglePicture[] {
  const cut = cutter(streetSvg, DENSITY);
  const [x, y, width, height] = STREET;
  return Array.from({ length: BANDS }, (_, i) => ({
    path: `ui/street/land-${i}.png`,
    // The output width is in pixels, the rectangle in drawing units. With a height of 1200 and 4
    // bands, band 2 would start at y + 600 and be 300 high.
    draw: () => cut(width * DENSITY, [x, y + (i * height) / BANDS, width, height / BANDS]),
  }));
}

/** The shopping street, its houses, and what stands where none is yet. */
export const pictures = () => [
  ...land(),
  ...Object.keys(HOUSE_PLACES).map(name =>
    single(`ui/street/${name}.png`, HOUSE_PIXELS, () => houseSvg(name as HouseName)),
  ),
  skin('street/heart', [32, 32], () => drawing(heart(1, '#f7546c'), [-16, -17, 32, 32])),
  skin('street/star', [120, 120], () => drawing(star(56, ball('#fff6c0', '#ffd24c', '#f2a02c')), [-60, -60, 120, 120])),
  ...[0, 1, 2].map(kind =>
    single(`ui/street/plot-${kind}.png`, HOUSE_PIXELS, () => drawing(buildingSite(kind), HOUSE_BOX)),
  ),
];
