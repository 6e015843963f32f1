import { addressOf } from '../lib/made.ts';
import { box, glow, oval, rising, round } from '../lib/paint.ts';
import { rasterise } from '../lib/raster.ts';
import { bones } from '../people/curves.ts';
import { type Box, CANVAS, type Look, modelSvg, pieceLayers } from '../people/model.ts';
import { GARMENTS, garmentLook, SUITS, suitModel } from '../people/wardrobe.ts';
import { PET_CANVAS, petSvg } from '../scenery/pets/pet.ts';
import { PETS } from '../scenery/pets/pets.ts';

/** Pixels a unit of the picture. */
const SHARP = 1.5;

/** The lantern in her hand. */
const HAND = [115, 932] as const;

/** Holds something up beside the shoulder. */
const OUT = bones('45,287,14.5 74,326,13.5 105,350,12.5 136,314,11 156,276,8.5');

function wearing(key: string, more: Partial<Look> = {}): Look {
  const look = suitModel(SUITS.find(suit => suit.key === key)!);
  return { ...look, ...more, pieces: look.pieces.filter(({ slot }) => slot !== 'scene') };
}

/** The light that she carries belongs to another suit. */
const LANTERN = garmentLook(GARMENTS.find(({ cut }) => cut === 'palace lantern')!);

export function heroine(): Look {
  const look = wearing('star1', { turn: -6, tilt: -3, arms: { left: OUT, right: 'down' } });
  return { ...look, pieces: [...look.pieces.filter(({ slot }) => slot !== 'held'), LANTERN] };
}

/** Who stands where: the middle of the face, and the size. */
const PEOPLE = {
  heroine: { look: heroine, place: [370, 642, 1.36] },
  friend: { look: () => wearing('starCounter', { turn: -6, tilt: -3 }), place: [562, 628, 1.04] },
} as const;

/** Height of the face on the canvas. */
const FACE = 152;

/** A drawing on the canvas `box`, with the point 0, 0 at `x`, `y`. */
export function placed(drawing: string, [left, top, width, height]: Box, x = 0, y = 0, size = 1, sharp = SHARP) {
  const address = addressOf(rasterise(drawing, Math.round(width * size * sharp)));
  const corner = `x="${round(x + left * size)}" y="${round(y + top * size)}"`;
  return `<image href="${address}" ${corner} width="${round(width * size)}" height="${round(height * size)}"/>`;
}

const onCanvas = (drawing: string, [x, y, size]: readonly [number, number, number]) =>
  placed(drawing, CANVAS, x, y - FACE * size, size);

/** The light of the street shines around the edges from behind. */
const rimmed = (name: string, art: string) =>
  `<filter id="rim-${name}" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
    <feMorphology in="SourceAlpha" operator="erode" radius="2.2"/><feGaussianBlur stdDeviation="2.4"/>
    <feComposite in="SourceAlpha" operator="out" result="edge"/><feFlood flood-color="#ffd48a" flood-opacity=".95"/>
    <feComposite in2="edge" operator="in" result="light"/><feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="light"/></feMerge>
  </filter><g filter="url(#rim-${name})">${art}</g>`;

/** Night lies at everybody's feet, and the light of her lantern on whoever stands near. */
const inEvening = (name: string, art: string) =>
  `<mask id="who-${name}" mask-type="alpha">${art}</mask>${rimmed(name, art)}
  <g mask="url(#who-${name})">${box(-125, 980, 1000, 600, rising('#4a2a6e'), 0, 0.6)}${oval(...HAND, 330, 330, glow('#ffc470'), 0.4)}</g>`;

export function person(name: keyof typeof PEOPLE) {
  const { look, place } = PEOPLE[name];
  const art = inEvening(name, onCanvas(modelSvg(look()), place));
  return name === 'heroine' ? art + oval(...HAND, 62, 66, glow('#fffbe0')) : art;
}

/** The evening wind in the heroine's scarf. It flies behind everybody, as that of another dress of the old court. */
export function flyingScarf() {
  const dress = wearing('star2').pieces.find(({ slot }) => slot === 'dress')!;
  const { wings } = pieceLayers({ ...dress, palette: heroine().palette });
  return onCanvas(wings!, PEOPLE.heroine.place);
}

/** The cat that belongs to nobody. It sits on 0, 0. */
export const streetCat = () => rimmed('cat', placed(petSvg(PETS[2400005]!), PET_CANVAS, 0, 0, 0.62));
