/*
 * Draws five areas that are not open yet, each as a site with its own half-finished scene.
 * `closedSvg` finds the site by the name of the floor and puts it in the box of the finished
 * areas, so both pictures have the same frame and the back corner in the same place. Sites place
 * things by `u` and `v` on the floor and turn them into screen points with `at`, whose third
 * number is the height. Nothing is sorted by depth: what comes later in a list covers what came
 * before, so the order of the parts is part of the drawing.
 */
import { ball, dice, drawing, line, lit, oval, put, shade, shape, times } from '../lib/paint.ts';
import { building } from '../scenery/guild/guildBuildings.ts';
import {
  at,
  block,
  GOLD,
  leftWall,
  type Point,
  rect,
  rightWall,
  swungRoof,
  tint,
} from '../scenery/guild/guildShapes.ts';
import { sleepingCat } from '../scenery/small/sleepingCat.ts';
import { AREA_BOX, base, field, SIDE } from './areas.ts';
import { SLATE, WHITE } from './manorHouse.ts';
import { bamboo, banana, bush, koi, lotus, plum } from './planting.ts';

// Areas that wait for their owner. What stands there tells what it will be, and not all of it.

const MIDDLE = SIDE / 2;
const EARTH = '#ecd6ac';

/**
 * Sets a flat drawing upright on the floor, with its own 0, 0 at that point.
 */
const stand = (u: number, v: number, size: number, art: string) => put(...at(u, v), size, art);

/** Bare ground with the tracks of carts. */
const plot = (color = EARTH, edge = '#cdb184') =>
  base(edge) +
  field(0, 0, SIDE, SIDE, color) +
  field(16, 16, SIDE - 32, SIDE - 32, tint(color, 0.25)) +
  line(`M${at(40, 330)}L${at(330, 300)}M${at(40, 312)}L${at(330, 282)}`, shade(color, 0.08), 6);

/**
 * `du` and `dv` are half lengths, and the beam is 11 thick: one laid at 112 ends at 123, where the
 * next layer can start.
 */
const beam = (u: number, v: number, du: number, dv: number, z: number, color = '#e0a060') =>
  block(u, v, du, dv, z, 11, color, lit(color, 0.5));

/**
 * Two logs lie 24 apart and the third rests between them, 13 higher; it comes last because it
 * covers the others.
 */
const logs = (u: number, v: number) =>
  [
    [0, 0],
    [24, 0],
    [12, 13],
  ]
    .map(([dv, z]) => {
      // Both ends are raised by 9, about half the stroke of 19, so that the log lies on the ground
      // and not in it. The rings of the cut go over the end at `b`.
      const [a, b] = [at(u, v + dv!, z! + 9), at(u + 92, v + dv!, z! + 9)];
      return (
        line(`M${a}L${b}`, '#b87c4c', 19) +
        line(`M${a}L${b}`, '#dca468', 9) +
        oval(...b, 9, 9.5, '#ffe0ac') +
        oval(...b, 4, 4.5, '#d09a60')
      );
    })
    .join('');

/** The frame of the hall stands, and its last beam wears red silk for luck. */
function hallSite() {
  // Rows are values of `v`, columns of `u`. The ridge and the cross beams are centred on 160,
  // halfway between the rows, so moving a row means moving them.
  const rows = [84, 236];
  const columns = [70, 176, 282];
  // A stone foot 7 high, then the post up to 119. The beam from 112 to 123 hides its top.
  const post = (u: number, v: number) =>
    block(u, v, 13, 13, 0, 7, '#c9ced4') + block(u, v, 7, 7, 7, 112, '#d9583f', '#f4a07c');
  // A point on the screen, just under the top of the ridge beam, which lies from 172 to 183. The
  // knot and both ribbons hang from it.
  const silk = at(176, 160, 182);
  // Built up as a carpenter would: the back row, the front posts, cross beams at 123, short posts
  // from 134, rafters, the ridge. Rafters run only down the back slope, from `v` 160 to 62, so the
  // front stays open to the view.
  const frame = [
    columns.map(u => post(u, rows[0]!)).join('') + beam(176, rows[0]!, 126, 7, 112),
    columns.map(u => post(u, rows[1]!)).join(''),
    columns.map(u => beam(u, 160, 7, 92, 123)).join('') + beam(176, rows[1]!, 126, 7, 112),
    columns.map(u => block(u, 160, 6, 6, 134, 40, '#d08c50')).join(''),
    times(9, i => line(`M${at(64 + i * 28, 160, 178)}L${at(64 + i * 28, 62, 122)}`, i % 2 ? '#f0c48c' : '#dca468', 7)),
    beam(176, 160, 132, 8, 172, '#c87844'),
    line(`M${silk[0] - 34} ${silk[1] - 12}Q${silk[0]} ${silk[1] + 26} ${silk[0] + 34} ${silk[1] + 20}`, '#ee4f42', 11),
    oval(...silk, 17, 16, ball('#ff9a80', '#ee4f42', '#c03a40')) + oval(silk[0], silk[1], 6, 6, '#ffd37a'),
    line(`M${silk[0] - 5} ${silk[1] + 12}l-8 34M${silk[0] + 5} ${silk[1] + 12}l7 32`, '#ee4f42', 8),
  ].join('');
  const bricks = block(52, 300, 22, 16, 0, 20, '#7f9fb4') + block(52, 300, 18, 12, 20, 10, '#92b2c4');
  return plot() + frame + logs(196, 310) + bricks;
}

