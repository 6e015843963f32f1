/*
 * Draws the unfinished plots as small slanted-view scenes. Points are given on the floor as `u`
 * and `v` with a height, and `spot` turns them into picture coordinates for paths, while `cube`
 * does the solid boxes. There is no depth sorting, so each scene lists its parts from the back to
 * the front. `buildingSite` picks a scene by number and sets the sign before it.
 */
import { block } from '../../city/iso.ts';
import { box, down, line, lit, oval, put, round, shade, shape, times } from '../../lib/paint.ts';
import { sleepingCat } from '../small/sleepingCat.ts';

// Plots that wait for their shop: somebody is already building. `u` runs to the lower right, `v` to the lower left.

/** The sites lie a little behind the middle of their plots. */
const BACK = -18;
/**
 * Half the side of the floor, which reaches from -46 to 46 both ways.
 */
const HALF = 46;
/**
 * Gives "x y" ready for a path. A step along `u` or `v` goes half as far down as sideways, and
 * height goes straight up: the front corner (46, 46) lands at 0 28, and at height 66 at 0 -38.
 */
const spot = (u: number, v: number, z = 0) => `${round(u - v)} ${round((u + v) / 2 - z + BACK)}`;
/**
 * Shifts the blocks by a fixed amount that includes `BACK`, so they move together with the points
 * from `spot`.
 */
const cube = (...from: Parameters<typeof block>) => put(-120, -146 + BACK, 1, block(...from));

const WOOD = '#f0bc80';
const floor = () =>
  shape(`M${spot(-HALF, -HALF)}L${spot(HALF, -HALF)}L${spot(HALF, HALF)}L${spot(-HALF, HALF)}Z`, '#e9cfa0') +
  times(5, i => {
    // Five seams 15.4 apart, from -30.6 to 31, cut the floor into six nearly equal boards.
    const u = -HALF + (i + 1) * 15.4;
    return line(`M${spot(u, -HALF + 3)}L${spot(u, HALF - 3)}`, '#d6b684', 2.4);
  });

/** Posts, beams and rafters of a house; the wind lives in it for now. */
function frame(roofed: boolean) {
  // Two strokes on one path: the darker one is 3 wider and leaves an edge of 1.5 on both sides.
  const beam = (path: string, color = WOOD) => line(path, shade(color, 0.2), 8) + line(path, color, 5);
  const post = (u: number, v: number) => beam(`M${spot(u, v)}L${spot(u, v, 66)}`);
  // Rises from the back eave at 64 to the ridge at 104 and down to the front eave.
  const rafters = (u: number) => beam(`M${spot(u, -HALF, 64)}L${spot(u, 0, 104)}L${spot(u, HALF, 64)}`, lit(WOOD, 0.3));
  // Posts at the back come before the rafters and the front corner after them. The last rafter
  // waits until the roof is laid, so it stays visible in front of it.
  return [
    floor(),
    post(-HALF, -HALF) + post(0, -HALF) + post(-HALF, 0),
    beam(`M${spot(-HALF, HALF, 66)}L${spot(-HALF, -HALF, 66)}L${spot(HALF, -HALF, 66)}`),
    rafters(-HALF) + rafters(-15) + rafters(15),
    post(HALF, -HALF) + post(-HALF, HALF),
    post(HALF, HALF) + beam(`M${spot(-HALF, HALF, 66)}L${spot(HALF, HALF, 66)}L${spot(HALF, -HALF, 66)}`),
    roofed
      ? shape(
          `M${spot(-HALF, 0, 106)}L${spot(8, 0, 106)}L${spot(8, HALF + 8, 58)}L${spot(-HALF, HALF + 8, 58)}Z`,
          '#7cc4b4',
        ) +
        times(4, i =>
          line(`M${spot(-HALF + 10 + i * 13, 2, 104)}L${spot(-HALF + 10 + i * 13, HALF + 6, 60)}`, '#a8e0cc', 3),
        )
      : '',
    rafters(HALF) + beam(`M${spot(-HALF, 0, 104)}L${spot(HALF, 0, 104)}`, lit(WOOD, 0.4)),
    // A bunch of ribbons on the ridge brings luck.
    line(`M${spot(HALF, 0, 104)}v-22`, '#a8705a', 3) +
      put(HALF, 23 - 126 + BACK, 1, oval(0, 0, 9, 8, '#f4705a') + line('M-3 6L-8 20M3 6L7 22', '#f4705a', 4)),
    times(3, i => put(62 - i * 3, 22 - i * 7, 1, line('M-20 6L18 -13', shade(WOOD, 0.1 - i * 0.04), 7))),
  ].join('');
}

