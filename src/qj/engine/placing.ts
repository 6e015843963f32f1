/** Where a node sits in its parent: distances to the parent's edges, or from its middle. */
export interface Placing {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

/** One axis: the node's start, and its length when both edges tie it. */
export function placeAxis(outer: number, inner: number, start?: number, end?: number, center?: number) {
  if (start !== undefined && end !== undefined) return { at: start, length: Math.max(outer - start - end, 0) };
  if (start !== undefined) return { at: start };
  if (end !== undefined) return { at: outer - inner - end };
  if (center !== undefined) return { at: (outer - inner) / 2 + center };
  return undefined;
}
