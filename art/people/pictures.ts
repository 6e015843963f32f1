import { readFileSync } from 'node:fs';
import { type SinglePicture, single } from '../lib/picture.ts';
import { cutter } from '../lib/raster.ts';
import type { Sex } from './body.ts';
import { type Person, personBox, personHeadBox, personSvg, smallPersonSvg } from './cast/figure.ts';
import { inMood, type Mood } from './cast/moods.ts';
import { SOULMATES, TALENTS, TOWNSFOLK } from './cast/people.ts';
import { type Box, headBox, modelSvg } from './model.ts';
import { POSES } from './smallPeople.ts';
import { type TradeName, talentLook } from './talents.ts';

/** The heads that players choose from: their ids, and how they look. */
function avatars(): SinglePicture[] {
  const { rows }: { rows: [number, Sex, TradeName][] } = JSON.parse(
    readFileSync(new URL('avatars.json', import.meta.url), 'utf8'),
  );
  return rows.map(([id, sex, trade]) => {
    const look = talentLook(id, { sex, trade });
    return single(`ui/head/${id}.png`, 128, () => modelSvg(look), headBox(look));
  });
}

/** Who speaks in a dialogue is seen to the hips, `PLOT_SCALE` pixels a unit. */
const PLOT_SCALE = 1.5;
const PLOT_BOX: Box = [-224, -60, 448, 620];
const SMALL_WIDTH = 400;

function portraits(folder: string, people: Record<number, Person>) {
  return Object.entries(people).flatMap(([id, person]) => {
    const cut = cutter(() => personSvg(person), PLOT_SCALE);
    const part = (path: string, width: number, box?: Box) => ({ path, draw: async () => cut(width, box) });
    return [
      part(`${folder}/head/${id}.png`, 128, personHeadBox(person)),
      part(`${folder}/${id}.png`, 340, personBox(person)),
      part(`${folder}/large/${id}.png`, 600),
      part(`${folder}/plot/${id}.png`, PLOT_BOX[2] * PLOT_SCALE, PLOT_BOX),
      single(`${folder}/small/${id}.png`, SMALL_WIDTH, () => smallPersonSvg(person)),
    ];
  });
}

/** How a talent stands in a battle, and what the face says to it. */
const BATTLE: [pose: keyof typeof POSES, mood?: Mood][] = [['throw'], ['hit', 'amazed'], ['cheer', 'laugh']];

const fighters = () =>
  Object.entries(TALENTS).flatMap(([id, person]) =>
    BATTLE.map(([pose, mood]) =>
      single(`ui/talent/small/${pose}/${id}.png`, SMALL_WIDTH, () =>
        smallPersonSvg(mood ? inMood(person, mood) : person, POSES[pose]),
      ),
    ),
  );

export const pictures = () => [
  ...avatars(),
  ...portraits('ui/talent', { ...TALENTS, ...TOWNSFOLK }),
  ...portraits('ui/soulmate', SOULMATES),
  ...fighters(),
];
