import { at, block, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { CELL } from './cell.ts';

const CELLS = 8;
const SIDE = CELLS * CELL;
const RIM = 12;

interface Ground {
  floor: string;
  /** Of every other tile. */
  tile: string;
  edge: string;
  /** A hedge outside, a wall inside. */
  fence: { height: number; color: string; top: string };
}

const HEDGE = { height: 20, color: '#5DAF52', top: '#7CCB68' };
const wall = (color: string) => ({ height: 58, color, top: '#FFF3DC' });

export const GROUNDS: Record<string, Ground> = {
  grass: { floor: '#B8E683', tile: '#ABDD75', edge: '#C9A06A', fence: HEDGE },
  garden: { floor: '#A5DB78', tile: '#98D06B', edge: '#B98F5C', fence: HEDGE },
  stone: { floor: '#DCE4E2', tile: '#CDD8D6', edge: '#9FB0AE', fence: { ...HEDGE, color: '#8FA6A4', top: '#B9CBC9' } },
  wood: { floor: '#F0CB96', tile: '#E8BF86', edge: '#B5743F', fence: wall('#FFDDB0') },
  carpet: { floor: '#FBDDE0', tile: '#F6D0D5', edge: '#C9848E', fence: wall('#FFD3DA') },
  tile: { floor: '#DDE8F4', tile: '#CFDDEE', edge: '#7F95B4', fence: wall('#CFE0F4') },
};

const square = (u: number, v: number, width: number, depth: number, color: string) =>
  polygon([at(u, v), at(u + width, v), at(u + width, v + depth), at(u, v + depth)], color);

/** The part of the drawing that is the picture: the back corner of the floor lies at AREA_CORNER in it. */
const [cornerX, cornerY] = at(0, 0);
const AREA_CORNER = { x: SIDE + 20, y: 84 };
export const AREA_BOX = [cornerX - AREA_CORNER.x, cornerY - AREA_CORNER.y, SIDE * 2 + 40, SIDE + 124] as const;

export function areaArt({ floor, tile, edge, fence }: Ground) {
  const tiles = Array.from({ length: CELLS * CELLS }, (_, i) => [i % CELLS, Math.floor(i / CELLS)] as const)
    .filter(([u, v]) => (u + v) % 2)
    .map(([u, v]) => square(u * CELL, v * CELL, CELL, CELL, tile));
  const { height, color, top } = fence;
  return [
    `<g opacity=".16">${polygon([at(-4, SIDE + RIM, -26), at(SIDE + RIM, SIDE + RIM, -26), at(SIDE + RIM, -4, -26)], '#3E5A35')}</g>`,
    block([-RIM, -RIM, -18], [SIDE + RIM * 2, SIDE + RIM * 2, 17], edge, { top: tint(edge, 0.3) }),
    square(0, 0, SIDE, SIDE, floor),
    ...tiles,
    block([-RIM, -RIM, 0], [RIM, SIDE + RIM, height], color, { top }),
    block([0, -RIM, 0], [SIDE, RIM, height], color, { top }),
  ].join('');
}
