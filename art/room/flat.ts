import type { Point } from '../city/iso.ts';

/** Flat art on the floor or on a top: x runs to the lower right, y to the lower left. */
export const onFloor = ([x, y]: Point, art: string) => `<g transform="matrix(1 .5 -1 .5 ${x} ${y})">${art}</g>`;

/** Art that was drawn around 0, 0, at its place. */
export const put = ([x, y]: Point, art: string, size = 1) =>
  `<g transform="translate(${x} ${y})${size === 1 ? '' : ` scale(${size})`}">${art}</g>`;

export const times = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/** Warm light around a lamp. */
export const glow = (radius: number, color = '#FFE7A0') =>
  [1, 0.66].map(part => `<circle r="${radius * part}" fill="${color}" opacity=".26"/>`).join('');
