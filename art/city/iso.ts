import { tint } from './tint.ts';

export type Point = [x: number, y: number];

/** A place on the ground and above it: `u` runs to the lower right, `v` to the lower left, `z` up. */
type Place = [u: number, v: number, z: number];

/** The slope of everything on the ground: one down for two across. */
const SLOPE = 0.5;

/** The middle of a shop's back corner on its picture. */
const ORIGIN: Point = [120, 146];

export const at = (u: number, v: number, z = 0): Point => [ORIGIN[0] + u - v, ORIGIN[1] + (u + v) * SLOPE - z];

const short = (value: number) => +value.toFixed(1);

export function polygon(points: Point[], color: string, extra = '') {
  const corners = points.map(([x, y]) => `${short(x)},${short(y)}`).join(' ');
  return `<polygon points="${corners}" fill="${color}" stroke="${color}" stroke-width="1.2" stroke-linejoin="round" ${extra}/>`;
}

/** A block from its back corner; light falls on the left side, the right one lies in shade. */
export function block(
  [u, v, z]: Place,
  [du, dv, dz]: Place,
  color: string,
  { left = color, right = tint(color, -0.16), top = tint(color, 0.3) } = {},
) {
  const [front, side, roof] = [u + du, v + dv, z + dz];
  return (
    polygon([at(u, side, z), at(front, side, z), at(front, side, roof), at(u, side, roof)], left) +
    polygon([at(front, v, z), at(front, side, z), at(front, side, roof), at(front, v, roof)], right) +
    polygon([at(u, v, roof), at(front, v, roof), at(front, side, roof), at(u, side, roof)], top)
  );
}

/** Flat art on the left wall, from its left foot; x runs along the wall. */
export const onLeftWall = ([x, y]: Point, art: string) => `<g transform="matrix(1 ${SLOPE} 0 1 ${x} ${y})">${art}</g>`;

/** Flat art on the right wall, from the front edge. */
export const onRightWall = ([x, y]: Point, art: string) =>
  `<g transform="matrix(1 ${-SLOPE} 0 1 ${x} ${y})">${art}</g>`;
