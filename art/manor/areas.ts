/*
 * Draws an area of the manor as a square floor seen from a corner, with two walls at its back. The
 * art of a wall is made flat, with x along the wall and negative y upwards, and only `areaArt`
 * skews it onto both sides. These strings are built once as the module loads, so their helpers
 * have to stand above them. `areaSvg` picks a ground by name and frames it with the same box, base
 * and side length that the closed areas use.
 */
import { drawing, line, oval, put, shape, times } from '../lib/paint.ts';
import { building } from '../scenery/guild/guildBuildings.ts';
import { area, at, block, faint, rect, tint } from '../scenery/guild/guildShapes.ts';
import { CELL } from './cell.ts';
import { SLATE, WHITE } from './manorHouse.ts';

const CELLS = 8;
/**
 * Eight cells of 44 make 352. Much of the wall art is placed by numbers that fit this length, so
 * another count of cells needs new drawings too.
 */
export const SIDE = CELLS * CELL;
/**
 * How far the base reaches beyond the floor; the walls are as thick, so they stand on this rim and
 * take nothing from the floor.
 */
const RIM = 12;

interface Ground {
  floor: string;
  /** Of every other tile. */
  tile: string;
  edge: string;
  /** The two sides at the back: how high, the colour of the wall and of what lies on it, and what it shows. */
  wall: { high: number; color: string; top: string; art: string };
}

/**
 * Divides a wall into equal bays and hands over the middle of each: four bays give 44, 132, 220
 * and 308.
 */
const bays = (count: number, draw: (middle: number, i: number) => string) =>
  times(count, i => draw(((i + 0.5) * SIDE) / count, i));

/**
 * Draws one post more than `count`, as both ends have one. The width of 9 is taken off first so
 * that the last post ends at the wall's end: with four, the posts start at 0, 85.75, 171.5, 257.25
 * and 343.
 */
const posts = (high: number, color: string, count = 4) =>
  times(count + 1, i => {
    const x = (i * (SIDE - 9)) / count;
    return rect(x, -high, 9, high, color, 3) + rect(x, -high, 3.5, high, tint(color, 0.35), 2);
  });

/** A garden wall, low enough to see the house over it. */
const yardWall = bays(6, x =>
  put(
    x,
    -13,
    1,
    `<rect x="-17" y="-7" width="34" height="14" rx="7" fill="#8a9fb0"/><rect x="-14" y="-5" width="28" height="10" rx="5" fill="#a4d88a"/>${line('M-5 -5V5M5 -5V5', '#f4f0e4', 2.4)}`,
  ),
);

/** Bamboo with roses on it. */
const trellis =
  bays(22, x => line(`M${x} 0V-30`, '#c8b46a', 5)) +
  line(`M0 -10H${SIDE}M0 -24H${SIDE}`, '#a8944e', 4) +
  bays(14, (x, i) => {
    // Scatters the roses without chance, between 14 and 29 up: the first four lie at -14, -21, -28
    // and -19.
    const y = -14 - ((i * 7) % 16);
    return (
      oval(x - 5, y + 3, 10, 7, '#5cb060') +
      oval(x + 5, y, 6.5, 6, ['#ff8fae', '#fff0f2', '#ffc24c'][i % 3]!) +
      oval(x + 4, y - 1, 2.6, 2.4, '#ffffff', 0.7)
    );
  });

/** Marble, each post with a bud of lotus. */
const balustrade = bays(8, x =>
  put(
    x,
    0,
    1,
    rect(-16, -22, 32, 14, '#a9c4ca', 6) + rect(-22, -32, 6, 32, '#f4f7f6', 2) + oval(-19, -35, 6, 7, '#ffd3de'),
  ),
);

/**
 * `x` is the middle of the strip. At 118 it covers 110 to 126 and leaves 8 free before the
 * painting, which starts at 134.
 */
const couplet = (x: number) => rect(x - 8, -50, 16, 42, '#d9583f', 2) + line(`M${x} -44v28`, '#ffd37a', 4);

/** A painting of mountains between couplets, and windows on both sides. */
const hallWall =
  posts(58, '#c8503c') +
  [44, SIDE - 44]
    .map(
      x =>
        rect(x - 24, -48, 48, 34, '#a8583f', 4) +
        rect(x - 20, -44, 40, 26, '#ffe9a8', 2) +
        line(`M${x - 7} -44v26M${x + 7} -44v26M${x - 20} -31h40`, '#c8744c', 2),
    )
    .join('') +
  couplet(118) +
  couplet(SIDE - 118) +
  rect(134, -52, 84, 44, '#a8583f', 3) +
  rect(138, -48, 76, 36, '#fff6dc', 2) +
  shape('M138 -12V-22L154 -36L168 -24L184 -42L214 -20V-12Z', '#7fb4b0') +
  oval(200, -40, 5, 5, '#f0745c');

/** The moon looks in through a round window. */
const bedroomWall =
  posts(58, '#c8808c', 2) +
  [88, SIDE - 88]
    .map(x =>
      put(
        x,
        -30,
        1,
        `<circle r="25" fill="#b8707c"/><circle r="21" fill="#8fb4e4"/>${oval(6, -6, 9, 9, '#fff4c2')}${oval(10, -9, 7, 7, '#8fb4e4')}${shape('M-21 -4Q-12 6 -20 22L-44 28V-28H-12Q-22 -16 -21 -4Z', '#ff9db4')}${shape('M21 -4Q12 6 20 22L44 28V-28H12Q22 -16 21 -4Z', '#ff9db4')}${line('M-44 -28H44', '#ffd37a', 5)}`,
      ),
    )
    .join('');

