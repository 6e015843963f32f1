import { at } from '../city/iso.ts';
import { box, line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { mix } from '../people/colors.ts';

// Tools for what is painted flat on walls, floors and furniture.
// On walls x runs from the left end and z upwards from the floor; floors are seen from above.

/** Length of both walls, and their height. */
export const ROOM = 348;
export const HEIGHT = 215;

export interface Colors {
  paper: string;
  wood: string;
  floor: string;
  /** Cloth, flowers, metal. */
  trim: string;
}

/** Something that every room paints in its own colours. */
export type Layer = (colors: Colors) => string;

/** In shade, which stays warm. */
export const dim = (color: string, share: number) => mix(color, '#94452F', share);

export const dot = (x: number, y: number, r: number, color: string) => oval(x, y, r, r, color);

/** The outline of an oval. */
export const circle = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx},${y}a${rx},${ry} 0 1 1 ${rx * 2},0a${rx},${ry} 0 1 1 -${rx * 2},0Z`;

export const edged = (d: string, fill: string, color: string, width: number) => shape(d, fill) + line(d, color, width);

/** Strokes, or with a `length` of 0 beads, along a path: seams, icing, lace, pearls. */
export const dashes = (d: string, color: string, width: number, length: number, gap: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-dasharray="${length || 0.1} ${gap}"${length ? '' : ' stroke-linecap="round"'}/>`;

export const beads = (d: string, color: string, size: number, gap = size) => dashes(d, color, size, 0, gap);

/** Around a lamp. */
export const lamplight = (radius: number, color = '#FFE7A0') =>
  oval(0, 0, radius, radius, color, 0.26) + oval(0, 0, radius * 0.66, radius * 0.66, color, 0.26);

/** On a wall, from its lower left corner. */
export const band = (x: number, z: number, width: number, height: number, color: string, round = 0) =>
  box(x, -z - height, width, height, color, round);

/** Along the whole wall. */
export const along = (z: number, height: number, color: string) => band(0, z, ROOM, height, color);

/** Lays art as seen from above on the floor, or at a height. */
export function onFloor(art: string, z = 0) {
  const [x, y] = at(0, 0, z);
  return `<g transform="matrix(1 .5 -1 .5 ${x} ${y})">${art}</g>`;
}

export const leaf = (x: number, y: number, turn: number, size: number, color: string) =>
  put(x, y, size, turned(turn, shape('M0 0C-8 -5 -8 -13 0 -20C8 -13 8 -5 0 0Z', color)));

export const blossom = (x: number, y: number, size: number, color: string) =>
  times(5, i => dot(x + size * Math.sin(i * 1.257), y - size * Math.cos(i * 1.257), size * 0.72, color)) +
  dot(x, y, size * 0.6, '#FFDF7E');

export const LEAVES = ['#6FB96C', '#8CCB7B', '#5CA866'];

/** Of marble. */
export const veins = (d: string, color: string) => line(d, color, 2.5, 0.5);