/**
 * `x` is the left edge of a door 62 wide. Twelve studs in three rows of four fall two and two on
 * the leaves. The rings end .1 beside their start, because an arc that ends where it began is not
 * drawn.
 */
const door = (x: number, high: number) =>
  rect(x, -high, 62, high, '#8a4036', 4) +
  rect(x + 4, -high + 4, 26, high - 4, '#e0604a', 2) +
  rect(x + 32, -high + 4, 26, high - 4, '#cc5240', 2) +
  times(
    12,
    i => `<circle cx="${x + 10 + (i % 4) * 14}" cy="${-high + 14 + Math.floor(i / 4) * 12}" r="2.6" fill="${GOLD}"/>`,
  ) +
  line(`M${x + 24} -17a5 5 0 1 0 .1 0M${x + 38} -17a5 5 0 1 0 .1 0`, GOLD, 3);

/** A house that has slept for years. The cat has the key. */
function bedroomSite() {
  // Half the side of the house; the flat walls below are therefore 172 wide, and the door at 55
  // stands in their middle.
  const side = 86;
  // Five slats, 7 apart, in a frame; `dim` is for the wall that lies in shade.
  const shut = (x: number, dim: boolean) =>
    rect(x - 3, -53, 40, 40, '#a86a74', 3) +
    times(5, i => rect(x, -50 + i * 7, 34, 5.4, dim ? '#c08c98' : '#e0aab4', 1));
  const front =
    rect(0, -72, 172, 72, 'url(#guildShade)') +
    rect(0, -9, 172, 9, '#c9b4c0') +
    shut(12, false) +
    shut(126, false) +
    door(55, 62);
  const flank =
    rect(0, -72, 172, 72, 'url(#guildShade)') + rect(0, -9, 172, 9, '#b09cb0') + shut(22, true) + shut(112, true);
  // Counted from the middle of the house, not from the corner of the floor, since the cat is drawn
  // inside the group that stands there.
  const [x, y] = at(16, 52, 128);
  return [
    plot('#d3e6a6', '#c8b090'),
    stand(46, 60, 1, plum('#ffb0c8')),
    stand(
      MIDDLE,
      MIDDLE,
      1,
      [
        block(0, -26, side + 16, side + 16, 0, 9, '#dcc8ac', '#fbeed6'),
        block(0, -26, side, side, 9, 72, '#fff0ea'),
        put(...at(0, -26), 1, leftWall(side, 9, front) + rightWall(side, 9, flank)),
        put(...at(0, -26), 1, swungRoof(112, 88, 70, 12, '#b884b4')),
        put(x, y, 0.3, sleepingCat()),
      ].join(''),
    ),
    stand(300, 60, 1, bush('#ffb0c4')),
    stand(46, 300, 1, bush('#fff2a8')),
  ].join('');
}

/**
 * Height of the front walls without their coping, which adds 9. The ivy hangs from this height
 * too.
 */
const HIGH = 62;
/**
 * The ring round the bricked-up gate reaches up to 72, level with the top of the coping at 71.
 */
const BRICKED = `<circle cx="${MIDDLE}" cy="-34" r="38" fill="#8a9fb0"/><circle cx="${MIDDLE}" cy="-34" r="32" fill="#b8844c"/>`;

