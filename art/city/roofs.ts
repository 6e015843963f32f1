/*
 * Draws the roof of a shop as a string of SVG polygons. Corners are given as `u`, `v` and height,
 * and `at` turns them into points of the picture. Nothing sorts by depth: what is joined later
 * covers what came before, so the back has to be drawn first. `shopArt` picks a shape from `ROOFS`
 * by name and passes the wall colour to whichever it is, though only `tower` uses it.
 */
import { at, block, type Point, polygon } from './iso.ts';
import { tint } from './tint.ts';

/** Where a roof goes: the back corner (`u` = `v` = inset), the length of its sides, the height of the walls' top. */
export interface Top {
  inset: number;
  side: number;
  z: number;
}

/**
 * Works on points of the picture, after `at`: `k` 0 gives `a`, 1 gives `b`.
 */
const between = (a: Point, b: Point, k: number): Point => [a[0] + (b[0] - a[0]) * k, a[1] + (b[1] - a[1]) * k];

/** Tiles on four slopes, with eaves that stand out. */
function pitched({ inset, side, z }: Top, color: string) {
  const eaves = 9;
  const far = inset + side + eaves;
  const near = inset - eaves;
  // The rise keeps its proportion to the side: 38 for a side of 96, about 29 for the 74 of a
  // further floor.
  const ridgeHeight = z + (side * 38) / 96;
  const [left, front, right, back] = [
    at(near, far, z - 2),
    at(far, far, z - 2),
    at(far, near, z - 2),
    at(near, near, z - 2),
  ];
  // The ridge runs along `u` in the middle of `v`. Its ends stop 22% short of the walls, which
  // leaves room for the sloping ends.
  const ridge = [0.22, 0.78].map(k => at(inset + side * k, inset + side / 2, ridgeHeight)) as [Point, Point];
  const tiles = Array.from({ length: 8 }, (_, i) => {
    // Ninths for eight lines: `k` runs from 1/9 to 8/9, so no line falls on an edge of the slope.
    const k = (i + 1) / 9;
    // A point in a template string becomes `x,y`, which a path reads as coordinates.
    const line = `M${between(left, front, k)}L${between(ridge[0], ridge[1], k)}`;
    return `<path d="${line}" stroke="${tint(color, -0.18)}" stroke-width="2.5" opacity=".55"/>`;
  }).join('');
  const edge = tint(color, 0.4);
  return (
    polygon([back, right, ridge[1], ridge[0]], tint(color, -0.2)) +
    polygon([front, right, ridge[1]], tint(color, -0.22)) +
    polygon([left, front, ridge[1], ridge[0]], color) +
    polygon([left, back, ridge[0]], tint(color, 0.1)) +
    tiles +
    `<path d="M${left}L${front}L${right}" fill="none" stroke="${edge}" stroke-width="6" stroke-linejoin="round" stroke-linecap="round"/>
    <path d="M${ridge[0]}L${ridge[1]}" stroke="${edge}" stroke-width="8" stroke-linecap="round"/>`
  );
}

/** A terrace behind a low wall. */
function flat({ inset, side, z }: Top, color: string) {
  const near = inset + 5;
  const far = inset + side - 5;
  // The edge at `v` has its own height, while the opposite edge stays at `z + 10`, level with the
  // top of the block below.
  const floor = (v: number, height: number, shade: string) =>
    polygon([at(near, v, height), at(far, v, height), at(far, far, z + 10), at(near, far, z + 10)], shade);
  // The second floor begins 9 further in and 6 lower, so a strip of the darker first one stays
  // visible and reads as the inner side of the low wall.
  return (
    block([inset - 4, inset - 4, z - 2], [side + 8, side + 8, 12], color, { top: tint(color, 0.25) }) +
    floor(near, z + 10, tint(color, -0.1)) +
    floor(near + 9, z + 4, tint(color, 0.08))
  );
}

/** A terrace with a small tower on it. */
function tower(top: Top, color: string, wall: string) {
  const { inset, side, z } = top;
  // 20 + 56 + 20 makes 96, so the tower stands in the middle of the terrace at any side length.
  const from = inset + (side * 20) / 96;
  const size = (side * 56) / 96;
  return (
    flat(top, color) +
    block([from, from, z + 6], [size, size, 22], wall) +
    block([from - 4, from - 4, z + 28], [size + 8, size + 8, 8], color)
  );
}

/** The shapes of roofs. */
export const ROOFS = { pitched, flat, tower };
