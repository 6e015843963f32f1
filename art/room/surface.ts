import { at } from '../city/iso.ts';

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

export const times = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

export const shape = (d: string, fill: string, opacity = 1) =>
  `<path d="${d}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const line = (d: string, color: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, color: string, opacity = 1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const dot = (x: number, y: number, r: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`;

export const ring = (x: number, y: number, r: number) =>
  `M${x - r},${y}a${r},${r} 0 1 1 ${r * 2},0a${r},${r} 0 1 1 -${r * 2},0Z`;

/** On a wall, from its lower left corner. */
export const band = (x: number, z: number, width: number, height: number, color: string, round = 0) =>
  `<rect x="${x}" y="${-z - height}" width="${width}" height="${height}" rx="${round}" fill="${color}"/>`;

/** Along the whole wall. */
export const along = (z: number, height: number, color: string) => band(0, z, ROOM, height, color);

/** On the floor as seen from above. */
export const tile = (u: number, v: number, width: number, depth: number, color: string, round = 0) =>
  `<rect x="${u}" y="${v}" width="${width}" height="${depth}" rx="${round}" fill="${color}"/>`;

/** Lays art as seen from above on the floor, or at a height. */
export function onFloor(art: string, z = 0) {
  const [x, y] = at(0, 0, z);
  return `<g transform="matrix(1 .5 -1 .5 ${x} ${y})">${art}</g>`;
}

export const leaf = (x: number, y: number, turn: number, size: number, color: string) =>
  `<path transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" d="M0 0C-8 -5 -8 -13 0 -20C8 -13 8 -5 0 0Z" fill="${color}"/>`;

export const blossom = (x: number, y: number, size: number, color: string) =>
  times(5, i => dot(x + size * Math.sin(i * 1.257), y - size * Math.cos(i * 1.257), size * 0.72, color)) +
  dot(x, y, size * 0.6, '#FFDF7E');

export const LEAVES = ['#6FB96C', '#8CCB7B', '#5CA866'];

/** Of marble. */
export const veins = (d: string, color: string) => line(d, color, 2.5, 0.5);