const SPINES = ['#e0705a', '#4f8fc0', '#f2b84c', '#6cae7c', '#a07cc0', '#f4ead4'];
/**
 * Books stand on `y` and grow upwards, 11 to 14 high, 6 apart. `x` must not be negative, or the
 * remainder could point before the first colour. Twelve books take 71 of the 74 inside a case;
 * fewer leave the gap at the right.
 */
const books = (x: number, y: number, count: number) =>
  times(count, i => {
    const high = 11 + ((i * 5 + x) % 4);
    return rect(x + i * 6, y - high, 5, high, SPINES[(i * 5 + Math.round(x)) % 6]!, 1);
  });

/** Books up to the ceiling; the gaps are lent out. */
const libraryWall = bays(
  4,
  (x, i) =>
    rect(x - 41, -56, 82, 56, '#a8704c', 3) +
    rect(x - 37, -52, 74, 50, '#7c4e3c', 2) +
    books(x - 35, -36, i % 2 ? 12 : 9) +
    books(x - 35, -19, i % 2 ? 8 : 12) +
    books(x - 35, -3, 11) +
    line(`M${x - 37} -35h74M${x - 37} -18h74`, '#c8906a', 3),
);

/**
 * Rooms share a height of 58, which is also the height of the posts in their art.
 */
const inside = (color: string, art: string) => ({ high: 58, color, top: SLATE, art });

/**
 * The keys are the names that `areaSvg` takes. A closed area is looked up by the same names, but
 * has none for `grass`.
 */
export const GROUNDS: Record<string, Ground> = {
  grass: {
    floor: '#bce98a',
    tile: '#b0e07c',
    edge: '#d8c8a4',
    wall: { high: 26, color: WHITE, top: SLATE, art: yardWall },
  },
  garden: {
    floor: '#a9e07e',
    tile: '#9cd670',
    edge: '#c89a6a',
    wall: { high: 3, color: '#c8b46a', top: '#e0cc88', art: trellis },
  },
  stone: {
    floor: '#e6eeec',
    tile: '#d8e4e2',
    edge: '#8fc4d4',
    wall: { high: 24, color: '#e4ecec', top: '#ffffff', art: balustrade },
  },
  wood: { floor: '#f4d2a0', tile: '#ecc68e', edge: '#b5743f', wall: inside('#fff0d2', hallWall) },
  carpet: { floor: '#fbdde0', tile: '#f7d2d8', edge: '#c9848e', wall: inside('#ffe6e6', bedroomWall) },
  tile: { floor: '#dde8f4', tile: '#d0deee', edge: '#7f95b4', wall: inside('#e4eef8', libraryWall) },
};

/**
 * `u` and `v` are the corner nearest the back, in units of the floor, not of the screen.
 */
export const field = (u: number, v: number, width: number, depth: number, color: string) =>
  area([at(u, v), at(u + width, v), at(u + width, v + depth), at(u, v + depth)], color);

/** The part of the drawing that is the picture: the back corner of the floor lies at 0, 0. */
export const AREA_BOX = [-SIDE - 20, -84, SIDE * 2 + 40, SIDE + 124] as const;

/** What an area stands on: a low base with a shadow towards the viewer. */
export const base = (edge: string) =>
  `<g opacity=".2">${area([at(-4, SIDE + RIM, -28), at(SIDE + RIM, SIDE + RIM, -28), at(SIDE + RIM, -4, -28)], '#5a3a50')}</g>${block(SIDE / 2, SIDE / 2, SIDE / 2 + RIM, SIDE / 2 + RIM, -18, 17, edge, tint(edge, 0.45))}`;

/**
 * Paints from back to front: base, floor, tiles, the bodies of the walls, then their art. The art
 * is drawn twice, skewed up to the back corner and down from it, and the left one gets a faint
 * veil as its shade.
 */
function areaArt({ floor, tile, edge, wall }: Ground) {
  // Keeps the cells whose `u + v` is odd, 32 of 64. The cell in the back corner keeps the colour
  // of the floor, and the next one is a tile at 44, 0.
  const tiles = Array.from({ length: CELLS * CELLS }, (_, i) => [i % CELLS, Math.floor(i / CELLS)] as const)
    .filter(([u, v]) => (u + v) % 2)
    .map(([u, v]) => field(u * CELL, v * CELL, CELL, CELL, tile));
  const { high, color, top, art } = wall;
  // `block` takes a middle and half sizes. The left wall thus covers `u` from -12 to 0 and `v`
  // from -12 to 352; the corner is its own, and the right wall begins at 0.
  const [half, thin] = [SIDE / 2, RIM / 2];
  return [
    base(edge),
    field(0, 0, SIDE, SIDE, floor),
    ...tiles,
    block(-thin, half - thin, thin, half + thin, 0, high, color, top),
    block(half, -thin, half, thin, 0, high, color, top),
    `<g transform="matrix(1 -.5 0 1 ${at(0, SIDE)})">${art}${faint(0.13, rect(0, -high, SIDE, high, '#7a4a6a'))}</g>`,
    `<g transform="matrix(1 .5 0 1 0 0)">${art}</g>`,
  ].join('');
}

/**
 * An unknown name has no ground and throws.
 */
export const areaSvg = (floor: string) => drawing(building(areaArt(GROUNDS[floor]!)), AREA_BOX);
