/*
 * Lists the pictures of the pet screens, each with its path and a function that supplies its SVG.
 * Every entry of `PETS` yields four pictures from one look, with the mood replaced for the happy
 * and sleepy ones, and an item icon. Garden, eggs, nest and card parts follow. The quality
 * backgrounds are aliases whose numbers run backwards: `item-q1` goes with 21 and `item-q6` with
 * 16.
 */
import { aliases } from '../aliases.ts';
import { single, skin } from '../lib/picture.ts';
import { fitted, rasterise } from '../lib/raster.ts';
import { type EggPattern, eggSvg } from '../scenery/pets/egg.ts';
import { petSvg } from '../scenery/pets/pet.ts';
import { nestEdge, petGarden } from '../scenery/pets/petGarden.ts';
import { PETS } from '../scenery/pets/pets.ts';

const LARGE = 600;
const SMALL = 240;
/**
 * Item icons are rasterised at `SMALL` first and then fitted into this size.
 */
const ICON = 128;

/**
 * The place in this list becomes part of the file name, `egg-0` to `egg-3`, whole and cracked
 * alike, so reordering would swap the eggs behind existing names.
 */
const EGGS: [color: string, pattern: EggPattern][] = [
  ['#7fc4f0', 'waves'],
  ['#f28aa8', 'hearts'],
  ['#b48af0', 'stars'],
  ['#ffc04a', 'spots'],
];

/** On a card, below the picture: words are easier to read on it than on the colour of the quality. */
const paper = () =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><path fill="#FFFAEE" d="M0 0H60V40a20 20 0 0 1-20 20H20A20 20 0 0 1 0 40Z"/></svg>';
/**
 * The stroke reaches 2.5 beyond the rectangle on each side, from 0.5 to 103.5, and so just fits
 * the canvas of 104.
 */
const chosen = () =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 104 104"><rect x="3" y="3" width="98" height="98" rx="26" fill="#DDF5D8" stroke="#57C069" stroke-width="5"/></svg>';

/** The pets in three moods, small ones for cards and boxes, their garden and their eggs. */
export const pictures = () => [
  ...Object.entries(PETS).flatMap(([id, look]) => [
    single(`ui/pet/${id}.png`, SMALL, () => petSvg(look)),
    single(`ui/pet/large/${id}.png`, LARGE, () => petSvg(look)),
    single(`ui/pet/large/${id}-happy.png`, LARGE, () => petSvg({ ...look, mood: 'happy' })),
    single(`ui/pet/large/${id}-sleepy.png`, LARGE, () => petSvg({ ...look, mood: 'sleepy' })),
    { path: `ui/item/pet/${id}.png`, draw: () => fitted(rasterise(petSvg(look), SMALL), ICON) },
  ]),
  single('ui/pet/garden.png', 1250, () => petGarden()),
  single('ui/pet/hatchery.png', 1250, () => petGarden(true)),
  ...EGGS.flatMap(([color, pattern], i) => [
    skin(`pet/egg-${i}`, [180, 190], () => eggSvg(color, pattern), { grows: true }),
    skin(`pet/cracked-${i}`, [180, 190], () => eggSvg(color, pattern, true), { grows: true }),
  ]),
  // Cards count their qualities downwards.
  ...aliases(
    Object.fromEntries([1, 2, 3, 4, 5, 6].map(order => [`ui/vehicle/chm_img_${22 - order}.png`, `item-q${order}`])),
  ).map(picture => ({ ...picture, atlas: 'pet' })),
  skin('pet/nest', [320, 90], nestEdge, { grows: true }),
  skin('pet/paper', [60, 60], paper, { slice: [4, 24, 24, 24] }),
  skin('pet/chosen', [104, 104], chosen),
];
