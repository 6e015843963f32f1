import { single } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import { type GlassHour, glassShineSvg, HOURGLASS, hourglassGardenSvg } from '../scenery/races/hourglass.ts';

const SHARP = 1.3;
const CORNER = 28;
/** How much sand is left, from the first day to the last hour. */
const LEFT = [0.95, 0.72, 0.5, 0.3, 0.12];

const garden = (name: string, left: number, hour: GlassHour) => ({
  path: `ui/limitTime/${name}.png`,
  draw: () => rounded(rasterise(hourglassGardenSvg(left, hour), Math.round(HOURGLASS.width * SHARP)), CORNER * SHARP),
});

/** The glass in which the time of a short race runs down. */
export const pictures = () => [
  ...LEFT.map((left, i) => garden(`noon-${i}`, left, 'noon')),
  garden('dusk', 0.05, 'dusk'),
  single('ui/limitTime/shine.png', HOURGLASS.width, () => glassShineSvg()),
];
