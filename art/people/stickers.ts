/*
 * Maps each sticker name to a function that returns SVG text, in head coordinates with x = 0 down
 * the middle of the face. Hearts, brow and gems take their colour from the lips, beard and
 * moustache from the hair; freckles and mole have fixed colours. The type `Sticker` is read off
 * the keys, so a new entry is at once a valid name.
 */
import { light } from './colors.ts';
import { points } from './curves.ts';
import { HEART } from './fabrics.ts';
import type { Pen } from './pen.ts';

const spot = (x: number, y: number, radius: number, color: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" opacity="${opacity}"/>`;

const MOUSTACHE = 'M0,44C8,39 19,42 25,50C15,52 6,51 0,48C-6,51 -15,52 -25,50C-19,42 -8,39 0,44Z';

type Draw = (pen: Pen, lips: string, hair: string) => string;

/** What a face wears besides its make-up. */
export const STICKERS = {
  none: () => '',
  hearts: (_, lips) =>
    [-1, 1]
      .map(
        side =>
          `<path transform="translate(${side * 52},38) rotate(${side * 12}) scale(1.1)" d="${HEART}" fill="${lips}"/>`,
      )
      .join(''),
  // Three petals fan out from one point, with a golden dot just below it.
  brow: (_, lips) =>
    [-38, 0, 38]
      .map(
        turn =>
          `<path transform="translate(0,-22) rotate(${turn})" d="M0,0C-5,-6 -4,-12 0,-16C4,-12 5,-6 0,0Z" fill="${lips}"/>`,
      )
      .join('') + spot(0, -19, 2.2, '#f7c65b'),
  // The white glint is not mirrored: it sits up and to the left on both cheeks, as if lit from one
  // side. A gem at 44,46 has it at 43.4,45.4.
  gems: (_, lips) =>
    [-1, 1]
      .flatMap(side => [
        [44 * side, 46, 2.6],
        [36 * side, 48, 2],
        [51 * side, 42, 2],
      ])
      .map(([x, y, r]) => spot(x!, y!, r!, light(lips, 0.4)) + spot(x! - 0.6, y! - 0.6, r! * 0.4, '#fff'))
      .join(''),
  freckles: () =>
    points('-50,38 -42,41 -46,45 50,38 42,41 46,45 -5,33 5,34')
      .map(([x, y]) => spot(x!, y!, 1.5, '#c9705a', 0.6))
      .join(''),
  // A beard brings its own, slightly narrower moustache, and the gap between the two stays bare.
  beard: (pen, _, hair) =>
    pen.soft(
      'M-66,22C-63,50 -40,86 0,87C40,86 63,50 66,22C62,40 52,52 40,58C28,64 16,66 8,69Q0,66 -8,69C-16,66 -28,64 -40,58C-52,52 -62,40 -66,22Z',
      hair,
      { depth: 5, dark: 0.25, light: 0.15 },
    ) +
    pen.soft('M0,44C8,40 18,43 23,50C14,51 6,50 0,48C-6,50 -14,51 -23,50C-18,43 -8,40 0,44Z', hair, {
      depth: 2,
      dark: 0.25,
    }),
  moustache: (pen, _, hair) => pen.soft(MOUSTACHE, hair, { depth: 3, dark: 0.3 }),
  mole: () => spot(38, 44, 1.9, '#7a3b3b'),
} satisfies Record<string, Draw>;

export type Sticker = keyof typeof STICKERS;
