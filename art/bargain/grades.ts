/*
 * Draws the coin for a grade, in its colours or in grey, with letters made of strokes, so no font
 * is needed.
 */
import { svg } from '../lib/svg.ts';

/**
 * On its own because `ss` sets it twice, at -11 and 11, each scaled to 0.78.
 */
const S = 'M8 -8C4 -15 -9 -14 -8 -7C-7 0 8 -1 8 7C8 14 -5 15 -9 8';
const LETTERS = {
  c: 'M9 -8A12 13 0 1 0 9 8',
  b: 'M-7 -13V13H2A7 7 0 0 0 2 -1H-7M-7 -1H1A6 6 0 0 0 1 -13H-7',
  a: 'M-10 13L0 -13L10 13M-6 5H6',
  s: S,
};
/** Ground and its darker rim. */
const COLORS = {
  c: ['#8ccf9b', '#4f9a63'],
  b: ['#55b0ec', '#236fa8'],
  a: ['#b48cf0', '#6f45b4'],
  s: ['#ffb92e', '#b8660f'],
  ss: ['#ff6f7f', '#a8263e'],
  off: ['#b79a8a', '#8a6b5c'],
};

export type Grade = 'c' | 'b' | 'a' | 's' | 'ss';

const stroke = (line: string, color: string, width: number) =>
  `<path d="${line}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A coin with the grade's letter; grey until it is reached. */
export function gradeSvg(grade: Grade, isReached = true) {
  // Every grade shares `off`, so only the letter tells unreached ones apart.
  const [ground, rim] = COLORS[isReached ? grade : 'off'] as [string, string];
  // White 6.5 wide over 13 leaves an edge of 3.25 on either side.
  const letter = (line: string) => stroke(line, rim, 13) + stroke(line, '#ffffff', 6.5);
  const art =
    grade === 'ss'
      ? [-11, 11].map(x => `<g transform="translate(${x} 0) scale(0.78)">${letter(S)}</g>`).join('')
      : letter(LETTERS[grade]);
  return svg(
    [-34, -34, 68, 70],
    `<circle cy="2" r="32" fill="${rim}"/><circle r="32" fill="#fffaf0"/><circle r="27" fill="${ground}"/>${art}`,
  );
}