/** Walls of brick up to the windows. Somebody has moved in already. */
function walls(color: string, guest: string) {
  // Draws a joint every 9 units and leaves the top free: a wall 44 high gets three, at 9, 18 and
  // 27.
  const courses = (from: [number, number], to: [number, number], high: number) =>
    times(Math.floor(high / 9) - 1, i =>
      line(`M${spot(...from, (i + 1) * 9)}L${spot(...to, (i + 1) * 9)}`, '#ffd8bc', 1.8, 0.75),
    );
  // Where the front and back walls begin. They are 9 thick, so one that starts at 37 ends flush
  // with the floor at 46.
  const [near, far] = [HALF - 9, -HALF];
  // The two back walls are higher and show their joints on the inside; the front ones are low and
  // show them on the outside. The front left wall is in two pieces, from -46 to -12 and from 8 to
  // 46, which leaves a doorway 20 wide. The guest follows the walls so that none of them covers
  // it.
  return [
    floor(),
    cube([far, far, 0], [9, HALF * 2, 44], color) + courses([far + 9, far + 9], [far + 9, HALF], 44),
    cube([far + 9, far, 0], [HALF * 2 - 9, 9, 58], color) + courses([far + 9, far + 9], [HALF, far + 9], 58),
    cube([far, near, 0], [34, 9, 26], color) + courses([far, HALF], [far + 34, HALF], 26),
    cube([near, far, 0], [9, HALF * 2, 30], color) + courses([HALF, far], [HALF, HALF], 30),
    cube([8, near, 0], [HALF - 8, 9, 30], color) + courses([8, HALF], [HALF, HALF], 30),
    put(44, -22 + BACK, 1, guest),
    put(
      74,
      26,
      1,
      [0, 1, 2].map(i => box(-20 + i * 4, -9 - i * 8, 36 - i * 8, 8, i % 2 ? '#f0a88c' : color, 2)).join(''),
    ),
  ].join('');
}

/** Finished, but nobody may see it yet: a house as a present. */
function present(cloth: string, ribbon: string) {
  const [size, high] = [HALF * 2 - 8, 70];
  const start = -size / 2;
  const end = size / 2;
  const band = (a: string, b: string, color: string, width: number) => line(`M${a}L${b}`, color, width);
  // Folds fall at -28, -8, 12 and 32 on the two faces that can be seen. They stop 4 short of the
  // floor and of the top edge.
  const folds = times(4, i => {
    const place = start + 14 + i * 20;
    return (
      band(spot(place, end, 4), spot(place, end, high - 4), lit(cloth, 0.5), 4) +
      band(spot(end, place, 4), spot(end, place, high - 4), shade(cloth, 0.28), 4)
    );
  });
  // The middle of the lid, the same point as `spot(0, 0, high)`: 0, -88. The bow is built around
  // it.
  const [x, y] = [0, BACK - high];
  // Ribbon bands must cover the folds, and the bow must cover the place where the bands cross.
  return [
    floor(),
    cube([start, start, 0], [size, size, high], cloth),
    folds,
    band(spot(0, end, 1), spot(0, end, high), ribbon, 11) +
      band(spot(end, 0, 1), spot(end, 0, high), shade(ribbon, 0.16), 11),
    band(spot(0, end, high), spot(0, start, high), lit(ribbon, 0.25), 10),
    band(spot(end, 0, high), spot(start, 0, high), lit(ribbon, 0.25), 10),
    shape(
      `M${x} ${y}C${x - 14} ${y - 34} ${x - 50} ${y - 30} ${x - 40} ${y - 8}Q${x - 26} ${y + 6} ${x} ${y}Z`,
      ribbon,
    ),
    shape(
      `M${x} ${y}C${x + 14} ${y - 34} ${x + 50} ${y - 30} ${x + 40} ${y - 8}Q${x + 26} ${y + 6} ${x} ${y}Z`,
      shade(ribbon, 0.08),
    ),
    oval(x, y - 3, 9, 8, lit(ribbon, 0.4)),
  ].join('');
}

/**
 * 0.785 is about an eighth of a full turn in radians, so the eight petals close the circle. The
 * brown centre goes on last to cover their inner ends.
 */
const seedlings = () =>
  times(5, i => oval(-16 + i * 8, -2 - (i % 2) * 7, 9, 8, i % 2 ? '#84cc6c' : '#64b45e')) +
  line('M0 -6V-36', '#64b45e', 4) +
  times(8, i => put(0, -42, 1, oval(Math.cos(i * 0.785) * 11, Math.sin(i * 0.785) * 11, 6, 6, '#ffd04c'))) +
  oval(0, -42, 7, 7, '#a8684a');

/**
 * Functions rather than finished strings, so a site is drawn only when asked for. The position is
 * the `kind`, and inserting one in the middle changes what later numbers show.
 */
const SITES = [
  () => frame(false),
  () => walls('#e8957c', put(0, 0, 0.16, sleepingCat())),
  () => present('#8fd0e4', '#ff8fa8'),
  () => frame(true),
  () => walls('#d8b48c', seedlings()),
  () => present('#fbd68c', '#6cc0a4'),
];
export const SITE_COUNT = SITES.length;

/** The sign on which the level stands. */
const sign = () =>
  line('M0 0V-66', '#a8684a', 8) +
  box(-40, -84, 80, 50, '#a8684a', 10) +
  box(-37, -82, 74, 44, down(lit('#f4c890', 0.5), '#f0bc80'), 8);

/**
 * `kind` must be a whole number from 0 to `SITE_COUNT` - 1. The `!` only quiets the type check,
 * and any other number throws here.
 */
export const buildingSite = (kind = 0) => SITES[kind]!() + put(-38, 18, 1, sign());
