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
/** Room around the outermost areas, so that each of them can come clear of the bars above and below. */
const AROUND = { side: 130, above: 900, below: 560 };
const SIDE = AREA_CELLS * CELL.width;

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

/** What the map covers, seen from the back corner of its first area. */
export function mapBounds(areas: readonly ManorAreaRef[]) {
  const corners = areas.map(areaCorner);
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  return {
    left: Math.min(...xs) - SIDE - AROUND.side,
    right: Math.max(...xs) + SIDE + AROUND.side,
    top: Math.min(...ys) - AROUND.above,
    bottom: Math.max(...ys) + SIDE + AROUND.below,
  };
}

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
