import type { net } from '@gen/net';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorSuitRefMgr } from '@/data/ref/ManorSuitRefMgr';

/** The yard, which everybody has. */
export const FIRST_AREA = 1;
/** So many pieces of a kind are made at once. */
export const MADE_AT_ONCE = 99;

/** Cells along each side of an area. */
export const AREA_CELLS = 8;

/** Pieces without a place: their ids are given when they are put down. */
export const NEW_PIECE = 0;

/** Arrangements that a player can keep. */
export const PLANS_AT_MOST = 5;

/** "310001_0_2_1#...": furniture, x, y, and 1 for a turned one. */
export const layoutOf = (areaId: number, layout: string): net.CmdManorFurniture[] =>
  layout.split('#').map((piece, i) => {
    const [refId, x, y, flip] = piece.split('_').map(Number);
    return { id: i + 1, refId: refId!, areaId, x: x!, y: y!, flip: flip === 1 };
  });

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

/** Whether something stands so close in front that it hides the piece. */
export const isHidden = (piece: net.ICmdManorFurniture, others: net.ICmdManorFurniture[]) =>
  [1, 2].some(step => others.some(other => overlap({ ...piece, x: piece.x + step, y: piece.y + step }, other)));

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

/** From back to front: rugs first, then each piece after those that it hides. */
export function drawingOrder(furniture: net.ICmdManorFurniture[]) {
  const waiting = [...furniture].sort((a, b) => Number(isRug(b)) - Number(isRug(a)) || a.x + a.y - b.x - b.y);
  const ordered: net.ICmdManorFurniture[] = [];
  while (waiting.length) {
    const next = waiting.findIndex(piece => waiting.every(other => other === piece || !isBehind(other, piece)));
    ordered.push(...waiting.splice(Math.max(next, 0), 1));
  }
  return ordered;
}

function isBehind(a: net.ICmdManorFurniture, b: net.ICmdManorFurniture) {
  if (isRug(a) !== isRug(b)) return isRug(a);
  const [first, second] = [footprint(a), footprint(b)];
  const before = a.x + first.width <= b.x || a.y + first.depth <= b.y;
  const after = b.x + second.width <= a.x || b.y + second.depth <= a.y;
  return before && !after;
}

/** Sets pieces into an empty area, one after another wherever there is room. */
export function settle(areaId: number, refIds: number[]) {
  const settled: net.ICmdManorFurniture[] = [];
  for (const refId of refIds) {
    const place = freeCells({ id: NEW_PIECE, refId, areaId, flip: false, x: 0, y: 0 }, settled)[0];
    if (place) settled.push({ ...place, id: settled.length + 1 });
  }
  return settled;
}

/** Everywhere that a piece could stand, from the middle of the area outwards. */
export function freeCells(piece: net.ICmdManorFurniture, others: net.ICmdManorFurniture[]) {
  const middle = AREA_CELLS / 2 - 1;
  const far = ({ x, y }: net.ICmdManorFurniture) => Math.abs(x - middle) + Math.abs(y - middle);
  return Array.from({ length: AREA_CELLS ** 2 }, (_, i) => ({
    ...piece,
    x: i % AREA_CELLS,
    y: Math.floor(i / AREA_CELLS),
  }))
    .filter(place => canStand(place, others))
    .sort((a, b) => far(a) - far(b));
}
