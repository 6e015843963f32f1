/*
 * Draws a pet egg as a complete SVG picture. `eggSvg` makes the pen and sets the picture's frame,
 * while `drawEgg` builds the shell and hands pattern and crack to it as inner art. A pattern is
 * looked up by name and gets the full colour, while the shell uses a lighter tone of the same
 * colour so that the pattern shows.
 */
import { deep, light } from '../../people/colors.ts';
import { star } from '../../people/ornaments.ts';
import { Pen } from '../../people/pen.ts';

const EGG = 'M0,-150C44,-150 70,-92 70,-52C70,-16 42,4 0,4C-42,4 -70,-16 -70,-52C-70,-92 -44,-150 0,-150Z';

/** Spots, waves, stars or hearts on the shell. */
export type EggPattern = 'spots' | 'waves' | 'stars' | 'hearts';

/**
 * Rows are x, y and a radius or scale, in the egg's own coordinates, where the shell reaches from
 * y -150 to 4 and 70 to each side.
 */
const PATTERNS: Record<EggPattern, (pen: Pen, color: string) => string> = {
  spots: (pen, color) =>
    [
      [-34, -96, 14],
      [20, -116, 11],
      [38, -62, 16],
      [-12, -52, 12],
      [-46, -34, 13],
      [16, -18, 14],
    ]
      .map(([x, y, r]) => pen.dot(x!, y!, r!, color))
      .join(''),
  // Each `t` mirrors the curve before it, so crests and troughs alternate. The line starts at -80
  // and ends beyond 70 to cross the whole shell.
  waves: (pen, color) =>
    [-104, -66, -28].map(y => pen.stroke(`M-80,${y}q13,-14 26,0t26,0t26,0t26,0t26,0t26,0`, color, 10, 1)).join(''),
  stars: (_, color) =>
    [
      [-30, -92, 1.5],
      [26, -108, 1.1],
      [36, -52, 1.7],
      [-14, -44, 1.3],
      [-48, -26, 1],
      [12, -10, 1],
    ]
      .map(([x, y, s]) => star(x!, y!, s!, color))
      .join(''),
  hearts: (_, color) =>
    [
      [-30, -92, 1],
      [24, -108, 0.8],
      [36, -54, 1.15],
      [-16, -46, 0.95],
      [8, -12, 0.8],
    ]
      .map(
        ([x, y, s]) =>
          `<path transform="translate(${x},${y}) scale(${s})" d="M0,16C-22,2 -24,-14 -11,-17C-4,-18 0,-12 0,-9C0,-12 4,-18 11,-17C24,-14 22,2 0,16Z" fill="${color}"/>`,
      )
      .join(''),
};

/** An egg standing on 0, 0; with `cracked` it is about to hatch. */
function drawEgg(pen: Pen, color: string, pattern: EggPattern, cracked = false) {
  // Both ends lie at 72, just outside the shell, so the crack runs from edge to edge.
  const crack = 'M-72,-84L-48,-70L-34,-92L-12,-68L6,-90L24,-66L44,-88L72,-72';
  // The crack is stroked twice, 12 wide in a pale tone and then 4 wide in a dark one, which leaves
  // a bright rim. The shine comes last and lies over it all.
  return `${pen.soft(EGG, light(color, 0.45), {
    depth: 14,
    inner:
      PATTERNS[pattern](pen, color) +
      (cracked ? pen.stroke(crack, '#fffbe0', 12, 1) + pen.stroke(crack, deep(color, 0.5), 4, 1) : ''),
  })}<ellipse cx="-30" cy="-104" rx="10" ry="19" fill="#fff" opacity=".75" transform="rotate(24 -30 -104)"/>`;
}

export function eggSvg(color: string, pattern: EggPattern, cracked = false, prefix = 'e') {
  const pen = new Pen(prefix);
  return pen.svg(drawEgg(pen, color, pattern, cracked), [-90, -170, 180, 190]);
}