/** Nobody has pruned here since grandfather's time, and one hears something sing. */
function gardenSite() {
  // Both walls take their ivy from this one source, the left wall first.
  const next = dice(12);
  const coping = (u: number, v: number, du: number, dv: number) => block(u, v, du, dv, HIGH, 9, SLATE, '#93b4c8');
  // The coping is 4 wider on each side than the wall that carries it.
  const wall = (u: number, v: number, du: number, dv: number) =>
    block(u, v, du, dv, 0, HIGH, WHITE) + coping(u, v, du + 4, dv + 4);
  // Twenty leaves go to the first 100 of the wall and fourteen to its last 70, which leaves the
  // gate free. How far they may hang shrinks from 46 to 16 over each 60 of the wall, so the lower
  // edge is jagged: at x 30 it is 31.
  const ivy = times(34, i => {
    const x = i < 20 ? next() * 100 : SIDE - next() * 70;
    return oval(x, -HIGH + next() * (46 - (x % 60) * 0.5), 10, 8, i % 3 ? '#58ac64' : '#84cc78');
  });
  const gate =
    BRICKED +
    line(
      `M${MIDDLE - 20} -58V-10M${MIDDLE - 7} -65V-3M${MIDDLE + 7} -65V-3M${MIDDLE + 20} -58V-10M${MIDDLE - 30} -44H${MIDDLE + 30}M${MIDDLE - 30} -22H${MIDDLE + 30}`,
      '#e4bc78',
      6,
    ) +
    rect(MIDDLE - 10, -40, 20, 17, GOLD, 4) +
    line(`M${MIDDLE - 5} -41v-5a5 5 0 0 1 10 0v5`, '#8a9fb0', 4);
  // `u`, `v`, size and art, in rows from the back to the front, so that nearer crowns cover those
  // behind.
  const trees: [number, number, number, () => string][] = [
    [60, 60, 1.1, bamboo],
    [170, 50, 1.15, () => plum('#ff9dba')],
    [290, 60, 1.1, () => plum('#ffb45c', '#fff0c8')],
    [60, 180, 1.1, () => plum('#c89af0', '#f6ecff')],
    [180, 170, 1.25, banana],
    [296, 180, 1.1, () => plum('#84cc78', '#ffe27a')],
    [70, 290, 1.05, () => plum('#ff8fa8')],
    [190, 280, 1, () => plum('#9cd88a', '#ffffff')],
  ];
  // The low walls at the back come before the trees, the high ones in front after them, to hide
  // the trunks. Gate and ivy are flat art and are skewed onto the front walls last.
  return [
    base('#cdb184'),
    field(0, 0, SIDE, SIDE, '#6cb860'),
    block(4, MIDDLE, 6, MIDDLE, 0, 30, WHITE) + block(MIDDLE, 4, MIDDLE, 6, 0, 30, WHITE),
    trees.map(([u, v, size, art]) => stand(u, v, size, art())).join(''),
    wall(MIDDLE, SIDE - 6, MIDDLE, 6),
    wall(SIDE - 6, MIDDLE, 6, MIDDLE),
    `<g transform="matrix(1 .5 0 1 ${at(0, SIDE)})">${gate}${ivy}</g>`,
    `<g transform="matrix(1 -.5 0 1 ${at(SIDE, SIDE)})">${times(16, i => oval(SIDE - next() * 130, -HIGH + next() * 34, 10, 8, i % 3 ? '#4c9c60' : '#74bc70'))}</g>`,
    butterfly(-70, 92, '#ffd24c'),
    butterfly(104, 18, '#ffffff'),
  ].join('');
}

/**
 * Takes a point on the screen, not on the floor, as it flies.
 */
const butterfly = (x: number, y: number, color: string) =>
  put(x, y, 1, shape('M0 0Q-16 -18 -18 -4Q-16 6 0 2Q16 6 18 -4Q16 -18 0 0Z', color) + line('M0 -4V5', '#7a4a3a', 3));

const BOOKS = ['#e0705a', '#4f8fc0', '#f2b84c', '#6cae7c', '#a07cc0'];

/**
 * Books are 9 thick and laid 10 apart in height, each pushed a little aside by a fixed pattern:
 * the second lies 2 along `u` and 3 along `v` from the point given. `from` only chooses the first
 * colour, so that neighbouring piles differ.
 */
const pile = (u: number, v: number, count: number, from = 0) =>
  times(count, i =>
    block(u + ((i * 5) % 7) - 3, v + ((i * 3) % 5), 24, 17, i * 10, 9, BOOKS[(i + from) % 5]!, BOOKS[(i + from) % 5]!),
  );

