import type { Made } from '../lib/made.ts';
import { single } from '../lib/picture.ts';
import { cutter, rasterise, rounded } from '../lib/raster.ts';
import { table } from '../lib/table.ts';
import type { Sex } from './body.ts';
import { type Person, personBox, personHeadBox, personSvg, smallPersonSvg } from './cast/figure.ts';
import { inMood, type Mood } from './cast/moods.ts';
import { SOULMATES, TALENTS, TOWNSFOLK } from './cast/people.ts';
import { soulmateLook, suitLook } from './looks.ts';
import { type Box, headBox, type Look, modelSvg } from './model.ts';
import { POSES } from './smallPeople.ts';
import { GARMENTS, garmentLook, SUITS, suitModel } from './wardrobe.ts';

/** The people whose heads players choose from, by their clothes. Women bear odd ids, men even ones. */
const WOMEN = [3, 9, 15, 20, 24];
const MEN = [10, 8, 6, 2, 12];
/** From head to toe with swinging hair, without the room that held things need. */
const FIGURE: Box = [-200, -50, 400, 990];
const RESIDENT_SCALE = 0.8;

/** Long hair stays within the round corners of the frame. */
const HEAD = 128;
const framed = (head: Made) => rounded(head, 20);

/** A newcomer, in the clothes that he finds in his wardrobe. */
function newcomer(sex: Sex): Look {
  const worn = new Set(
    table('ClothingRef')
      .filter(({ suitRefId, level }) => !suitRefId && level === 1)
      .map(({ refId }) => refId),
  );
  const pieces = GARMENTS.filter(garment => garment.sex === sex && worn.has(garment.id)).map(garmentLook);
  return { sex, pieces, palette: 0 };
}

const players = () =>
  [newcomer('f'), newcomer('m'), ...WOMEN.flatMap((woman, i) => [suitLook(woman), soulmateLook(MEN[i]!)])].flatMap(
    (look, i) => [
      { path: `ui/head/${i + 1}.png`, draw: () => framed(rasterise(modelSvg(look), HEAD, headBox(look))) },
      single(`ui/figure/${i + 1}.png`, 420, () => modelSvg(look), FIGURE),
    ],
  );

/** Who stands somewhere leaves the place at home that belongs to his suit. */
const guest = (look: Look) => ({ ...look, pieces: look.pieces.filter(({ slot }) => slot !== 'scene') });

/** The town's people are known by the suit that they wear today, and their heads by its number. */
const residents = () =>
  SUITS.flatMap(suit => {
    const look = suitModel(suit);
    const cut = cutter(() => modelSvg(look), RESIDENT_SCALE);
    return [
      { path: `ui/head/${suit.id}.png`, draw: () => framed(cut(HEAD, headBox(look))) },
      {
        path: `ui/figure/${suit.id}.png`,
        draw: () => cutter(() => modelSvg(guest(look)), RESIDENT_SCALE)(280, FIGURE),
      },
    ];
  });

/** Who speaks in a dialogue is seen to the hips, `PLOT_SCALE` pixels a unit. */
const PLOT_SCALE = 1.5;
const PLOT_BOX: Box = [-224, -60, 448, 620];
const SMALL_WIDTH = 400;

function portraits(folder: string, people: Record<number, Person>) {
  return Object.entries(people).flatMap(([id, person]) => {
    const cut = cutter(() => personSvg(person), PLOT_SCALE);
    const part = (path: string, width: number, box?: Box) => ({ path, draw: () => cut(width, box) });
    return [
      { path: `${folder}/head/${id}.png`, draw: () => framed(cut(HEAD, personHeadBox(person))) },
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
  ...players(),
  ...residents(),
  ...portraits('ui/talent', { ...TALENTS, ...TOWNSFOLK }),
  ...portraits('ui/soulmate', SOULMATES),
  ...fighters(),
];
