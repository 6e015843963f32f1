/*
 * Builds a frog as one string of markup, with parts joined in painting order so that later ones
 * cover earlier ones. The singing flag only swaps the eyes and the mouth; legs, body and cheeks
 * stay the same.
 */
import { ball, down, line, lit, oval, shade, shape } from '../../lib/paint.ts';

const SKIN = '#78c85a';
const THROAT = '#fff3c8';
const INK = '#2f4a34';

/**
 * Built once on load, since singing does not change the legs. The factor side mirrors them around
 * x 0.
 */
const legs = [-1, 1]
  .map(
    side =>
      oval(side * 27, -13, 15, 14, ball(lit(SKIN, 0.3), SKIN, shade(SKIN, 0.24))) +
      oval(side * 30, -2, 15, 5, shade(SKIN, 0.12)) +
      oval(side * 9, -2, 8, 4.5, lit(SKIN, 0.16)),
  )
  .join('');

/**
 * The offsets are added to x and not mirrored, so the white glint sits left in both eyes: at -17.8
 * and 14.2.
 */
const eyes = (isSinging: boolean) =>
  [-16, 16]
    .map(
      x =>
        oval(x, -58, 12, 12, ball(lit(SKIN, 0.4), SKIN, shade(SKIN, 0.16))) +
        (isSinging
          ? line(`M${x - 7} -57Q${x} -64 ${x + 7} -57`, INK, 3.4)
          : oval(x, -59, 8, 8.4, '#ffffff') + oval(x, -58, 5, 6, INK) + oval(x - 1.8, -60.6, 1.9, 2, '#ffffff')),
    )
    .join('');

/** A frog that sits on 0, 0, about 85 wide and 70 high. When it sings, its throat is as large as itself. */
export const frog = (isSinging = false) =>
  [
    oval(2, 0, 42, 6, '#5a2350', 0.2),
    legs,
    shape('M-25 -6Q-34 -50 0 -52Q34 -50 25 -6Q0 4 -25 -6Z', ball(lit(SKIN, 0.45), SKIN, shade(SKIN, 0.2))),
    oval(0, -16, 17, 14, down('#fffbe4', THROAT)),
    oval(0, -45, 32, 16, ball(lit(SKIN, 0.45), SKIN, shade(SKIN, 0.12))),
    eyes(isSinging),
    oval(-24, -41, 5, 3.4, '#ff9a8c', 0.7) + oval(24, -41, 5, 3.4, '#ff9a8c', 0.7),
    isSinging
      ? oval(0, -40, 10, 5, '#a8404c') + oval(0, -20, 23, 18, ball('#ffffff', THROAT, '#e8c88c'))
      : line('M-19 -42Q0 -31 19 -42', INK, 3.2),
  ].join('');
