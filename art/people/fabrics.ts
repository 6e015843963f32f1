/*
 * Covers a box of the drawing with a repeating cloth pattern, to be laid over a shape in the
 * cloth's own colour. fabric looks up the kind in TILES, which answers with a tile's width, height
 * and art, passes these to pen.pattern and returns a rectangle with that fill. The small helpers
 * draw the motifs. A tile repeats at its stated size, so the motifs have to stay inside it or
 * match across the seam.
 */
import { deep, light, type Palette } from './colors.ts';
import { round } from './curves.ts';
import type { Pen } from './pen.ts';

/**
 * Plain stands here twice, so it fills two of the nine places for a choice by index. The type
 * below is not affected by the repeat.
 */
export const FABRICS = ['plain', 'flower', 'plain', 'dots', 'check', 'star', 'stripe', 'heart', 'tartan'] as const;

/** `band` lies across; only tops wear it, in place of `stripe`. */
export type Fabric = (typeof FABRICS)[number] | 'band';

type Colors = Pick<Palette, 'base' | 'accent'>;
type Spot = [x: number, y: number, color: string];

const spots = (places: Spot[], draw: (x: number, y: number, color: string) => string) =>
  places.map(place => draw(...place)).join('');

const circle = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${radius}" fill="${color}"/>`;

/**
 * Five petals 72 degrees apart, the first pointing up; dividing by 57.3 turns degrees into
 * radians. With centres 4.6 out and a radius of 3.6, the flower reaches 8.2 from its middle, so
 * the one at 14,14 stays clear of the tile's edge.
 */
const petals = (x: number, y: number, color: string) =>
  [0, 72, 144, 216, 288]
    .map(angle => circle(x + 4.6 * Math.sin(angle / 57.3), y - 4.6 * Math.cos(angle / 57.3), 3.6, color))
    .join('') + circle(x, y, 2.5, '#ffd75e');

const path = (x: number, y: number, color: string, outline: string) =>
  `<path transform="translate(${x},${y})" d="${outline}" fill="${color}"/>`;

/** One tile of each pattern: width, height, art. `pale` is the cloth's own colour, nearly white. */
const TILES: Record<Exclude<Fabric, 'plain'>, (colors: Colors, pale: string) => [number, number, string]> = {
  stripe: (_, pale) => [18, 18, `<rect width="7" height="18" fill="${pale}" opacity=".75"/>`],
  band: (_, pale) => [20, 22, `<rect width="20" height="8" fill="${pale}" opacity=".8"/>`],
  // The dots sit at one and three quarters of the tile both ways, which spaces the staggered rows
  // evenly across the seams.
  dots: (_, pale) => [22, 22, circle(5.5, 5.5, 3.2, pale) + circle(16.5, 16.5, 3.2, pale)],
  // Where the two half-clear bars cross, their opacity adds up to 1 - 0.5 * 0.5 = 0.75, so two
  // rectangles give three tones.
  check: (_, pale) => [
    22,
    22,
    `<rect width="11" height="22" fill="${pale}" opacity=".5"/><rect width="22" height="11" fill="${pale}" opacity=".5"/>`,
  ],
  tartan: ({ base, accent }) => {
    const dark = deep(base, 0.3);
    return [
      34,
      34,
      `<rect width="12" height="34" fill="${dark}" opacity=".4"/><rect width="34" height="12" fill="${dark}" opacity=".4"/>
      <rect x="22" width="2.5" height="34" fill="${accent}" opacity=".85"/><rect y="22" width="34" height="2.5" fill="${accent}" opacity=".85"/>`,
    ];
  },
  flower: ({ base, accent }, pale) => [
    58,
    58,
    spots(
      [
        [14, 14, pale],
        [43, 43, accent],
      ],
      petals,
    ) +
      circle(43, 13, 2, pale) +
      circle(14, 43, 2, pale) +
      `<path d="M24,18q6,0 7,6q-6,0 -7,-6zM53,47q4,-1 5,4q-5,1 -5,-4z" fill="${light(base, 0.45)}"/>`,
  ],
  heart: ({ accent }, pale) => [
    32,
    32,
    spots(
      [
        [8, 8, pale],
        [24, 24, accent],
      ],
      (x, y, color) => path(x, y, color, HEART),
    ),
  ],
  star: (_, pale) => [
    40,
    40,
    spots(
      [
        [10, 10, pale],
        [30, 30, '#ffe28a'],
      ],
      (x, y, color) => path(x, y, color, 'M0,-6Q1,-1 6,0Q1,1 0,6Q-1,1 -6,0Q-1,-1 0,-6Z'),
    ) +
      circle(30, 9, 1.5, pale) +
      circle(9, 30, 1.5, pale),
  ],
};

/**
 * Declared after TILES, which is fine because the heart tile reads it only when it is called,
 * after the module has loaded.
 */
export const HEART = 'M0,5C-8,-1 -5,-6 0,-2C5,-6 8,-1 0,5Z';

/**
 * The default box: x -300 to 300 and y 200 to 1000.
 */
const WHOLE_DRESS = [-300, 200, 600, 800] as const;

/** The cloth's pattern, laid over a box of the drawing. */
export function fabric(pen: Pen, kind: Fabric, colors: Colors, box: readonly number[] = WHOLE_DRESS, scale = 1) {
  // Must come before the lookup, as TILES has no entry for plain; the check also narrows the type
  // for it.
  if (kind === 'plain') return '';
  const [width, height, tile] = TILES[kind](colors, light(colors.base, 0.75));
  const fill = pen.pattern(width, height, tile, scale);
  const [x, y, w, h] = box;
  return `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" opacity=".8"/>`;
}
