import { drawing } from '../lib/paint.ts';
import { skin } from '../lib/picture.ts';
import type { Box } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { lantern } from '../scenery/tale/things.ts';
import { LOGO, logo } from './logo.ts';
import { streetCat } from './people.ts';
import { ageMark, flowers, lamp, lampGlow, meadow, veil } from './scenery.ts';
import { NEAR, near, STREET, street } from './street.ts';

interface Scene {
  box: Box;
  density: number;
  art: () => string;
  /** Another than `login`. */
  atlas?: string;
  isPainted?: boolean;
}

/** The first screen is worth every pixel less: `density` is what phones can show of each. Only her face is looked at closely. */
const SCENES: Record<string, Scene> = {
  street: { box: STREET, density: 0.75, art: street, atlas: 'sky', isPainted: true },
  near: { box: NEAR, density: 1.3, art: near, isPainted: true },
  logo: { box: LOGO, density: 1.5, art: logo },
  cat: { box: [-110, -226, 220, 236], density: 1.2, art: streetCat },
  lantern: { box: [-64, -26, 128, 128], density: 1.2, art: lantern },
  flowers: { box: [-100, -150, 200, 190], density: 1, art: flowers },
  veil: { box: [0, 0, 16, 280], density: 1, art: veil },
  glow: { box: [-150, -150, 300, 300], density: 0.3, art: lampGlow },
  age: { box: [0, 0, 76, 96], density: 2, art: ageMark },
  meadow: { box: [0, 0, 588, 372], density: 1, art: meadow, atlas: 'meadow' },
};

/** By state: not open yet, maintained, good, full, closed. */
const LAMPS = ['#A678E2', '#BDB2A6', '#6FD07C', '#EE423F', '#BDB2A6'];

export const pictures = () => [
  ...Object.entries(SCENES).map(([name, { box, art, ...how }]) =>
    skin(`login/${name}`, [box[2], box[3]], () => drawing(art(), box), { ...how, trim: true }),
  ),
  ...LAMPS.map((color, state) => skin(`login/state-${state}`, [24, 24], () => svg([0, 0, 24, 24], lamp(color)))),
];