/** The books have moved in before the walls; an umbrella must do for a roof. */
function studySite() {
  const pole = (u: number, v: number) => line(`M${at(u, v)}L${at(u, v, 128)}`, '#c8a050', 6);
  // Its 0, 0 is the foot of the stick, and the cloth spreads 92 to either side.
  const umbrella = (x: number, y: number, color: string) =>
    put(
      x,
      y,
      1,
      line('M0 0V-112', '#9a6450', 6) +
        shape(
          'M-92 -78Q-70 -128 0 -138Q70 -128 92 -78Q0 -52 -92 -78Z',
          ball(lit(color, 0.4), color, shade(color, 0.16)),
        ) +
        line('M0 -136Q-52 -112 -58 -70M0 -136Q52 -112 58 -70M0 -136V-64', lit(color, 0.5), 3) +
        oval(0, -139, 6, 5, '#9a6450'),
    );
  // The scaffold and the unfinished walls stand along the two back sides and come first. The last
  // two piles are nearer to the viewer than the umbrella's stick and must follow it.
  return [
    plot('#e3ddd0', '#a9b4c4'),
    [20, 126, 232, 334].map(u => pole(u, 14)).join('') + [120, 226, 334].map(v => pole(14, v)).join(''),
    block(MIDDLE, 22, 150, 8, 0, 66, '#b07a54') + block(22, 220, 8, 110, 0, 38, '#b07a54'),
    [46, 92]
      .map(z => line(`M${at(14, 14, z)}L${at(334, 14, z)}M${at(14, 14, z)}L${at(14, 334, z)}`, '#dcb868', 7))
      .join(''),
    pile(90, 110, 7) + pile(160, 90, 10, 2) + pile(84, 190, 5, 3),
    pile(236, 130, 5, 1) + pile(150, 170, 8, 4) + pile(214, 200, 3),
    umbrella(...at(176, 166), '#f08a5c'),
    pile(100, 262, 3, 2) + pile(270, 90, 7, 3),
  ].join('');
}

/** Mats keep the leaves out of the pond until its house is built. They don't keep the fish in. */
function pondSite() {
  const mat = (u: number, v: number, color: string) =>
    field(u, v + 6, 92, 74, '#3f88a4') +
    field(u, v, 92, 74, color) +
    times(6, i => line(`M${at(u + 8 + i * 15, v + 2)}L${at(u + 8 + i * 15, v + 72)}`, shade(color, 0.12), 3)) +
    line(`M${at(u, v + 20)}L${at(u + 92, v + 20)}M${at(u, v + 54)}L${at(u + 92, v + 54)}`, '#a87c4c', 3);
  // A post of the jetty, not the pile of books above, whose name it hides in here. It starts 4
  // below the ground and ends at 26, just inside the planks that lie from 24 to 30.
  const pile = (u: number, v: number, high: number) => block(u, v, 7, 7, -4, high, '#b07a54', '#e8c08c');
  // Planks lie 34 apart and are 26 deep, so 8 stays open between them. They reach `v` 121; the
  // pair of posts at 176 is still bare.
  const planks: Point[] = [
    [252, 40],
    [252, 74],
    [252, 108],
  ];
  // The lighter water is set into the darker, which stays visible as a rim, 12 wide at the back of
  // `v` and 8 elsewhere. Mats go on the water before the jetty, and the fish last.
  return [
    base('#c4ccd0'),
    field(0, 0, SIDE, SIDE, '#e4e8e4'),
    field(20, 20, SIDE - 40, SIDE - 40, '#4fa8cc'),
    field(28, 32, SIDE - 56, SIDE - 60, '#74c8e4'),
    mat(46, 44, '#ecd08c') + mat(44, 134, '#e0c07c') + mat(146, 52, '#f2dca0') + mat(136, 146, '#ecd08c'),
    [40, 108, 176].map(v => pile(228, v, 30) + pile(286, v, 30)).join(''),
    planks.map(([u, v]) => block(u + 5, v, 40, 13, 24, 6, '#c88c5c', '#f0c898')).join(''),
    stand(64, 268, 1, lotus()) + stand(140, 286, 0.9, lotus(false)) + stand(288, 250, 1, lotus()),
    put(...at(206, 262), 1.5, koi()),
    put(
      ...at(238, 152),
      1,
      shape('M-8 4Q-12 -18 -24 -26Q-6 -30 0 -16Q8 -28 24 -20Q10 -14 8 4Z', '#ff7c4c') +
        oval(0, 5, 18, 6, '#e8fbff', 0.9),
    ),
  ].join('');
}

/**
 * Functions, so that a site is drawn only when it is asked for.
 */
const SITES: Record<string, () => string> = {
  wood: hallSite,
  carpet: bedroomSite,
  garden: gardenSite,
  tile: studySite,
  stone: pondSite,
};

/**
 * Taken from the table, so a new site appears here by itself, in the order written above.
 */
export const SITE_NAMES = Object.keys(SITES);
/**
 * A name without a site, such as `grass`, throws; `SITE_NAMES` holds the ones that work.
 */
export const closedSvg = (floor: string) => drawing(building(SITES[floor]!()), AREA_BOX);
