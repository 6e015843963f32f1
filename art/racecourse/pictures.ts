/*
 * Lists the whole racecourse, one window cut out of it for each entry of `RACE_PLATES`, and two
 * atlas skins.
 */
import { single, skin } from '../lib/picture.ts';
import { type Box, rasterise, rounded } from '../lib/raster.ts';
import { finishArch, RACE_PLATES, racecourse, raceDust } from '../scenery/collect/racecourse.ts';

/** What stands above a building's plate, with round corners for its window. */
const building = ([type, { x, y }]: [string, { x: number; y: number }]) => {
  // The plate is centred across, as 190 is half of 380. The view reaches 166 above its y and 14
  // below.
  const view: Box = [x - 190, y - 166, 380, 180];
  return {
    path: `ui/racecourse/building/${type}.png`,
    draw: () => rounded(rasterise(racecourse(), 1056, view), 56),
  };
};

export const pictures = () => [
  single('ui/racecourse/course.png', 1250, racecourse),
  ...Object.entries(RACE_PLATES).map(building),
  skin('racecourse/arch', [66, 139], finishArch),
  skin('racecourse/dust', [160, 124], raceDust),
];
