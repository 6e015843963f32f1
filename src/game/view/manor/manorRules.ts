import type { net } from '@gen/net';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorSuitRefMgr } from '@/data/ref/ManorSuitRefMgr';

/** Cells along each side of an area. */
export const AREA_CELLS = 8;

/** Pieces without a place: their ids are given when they are put down. */
export const NEW_PIECE = 0;

/** "1#3": the ids of the areas in which a furniture may stand. */
export const areasOf = (areaRange: string) => areaRange.split('#').map(Number);

/** Cells that a piece covers; a turned one lies the other way. */
export function footprint({ refId, flip }: net.ICmdManorFurniture) {
  const { width, depth } = ManorFurnitureRefMgr.it.getRef(refId)!;
  return flip ? { width: depth, depth: width } : { width, depth };
}

const isRug = ({ refId }: net.ICmdManorFurniture) => ManorFurnitureRefMgr.it.getRef(refId)!.kind === 'rug';

/** Whether the piece has room among the others; things may stand on a rug. */
export function canStand(piece: net.ICmdManorFurniture, others: net.ICmdManorFurniture[]) {
  const ref = ManorFurnitureRefMgr.it.getRef(piece.refId);
  if (!ref || !areasOf(ref.areaRange).includes(piece.areaId)) return false;
  const { width, depth } = footprint(piece);
  const inside = piece.x >= 0 && piece.y >= 0 && piece.x + width <= AREA_CELLS && piece.y + depth <= AREA_CELLS;
  return inside && !others.some(other => other.id !== piece.id && overlap(piece, other));
}

function overlap(a: net.ICmdManorFurniture, b: net.ICmdManorFurniture) {
  if (a.areaId !== b.areaId || isRug(a) !== isRug(b)) return false;
  const [first, second] = [footprint(a), footprint(b)];
  return a.x < b.x + second.width && b.x < a.x + first.width && a.y < b.y + second.depth && b.y < a.y + first.depth;
}

export const prosperityOf = (furniture: net.ICmdManorFurniture[]) =>
  furniture.reduce((sum, { refId }) => sum + ManorFurnitureRefMgr.it.getRef(refId)!.prosperity, 0);

export const suitFurniture = (suitId: number) =>
  ManorFurnitureRefMgr.it.getRefs().filter(furniture => furniture.suitId === suitId);

/** What complete suits add to the income of the shops, in ten-thousandths. */
export const incomeRatio = (owns: (refId: number) => boolean) =>
  ManorSuitRefMgr.it
    .getRefs()
    .filter(({ id }) => suitFurniture(id).every(({ refId }) => owns(refId)))
    .reduce((sum, { ratio }) => sum + ratio, 0);

/** How far a reward of the furniture book has been earned. */
export const collected = (suitId: number, owns: (refId: number) => boolean) =>
  (suitId ? suitFurniture(suitId) : ManorFurnitureRefMgr.it.getRefs()).filter(({ refId }) => owns(refId)).length;
