/*
 * Draws the parts of a face that vary with mood and make-up, as one SVG string. drawFeatures fills
 * in what a face leaves open, turns the result into an EyeLook for the eye functions and then
 * stacks cheeks, both eyes, mouth and sticker, with the sticker on top. The mood decides both
 * which eyes are shut and which mouth is drawn. MAKEUPS holds ready sets of colours, each with a
 * sticker.
 */
import { deep, mix } from './colors.ts';
import { brow, closedEye, EYE_COLORS, type EyeLook, eyeLights, openEye } from './eyes.ts';
import { HEAD } from './head.ts';
import type { Pen } from './pen.ts';
import { STICKERS, type Sticker } from './stickers.ts';

export type Mood = 'smile' | 'open' | 'calm' | 'wink' | 'happy';

interface MakeUp {
  shadow: string;
  blush: string;
  lips: string;
  sticker: Sticker;
}

const makeUp = (shadow: string, blush: string, lips: string, sticker: Sticker): MakeUp => ({
  shadow,
  blush,
  lips,
  sticker,
});

export const MAKEUPS = [
  makeUp('#f3a59d', '#ff8f92', '#e8647a', 'none'),
  makeUp('#ffb27a', '#ffa27e', '#f2785c', 'freckles'),
  makeUp('#c99af0', '#f79ac8', '#c95a9d', 'gems'),
  makeUp('#f27d7d', '#ff8d8d', '#d63c4e', 'brow'),
  makeUp('#8fc4f5', '#ffa6b8', '#ef7f98', 'hearts'),
  makeUp('#c98a6c', '#f09a88', '#b04a4a', 'mole'),
  makeUp('#f5cf6a', '#ffa98f', '#ee6a63', 'gems'),
  makeUp('#f79ab8', '#ff85a8', '#f04f7f', 'hearts'),
];

/** What a person's face always has, whatever make-up is worn. */
export interface Face {
  eye?: string;
  shape?: number;
  mood?: Mood;
  sticker?: Sticker;
}

/**
 * Face's optional sticker is left out because it would clash with the required one of MakeUp.
 * Whoever calls drawFeatures has to settle on one sticker beforehand.
 */
interface Features extends MakeUp, Omit<Face, 'sticker'> {
  skin: string;
  brow: string;
  male: boolean;
}

const LAUGH = `<path d="M-11,51Q0,54.5 11,51C10,63 4,66 0,66C-4,66 -10,63 -11,51Z" fill="#9c3348"/>
  <path d="M-7,61Q0,56 7,61Q3,66 0,66Q-3,66 -7,61Z" fill="#ff8d97"/>
  <path d="M-9,52Q0,55 9,52L8,54.5Q0,57 -8,54.5Z" fill="#fff"/>`;

function mouth(pen: Pen, mood: Mood, lips: string, male: boolean) {
  const color = mix(lips, '#7d2740', 0.35);
  if (mood === 'calm') return pen.stroke('M-6,56Q0,58.5 7,55', color, 2.6, 1);
  // Open, wink and happy all end here and share one laugh, which has fixed colours and ignores
  // both lips and male.
  if (mood !== 'smile') return LAUGH;
  const smile = `${pen.stroke('M-10,53Q0,61 10,53', color, 2.6, 1)}<ellipse cx="0" cy="60" rx="5" ry="2" fill="${lips}" opacity=".4" ${pen.blur(1)}/>`;
  if (male) return smile;
  return `${smile}<path d="M-8,54.5C-4,51.5 -2,52 0,53C2,52 4,51.5 8,54.5C4,61 -4,61 -8,54.5Z" fill="${lips}" opacity=".75"/>
    <ellipse cx="1" cy="57.5" rx="2.6" ry="1" fill="#fff" opacity=".6"/>`;
}

function cheeks(pen: Pen, blush: string, male: boolean) {
  const cheek = (x: number) =>
    `<ellipse cx="${x}" cy="42" rx="15" ry="9" fill="${blush}" opacity="${male ? 0.28 : 0.55}" ${pen.blur(4)}/>`;
  // The blurred blush reaches past x 59 on either side, so it is clipped to the head to keep it
  // off the background.
  const color = `<g ${pen.clip(HEAD)}>${cheek(-44)}${cheek(44)}</g>`;
  return male ? color : color + pen.stroke('M-50,40l-3,5M-44,41l-3,5M44,41l-3,5M50,40l-3,5', deep(blush, 0.12), 1.5);
}

/** Everything on the face that make-up changes, in head coordinates. */
export function drawFeatures(pen: Pen, features: Features) {
  const { male, lips, mood = 'smile', sticker } = features;
  // The spread has to come first: it may carry an undefined eye or shape, which the defaults below
  // then replace.
  const look: EyeLook = {
    ...features,
    eye: features.eye ?? EYE_COLORS[0]!,
    shape: features.shape ?? 0,
    warm: mix(features.skin, '#d96a5e', 0.5),
  };
  const eye = (side: number) => {
    // Happy shuts both eyes, wink only the one on the viewer's right, where side is 1.
    const shut = mood === 'happy' || (mood === 'wink' && side > 0);
    const art = shut ? closedEye(pen, look) : brow(look) + openEye(pen, look);
    // Scaling by side mirrors the art about the eye's own centre, at x -32 or 32. The lights stand
    // outside the mirrored group so that they keep to the same side in both eyes, and a shut eye
    // gets none.
    return `<g transform="translate(${side * 32},17)"><g transform="scale(${side},1)">${art}</g>${shut ? '' : eyeLights}</g>`;
  };
  return (
    cheeks(pen, features.blush, male) +
    eye(-1) +
    eye(1) +
    mouth(pen, mood, lips, male) +
    STICKERS[sticker](pen, lips, features.brow)
  );
}
