import type { net } from '@gen/net';
import type { ManorAreaRef } from '@gen/refs';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { AREA_CELLS, drawingOrder, footprint } from './manorRules';

// Where things lie on the map. Cells run from the back corner of an area to the lower right (x) and the lower left (y).

interface Point {
  x: number;
  y: number;
}

/** Half of a cell. */
export const CELL = { width: 44, height: 22 };
/** How far the pictures of furniture reach beyond their cells. */
export const MARGIN = 8;
/** From the back corner of an area to that of its neighbours. */
const PITCH = { x: 440, y: 220 };
/** The house with all areas, seen from the back corner of the first. */
export const ESTATE = { left: -810, right: 500, top: -450, bottom: 1490 };

export const areaCorner = ({ column, row }: ManorAreaRef): Point => ({
  x: (column - row) * PITCH.x,
  y: (column + row) * PITCH.y,
});

export const cellCorner = ({ x, y }: Point): Point => ({ x: (x - y) * CELL.width, y: (x + y) * CELL.height });

/** The cell under a point of an area; may lie outside of it. */
export const cellAt = ({ x, y }: Point): Point => ({
  x: Math.floor((x / CELL.width + y / CELL.height) / 2),
  y: Math.floor((y / CELL.height - x / CELL.width) / 2),
});

export const isCell = ({ x, y }: Point) => x >= 0 && y >= 0 && x < AREA_CELLS && y < AREA_CELLS;

/** The piece that a tap on a point of an area means: the frontmost whose picture is there. */
export function pieceAt(point: Point, furniture: net.ICmdManorFurniture[]) {
  return drawingOrder(furniture).findLast(piece => {
    const { height } = ManorFurnitureRefMgr.it.getRef(piece.refId)!;
    for (let above = 0; above <= height; above += CELL.height) {
      const cell = cellAt({ x: point.x, y: point.y + above });
      const { width, depth } = footprint(piece);
      if (cell.x >= piece.x && cell.x < piece.x + width && cell.y >= piece.y && cell.y < piece.y + depth) return true;
    }
    return false;
  });
}
