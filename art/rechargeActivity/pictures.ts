/*
 * Cuts one window with round corners out of the spring garden, centred across.
 */
import { rasterise, rounded } from '../lib/raster.ts';
import { GARDEN, GARDEN_FEET, GARDENS, suitGarden } from '../scenery/wardrobe/suitGarden.ts';

const WIDTH = 616;
const HEIGHT = 384;
const BELOW_FEET = 34;
const CORNER = 24;

/** Where the clothes of the first payment are shown. */
export const pictures = () => [
  {
    path: 'ui/rechargeActivity/fitting.png',
    draw: () => {
      // The lower edge lies 34 units below the feet, so the top is found by going up 384 from
      // there.
      const top = GARDEN_FEET.y + BELOW_FEET - HEIGHT;
      return rounded(
        rasterise(suitGarden(GARDENS.spring), WIDTH, [(GARDEN.width - WIDTH) / 2, top, WIDTH, HEIGHT]),
        CORNER,
      );
    },
  },
];
