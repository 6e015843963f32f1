/*
 * Decorates a finished skirt with a hem trim chosen by name and with glints strewn over the cloth.
 * Both read their positions from the Drape, so they follow the skirt's length, width and sag.
 */
import { line, type Point, round } from '../curves.ts';
import { blossom, pearls } from '../ornaments.ts';
import type { Pen } from '../pen.ts';
import type { Trim } from '../trims.ts';
import { frill, type Job, lace } from './sewing.ts';
import type { Drape } from './skirt.ts';

/** What decorates the hem. Lace and frills need a hem that swings. */
export function hemTrim(
  { pen, cloth }: Job,
  { kind, around, length, width, top, sag }: Drape,
  trim: Trim,
  narrow: boolean,
) {
  switch (trim) {
    case 'none':
      return '';
    case 'lace':
      return narrow ? '' : lace(around(0.975), 5, cloth.second);
    case 'frill':
      // A tiered skirt already ends in a frill of its own. The depth is at least 12: a length of
      // 100 would give 9.
      return narrow || kind === 'tier' ? '' : frill(pen, around(0.94), Math.max(12, length * 0.09), cloth.second, 12);
    case 'band':
      return (
        pen.stroke(line(around(0.9)), cloth.second, 5, 0.95) + pen.stroke(line(around(0.945)), cloth.second, 2.5, 0.9)
      );
    case 'gold':
      return pen.stroke(line(around(0.955)), cloth.metal, 4, 1) + pearls(around(0.9), 3);
    case 'flowers': {
      const low = top + length + sag * 0.3;
      // Seven flowers: five along the line and two nearer the hem. Odd ones sit 12 higher and take
      // the accent colour.
      const places: Point[] = [...around(0.86), [-width * 0.3, low], [width * 0.3, low]];
      return places
        .map(([x, y], i) => blossom(pen, x * 0.93, y - (i % 2) * 12, 0.62, i % 2 ? cloth.accent : cloth.second))
        .join('');
    }
  }
}

const GLINT = 'M0,-7Q1,-1 7,0Q1,1 0,7Q-1,1 -7,0Q-1,-1 0,-7Z';

/** Stars scattered over the cloth of the richest pieces. */
export function sparkles(pen: Pen, { side, top, length, width }: Drape) {
  return Array.from({ length: Math.round((length * width) / 900) + 8 }, (_, i) => {
    // Fractions of fixed multiples scatter the glints yet repeat exactly on each drawing. The
    // power of 0.6 pushes them towards the hem: for i = 1, 0.7549 becomes about 0.84.
    const share = ((i * 0.7549) % 1) ** 0.6;
    const across = ((i * 0.5698) % 1) * 2 - 1;
    const x = across * side[Math.round(share * (side.length - 1))]![0] * 0.9;
    const y = top + length * share;
    // Three of four glints are dots; the fourth is a star.
    if (i % 4) return pen.dot(x, y, 1.2 + (i % 3) * 0.6, '#fff', 0.9);
    const size = 0.7 + (i % 3) * 0.25;
    return `<path transform="translate(${round(x)},${round(y)}) scale(${size})" d="${GLINT}" fill="#fffbe6"/>`;
  }).join('');
}
