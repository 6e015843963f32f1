/*
 * Draws the small parts that garments share and returns each as SVG text for the caller to join
 * into a layer. Belt, collar and tie take their place or size from the body, while buckle and
 * buttons go where the caller says.
 */
import { type Body, collarY, halfWidth } from '../body.ts';
import { deep } from '../colors.ts';
import { shape } from '../curves.ts';
import { both } from '../ornaments.ts';
import type { Pen } from '../pen.ts';
import type { Job } from './sewing.ts';

// Belts, buttons and collars.

export function belt({ pen, body }: Job, color: string, y = body.waist, height = 12) {
  // Measured at the belt's own height, so a belt moved off the waist still fits. The given y is
  // the middle of its ends: 400 with height 12 runs from 394 to 406, and both edges dip 4 at the
  // centre.
  const x = halfWidth(body, y) + 3.5;
  const [top, bottom] = [y - height / 2, y + height / 2];
  const outline = shape(
    [
      [-x, top],
      [0, top + 4],
      [x, top],
    ],
    [
      [x, bottom],
      [0, bottom + 4],
      [-x, bottom],
    ],
  );
  return pen.soft(outline, color, { depth: 4 });
}

export const buckle = (color: string, y: number) =>
  `<rect x="-9" y="${y - 5}" width="18" height="15" rx="4" fill="none" stroke="${color}" stroke-width="3.5"/>`;

export const button = (pen: Pen, x: number, y: number, color: string) =>
  pen.dot(x, y, 3.2, color) + pen.dot(x - 0.8, y - 0.9, 1, '#fff', 0.8);

/** A row of buttons down the front. */
export const buttons = (pen: Pen, x: number, from: number, to: number, count: number, color: string) =>
  Array.from({ length: count }, (_, i) => button(pen, x, from + ((to - from) * i) / (count - 1), color)).join('');

/**
 * Each path is one half, starting and ending on x = 0, which collar mirrors. The minus signs are
 * typed in front of the values, so x must stay above 6 or the path would contain a double minus;
 * neck + 8 ensures that.
 */
const COLLARS = {
  round: (x: number, y: number) =>
    `M0,${y + 16}C-10,${y + 12} -16,${y + 4} -${x - 4},${y - 4}C-${x + 8},${y + 4} -${x + 13},${y + 14} -${x + 7},${y + 21}C-${x},${y + 34} -8,${y + 32} 0,${y + 16}Z`,
  shirt: (x: number, y: number) => `M0,${y + 20}L-${x - 6},${y - 8}L-${x + 6},${y + 5}L-${x - 4},${y + 34}Z`,
  sailor: (x: number, y: number) =>
    `M0,${y + 52}L-${x - 2},${y - 4}L-${x + 24},${y + 9}C-${x + 26},${y + 28} -${x + 16},${y + 40} 0,${y + 52}Z`,
};

export function collar({ pen, body }: Job, color: string, kind: keyof typeof COLLARS = 'round') {
  const half = COLLARS[kind](body.neck + 8, collarY(body) - 3);
  return both(pen.soft(half, color, { depth: 4, dark: 0.4 }));
}

/**
 * The top 10 units form the knot, and the tip hangs 12 above the waist, so the tie's length
 * follows the torso.
 */
export function tie(pen: Pen, body: Body, color: string) {
  const y = collarY(body) + 17;
  const { waist } = body;
  const outline = `M-6,${y}H6L4,${y + 10}L10,${waist - 26}L0,${waist - 12}L-10,${waist - 26}L-4,${y + 10}Z`;
  return pen.soft(outline, color, {
    depth: 4,
    inner: pen.stroke(`M-5,${y + 10}H5`, deep(color, 0.4), 1.5, 0.6),
  });
}
