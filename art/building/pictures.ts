import { BANDS, HOUSE_PLACES, type HouseName } from '../../src/game/view/building/streetPlaces.ts';
import type { SinglePicture } from '../lib/picture.ts';
import { single } from '../lib/picture.ts';
import { cutter } from '../lib/raster.ts';
import { freePlot } from '../scenery/city/cityLand.ts';
import { HOUSE_BOX, houseSvg, streetSvg } from '../scenery/city/street.ts';
import { STREET } from '../scenery/city/streetLand.ts';
import { drawing } from '../scenery/tale/paint.ts';

const DENSITY = 1.2;
const HOUSE_PIXELS = 620;

function land(): SinglePicture[] {
  const cut = cutter(streetSvg, DENSITY);
  const [x, y, width, height] = STREET;
  return Array.from({ length: BANDS }, (_, i) => ({
    path: `ui/street/land-${i}.png`,
    draw: () => cut(width * DENSITY, [x, y + (i * height) / BANDS, width, height / BANDS]),
  }));
}

/** The shopping street, its houses, and what stands where none is yet. */
export const pictures = () => [
  ...land(),
  ...Object.keys(HOUSE_PLACES).map(name =>
    single(`ui/street/${name}.png`, HOUSE_PIXELS, () => houseSvg(name as HouseName)),
  ),
  single('ui/street/plot.png', HOUSE_PIXELS, () => drawing(freePlot(), HOUSE_BOX)),
];
