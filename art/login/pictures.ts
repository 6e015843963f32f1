import { CAST } from '../city/cast.ts';
import { figureSvg } from '../city/folk.ts';
import { skin } from '../lib/picture.ts';
import type { Box } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { logo } from './logo.ts';
import { ageMark, cloud, lamp, meadow, sky, street } from './scenery.ts';

interface Scene {
  box: Box;
  density: number;
  art: () => string;
  /** By itself where soft light needs all colours. */
  atlas?: string;
}

/** The first screen is worth every pixel less: `density` is what phones can show of each. */
const SCENES: Record<string, Scene> = {
  sky: { box: [-125, 0, 1000, 720], density: 0.5, art: sky, atlas: 'sky' },
  cloud: { box: [0, 0, 118, 78], density: 1, art: cloud },
  street: { box: [-125, 480, 1000, 854], density: 1, art: street },
  meadow: { box: [0, 0, 588, 372], density: 1, art: meadow, atlas: 'meadow' },
  age: { box: [0, 0, 76, 96], density: 2, art: ageMark },
  logo: { box: [75, 84, 600, 302], density: 1.5, art: logo },
};

/** By state: not open yet, maintained, good, full, closed. */
const LAMPS = ['#A678E2', '#BDB2A6', '#6FD07C', '#EE423F', '#BDB2A6'];

/** The three people who welcome the player, larger than on the map. */
const PEOPLE = { host: 1.4, boss: 1.15, gold: 1.15 };

export const pictures = () => [
  ...Object.entries(SCENES).map(([name, { box, density, art, atlas }]) =>
    skin(`login/${name}`, [box[2], box[3]], () => svg(box, art()), { atlas, density, trim: true }),
  ),
  ...LAMPS.map((color, state) => skin(`login/state-${state}`, [24, 24], () => svg([0, 0, 24, 24], lamp(color)))),
  ...Object.entries(PEOPLE).map(([name, size]) =>
    skin(`login/${name}`, [200 * size, 310 * size], () => figureSvg(CAST[name]!), { density: 1.5, trim: true }),
  ),
];
