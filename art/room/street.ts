/*
 * Draws what is seen behind a room: a row of houses, the pavement around the floor and two ropes
 * with things hung on them. Colours come from the room's style and are mixed with the page's. The
 * kind indexes both `ROOMS` and `THINGS`, so the two lists must keep the same order. Houses come
 * first, then the pavement over them, then the ropes.
 */
import { at, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { box, line, put, shape, times } from '../lib/paint.ts';
import { mix } from '../people/colors.ts';
import { star } from './cinema.ts';
import { gown } from './clothes.ts';
import { cup } from './coffee.ts';
import { gem } from './jewels.ts';
import { ROOM_BOX, ROOMS } from './room.ts';
import { blossom, dot, edged, ROOM } from './surface.ts';

// The other side of the street, which stands behind a room and is paler than all that belongs to the shop.

/** Around the room, as far as the tallest phones and the widest screens show it. */
const [x, y, width, height] = ROOM_BOX;
/**
 * Grows by the same amount on opposite sides, so it keeps the room's centre and coordinates: 1000
 * by 1100 from (-380, -320).
 */
export const STREET_BOX = [x - 125, y - 230, width + 250, height + 460] as const;

/** The page behind it. */
const PAGE = '#FFCF94';
const MIDDLE = x + width / 2;

/** How high the rope hangs, and how much it sags. */
const [ROPE, SAG] = [-128, 28];

/** What the street hangs up between its houses. */
const THINGS: ((color: string) => string)[] = [
  color => edged('M-13 16Q-24 28 -13 40H13Q24 28 13 16Z', '#F2745C', color, 2) + line('M0 42V52', color, 3),
  color => shape('M0 26L-24 14V38ZM0 26L24 14V38Z', tint(color, 0.4)) + dot(0, 26, 13, color),
  color => blossom(0, 22, 10, color),
  color => put(0, 6, 0.7, gown(color, true)),
  color => shape('M0 14Q-12 6 -24 12V36Q-12 30 0 38Q12 30 24 36V12Q12 6 0 14Z', '#FFEFD6') + line('M0 14V38', color, 3),
  color => put(0, 34, 1.2, cup(color)),
  color => put(0, 22, 1.4, gem(color)),
  color => put(0, 20, 1, star(16, color)),
];

const HOUSES: [wide: number, high: number][] = [
  [104, 250],
  [92, 330],
  [120, 372],
  [98, 440],
  [130, 396],
  [94, 448],
  [112, 366],
  [96, 322],
  [110, 240],
];

function house(i: number, wide: number, high: number, wall: string, roof: string) {
  const half = wide / 2;
  const top = [
    `M${-half - 8} ${-high}L0 ${-high - 46}L${half + 8} ${-high}Z`,
    `M${-half - 8} ${-high}L${-half + 14} ${-high - 34}H${half - 14}L${half + 8} ${-high}Z`,
    `M${-half - 5} ${-high}v-12q${half + 5} -40 ${wide + 10} 0v12Z`,
  ][i % 3]!;
  // Two columns, at -26 and 8, and three rows. The lowest windows end 154 below the top of the
  // wall, so even the house 240 high holds them.
  const window = (j: number) => box((j % 2) * 34 - 26, 22 - high + Math.floor(j / 2) * 52, 18, 28, tint(wall, 0.5), 9);
  return box(-half, -high, wide, high, wall) + shape(top, roof) + times(6, window);
}

export function streetArt(kind: number) {
  const { paper, wood, trim } = ROOMS[kind]!;
  const pale = (color: string, share: number) => mix(PAGE, color, share);
  let left = MIDDLE - 490;
  const houses = HOUSES.map(([wide, high], i) => {
    // Moves on before drawing, so `left` is now this house's right edge. The first goes from -370
    // to -260 and, being 104 wide, has its middle at -312.
    left += wide + 6;
    const wall = pale(i % 2 ? paper : tint(wood, 0.5), 0.5);
    return put(left - wide / 2, 360, 1, house(i, wide, high, wall, pale(wood, 0.34)));
  });
  // The room's floor, widened by `by` on each side. Laid in pairs, the larger one shows as a rim:
  // 152 under 144 leaves 8.
  const pave = (by: number, color: string) =>
    polygon([at(-by, -by), at(ROOM + by, -by), at(ROOM + by, ROOM + by), at(-by, ROOM + by)], color);
  const [near, far] = [ROOM, ROOM + 144];
  const joints = times(14, i => {
    const way = i * 42 - 110;
    // A point put into a string becomes "x,y", which the path can read. The inner paving later
    // covers these joints up to 66 from the room.
    return `M${at(way, near)}L${at(way, far)}M${at(near, way)}L${at(far, way)}`;
  });
  const rope = (from: number, to: number) =>
    line(`M${from} ${ROPE}Q${(from + to) / 2} ${ROPE + SAG * 2} ${to} ${ROPE}`, pale(wood, 0.5), 3) +
    times(4, i => {
      // A quadratic curve reaches half the depth of its control point, hence `SAG * 2` above. The
      // same curve gives each thing its height: at 0.125 it hangs 12.25 below the rope's ends,
      // exactly on the line.
      const k = (i + 0.5) / 4;
      return put(from + (to - from) * k, ROPE + 4 * k * (1 - k) * SAG, 0.9, THINGS[kind]!(pale(trim, 0.6)));
    });
  return [
    ...houses,
    pave(152, pale(wood, 0.14)),
    pave(144, tint(PAGE, 0.22)),
    line(joints, pale(wood, 0.1), 2),
    pave(66, pale(wood, 0.14)),
    pave(60, tint(PAGE, 0.42)),
    rope(MIDDLE - 375, MIDDLE) + rope(MIDDLE, MIDDLE + 375),
  ].join('');
}
