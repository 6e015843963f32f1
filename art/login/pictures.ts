import { CAST } from '../city/cast.ts';
import { figureSvg } from '../city/folk.ts';
import { svg } from '../city/pictures.ts';
import type { Picture } from '../lib/picture.ts';
import { type Box, rasterise } from '../lib/raster.ts';
import { logo } from './logo.ts';
import { ageMark, cloud, lamp, meadow, sky, street } from './scenery.ts';

interface Scene {
  box: Box;
  density: number;
  art: () => string | Promise<string>;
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

export const loginPictures = (): Picture[] => [
  ...Object.entries(SCENES).map(([name, { box, density, art, atlas = 'login' }]) => ({
    name: `login/${name}`,
    atlas,
    width: box[2],
    height: box[3],
    trim: true,
    draw: async () => rasterise(svg(box, await art()), box[2] * density),
  })),
  ...LAMPS.map((color, state) => ({
    name: `login/state-${state}`,
    atlas: 'login',
    width: 24,
    height: 24,
    draw: () => rasterise(svg([0, 0, 24, 24], lamp(color)), 48),
  })),
  ...Object.entries(PEOPLE).map(([name, size]) => ({
    name: `login/${name}`,
    atlas: 'login',
    width: 200 * size,
    height: 310 * size,
    trim: true,
    draw: () => rasterise(figureSvg(CAST[name]!), 300 * size),
  })),
];
