import { skin } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { regularsTableSvg, SLEEPER, sleeperSvg } from '../scenery/gifts/regularsTable.ts';

const WIDTH = 654;
const CORNER = 24;

/** The table that is kept for a regular, and the cat on it. */
export const pictures = () => [
  { path: 'ui/vip/table.png', draw: () => rounded(rasterise(regularsTableSvg(), WIDTH), CORNER) },
  skin('vip/cat', [SLEEPER[2], SLEEPER[3]], sleeperSvg),
];
