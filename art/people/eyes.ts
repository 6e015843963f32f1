/*
 * Draws eyes and brows as SVG strings around the eye's own centre, for one side, leaving the
 * mirroring to the caller. openEye stacks a soft shadow, the eyeball, the lashes and the lid line,
 * while closedEye makes do with two strokes. The shape in an EyeLook picks a row of SHAPES for
 * both openEye and brow, so the two tilt together, and male picks flatter eyes and plainer lashes.
 */
import { deep, light, mix } from './colors.ts';
import type { Pen } from './pen.ts';

export const EYE_COLORS = ['#7a4a35', '#4d8fd6', '#4fa77c', '#8a63d2', '#d0763e', '#c4527a', '#4a4f78'];

/** Round, gentle, lively, cat-like: turn in degrees, and height. */
const SHAPES = [
  { turn: 0, height: 1 },
  { turn: 4, height: 0.95 },
  { turn: -3, height: 1.04 },
  { turn: -7, height: 0.93 },
];

export interface EyeLook {
  eye: string;
  brow: string;
  shadow: string;
  /**
   * A whole number from 0 up, wrapped around the rows of SHAPES: 5 picks row 1. A negative one
   * would find no row, and the destructuring would throw.
   */
  shape: number;
  male: boolean;
  /** Warm shade of the skin. */
  warm: string;
}

const WHITE = 'M-16,2C-14,-13 -6,-19 3,-19C13,-18 18.5,-9 18.5,3C17,14 9,19 1,19C-8,19 -14,12 -16,2Z';

const lashColor = (brow: string) => mix('#43242f', brow, 0.12);

/**
 * Brings its own line in the brow's colour, so the caller leaves out brow for a closed eye.
 */
export const closedEye = (pen: Pen, { brow }: EyeLook) =>
  pen.stroke('M-17,5Q1,-13 18,5L22,2', lashColor(brow), 4.2, 1) + pen.stroke('M-11,-14Q3,-21 17,-11', brow, 3, 0.75);

/**
 * The outline of the white is also the clip, so the layers inside may overshoot it: the lid's
 * shade starts at y -22, while the white ends at -19.
 */
function eyeball(pen: Pen, eye: string) {
  const iris = pen.gradient([
    [deep(eye, 0.55), 0],
    [deep(eye, 0.12), 0.45],
    [light(eye, 0.35), 0.85],
    [light(eye, 0.6), 1],
  ]);
  return `<g ${pen.clip(WHITE)}><path d="${WHITE}" fill="#fffdfc"/><ellipse cx="1.5" cy="1" rx="14.2" ry="17.5" fill="${iris}"/>
    <ellipse cx="1.5" cy="0" rx="6.4" ry="8.8" fill="${deep(eye, 0.75)}"/>
    <ellipse cx="1.5" cy="11" rx="9" ry="5" fill="${light(eye, 0.75)}" opacity=".6" ${pen.blur(1)}/>
    <path d="M-18,-22H22V-7Q2,-15 -18,-3Z" fill="${deep(eye, 0.7)}" opacity=".38"/></g>`;
}

/** An open eye, drawn for the viewer's right. */
export function openEye(pen: Pen, look: EyeLook) {
  const { male, shadow, eye, warm } = look;
  const lash = lashColor(look.brow);
  const { turn, height } = SHAPES[look.shape % SHAPES.length]!;
  // Outer end of the lashes, spliced into the middle of the lid path. Its last point is where the
  // lower edge starts its way back.
  const corner = male ? '23,-6L20,1' : '28,-10C27,-4 24,0 20,2';
  const lid = `M-17.5,2C-15,-14 -6,-22 4,-22C14,-21.5 20,-13 22,-5L${corner}C18,-8 13,-15.5 3,-15.5C-6,-15.5 -12,-10 -17.5,2Z`;
  const art = [
    `<ellipse cx="2" cy="-13" rx="21" ry="10" fill="${shadow}" opacity="${male ? 0.25 : 0.6}" ${pen.blur(4)}/>`,
    eyeball(pen, eye),
    `<path d="${lid}" fill="${lash}"/>`,
    male ? '' : `<path d="M16,-14L24,-19Q22,-13 19,-10Z" fill="${lash}"/>`,
    pen.stroke('M2,19.5Q11,18.5 16,11', lash, 1.5, male ? 0.35 : 0.55),
    pen.stroke('M-9,-25Q4,-31 17,-23', warm, 1.6, 0.6),
  ];
  // SVG turns first and scales afterwards. A man's eye of shape 1 gets a height of 0.78 * 0.95 =
  // 0.741.
  return `<g transform="scale(${male ? 0.93 : 1},${(male ? 0.78 : 1) * height}) rotate(${turn})">${art.join('')}</g>`;
}

/** Light in the eyes comes from the same side for both. */
export const eyeLights =
  '<ellipse cx="-4" cy="-7" rx="4.6" ry="5.6" fill="#fff"/><circle cx="6" cy="7" r="2.5" fill="#fff" opacity=".9"/>';

export function brow(look: EyeLook) {
  const outline = look.male
    ? 'M-15,-31C-4,-39 10,-38 21,-30C10,-34 -2,-34 -14,-27Z'
    : 'M-13,-32C-3,-38 9,-38 19,-31C9,-35 -2,-35 -12,-30Z';
  // The brow follows the eye's tilt only in part: a turn of -7 becomes -4.2.
  const { turn } = SHAPES[look.shape % SHAPES.length]!;
  return `<path transform="rotate(${turn * 0.6})" d="${outline}" fill="${look.brow}" opacity=".85"/>`;
}
