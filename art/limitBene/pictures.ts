/*
 * Draws the same bundle in three colours, as skins of the atlas `limitBene`. Listing them draws
 * nothing yet: the SVG text is made when a skin is first drawn.
 */
import { ball, down, drawing, line, lit, oval, shade, shape, times } from '../lib/paint.ts';
import { skin } from '../lib/picture.ts';

const COLORS = ['#f7745c', '#5cbca0', '#6fa4e8'];

/** Something tied up in a cloth, with a knot above. */
function pack(color: string) {
  // `side` is -1 or 1 and flips every x, so one path serves both ears.
  const ear = (side: number) =>
    shape(
      `M0 -26C${side * 14} -52 ${side * 44} -58 ${side * 50} -42C${side * 48} -26 ${side * 22} -20 0 -20Z`,
      down(lit(color, 0.4), color),
    );
  // Later parts cover earlier ones: the knot comes last and hides where the ears meet.
  return drawing(
    [
      oval(0, 47, 48, 8, '#5a2350', 0.2),
      shape(
        'M0 -24C40 -22 56 6 52 28C48 48 -48 48 -52 28C-56 6 -40 -22 0 -24Z',
        ball(lit(color, 0.45), color, shade(color, 0.25)),
      ),
      times(7, i => oval(-36 + i * 12, 14 + (i % 3) * 11 - Math.abs(i - 3) * 2, 4, 4, '#fffaf0', 0.85)),
      line('M0 -18C-12 -6 -22 2 -38 8M0 -18C10 -4 20 4 36 6', shade(color, 0.3), 3, 0.5),
      ear(-1) + ear(1),
      oval(0, -23, 12, 10, lit(color, 0.25)),
    ].join(''),
    [-60, -62, 120, 120],
  );
}

/**
 * Names follow the order of `COLORS`: moving a colour changes what `pack-1` shows.
 */
export const pictures = () => COLORS.map((color, i) => skin(`limitBene/pack-${i + 1}`, [120, 120], () => pack(color)));
