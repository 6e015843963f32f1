import { onRightWall, type Point } from '../city/iso.ts';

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
export type Draw = (material: Material, grade: number) => string;

/** What stands at the places of a shop. */
export type Furnishing = readonly [
  counter: Draw,
  shelves: Draw,
  seats: Draw,
  pictures: Draw,
  lights: Draw,
  plants: Draw,
  floor: Draw,
];

export const shade = (x: number, y: number, rx: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${rx * 0.42}" fill="#5A3220" opacity=".2"/>`;

/** Flat panels on the front of a piece that faces the viewer's right. */
export const panels = (place: Point, count: number, width: number, height: number, color: string) =>
  onRightWall(
    place,
    Array.from(
      { length: count },
      (_, i) =>
        `<rect x="${i * width + 6}" y="${8 - height}" width="${width - 12}" height="${height - 18}" rx="4" fill="none" stroke="${color}" stroke-width="3"/>`,
    ).join(''),
  );
