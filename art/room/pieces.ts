import { at, type Point, polygon } from '../city/iso.ts';
import { oval, put } from '../lib/paint.ts';
import { onFloor } from './surface.ts';

// What the furniture of all shops has in common.

export interface Material {
  body: string;
  top: string;
  accent: string;
}

/** Plain wood, carved red lacquer, gilded white. */
export const GRADES: Material[] = [
  { body: '#C48150', top: '#FFE3B8', accent: '#8E4A2A' },
  { body: '#B84A40', top: '#F6D3A0', accent: '#F0A83C' },
  { body: '#FFF1D6', top: '#FFFDF6', accent: '#F2B430' },
];

/** A piece at its place in the room; `grade` is 0 to 2, for what its material alone doesn't tell. */
type Draw<Style> = (style: Style, grade: number) => string;

/** What stands at the places of a shop: counter, shelves, seats, pictures, lights, plants, floor. */
export type Furnishing<Style = Material> = readonly Draw<Style>[];

/** With the colours that only this shop has, for each grade. */
export const styled = <Own>(own: Own[], pieces: Furnishing<Material & Own>): Furnishing =>
  pieces.map(draw => (material, grade) => draw({ ...material, ...own[grade]! }, grade));

/** The middles of the tables, of the two lamps, and where plants stand. */
export const TABLES = [at(200, 245), at(255, 100)] as const;
export const LAMPS = [at(20, 180, 150), at(20, 110, 150)] as const;
export const CORNERS = [at(26, 318), at(318, 26), at(318, 318)] as const;

export const shade = (x: number, y: number, rx: number) => oval(x, y, rx, rx * 0.42, '#5A3220', 0.2);

/** What a long piece throws on the floor. */
export const shadeBeside = ([u, v]: Point, [depth, length]: Point) =>
  polygon(
    [at(u, v), at(u + depth + 16, v), at(u + depth + 16, v + length), at(u, v + length)],
    '#5A3220',
    'opacity=".18"',
  );

export const CARPET = 186;

/** Lays art on the carpet's square, in front of the counter. */
export const carpet = (art: string) => onFloor(put(136, 136, 1, art));
