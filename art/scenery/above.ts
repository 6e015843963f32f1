/*
 * Offers views for the strip above a scene, each as a function that paints it when called. The
 * painters return bare markup, with things placed by their x, y and size, and inDrawing sets that
 * into one common frame, 750 wide and from -420 to 0. Background comes first in the markup, so
 * clouds and stars stay behind what flies or hangs there. Stars are scattered from a fixed seed
 * and so stay the same from one call to the next.
 */
import {
  ball,
  box,
  dice,
  down,
  drawing,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../lib/paint.ts';
import { balloon, firework, kite, skyLantern } from './activity/things.ts';
import { plank } from './gifts/spiritCorners.ts';
import { tableAbove } from './small/puzzleTable.ts';
import { sleepingCat } from './small/sleepingCat.ts';
import { cloud } from './tale/things.ts';
import { garageLoft } from './vehicles/garage.ts';

// What there is to see above a scene on tall phones. The scene is below 0.

const ABOVE = [0, -420, 750, 420] as const;
const GOLD = ['#fff0b4', '#f5bf55', '#c07a44'] as const;

type Place = readonly [x: number, y: number, size: number];

/**
 * Opacity is set on the group, so clouds that overlap don't grow denser there.
 */
const clouds = (color: string, opacity: number, places: Place[]) =>
  `<g opacity="${opacity}">${places.map(([x, y, size]) => put(x, y, size, cloud(color))).join('')}</g>`;

const stars = (seed: number) => {
  const next = dice(seed);
  return times(70, () => {
    // The third power keeps most stars small: 0.5 gives a radius of 1.25, while the largest come
    // close to 3.7. The numbers are taken in the order radius, x, y, opacity; another order would
    // give a different sky for the same seed.
    const r = 0.9 + next() ** 3 * 2.8;
    return oval(next() * 750, next() * 410 - 420, r, r, '#fff4d0', round(0.5 + next() * 0.5));
  });
};

const birds = (places: Place[], color = '#ffffff') =>
  places.map(([x, y, size]) => put(x, y, size, line('M-20 -7Q-10 -17 0 0Q10 -17 20 -7', color, 5))).join('');

const balloons = () =>
  clouds('#ffffff', 0.82, [
    [30, -90, 1],
    [196, -22, 0.7],
    [470, -290, 0.9],
    [604, -20, 0.9],
  ]) +
  put(332, -124, 1, balloon()) +
  put(548, -92, 0.62, balloon('#ffb84a')) +
  put(196, -130, 0.5, balloon('#7c9cf0'));

const kites = () =>
  clouds('#ffffff', 0.82, [
    [90, -46, 0.8],
    [390, -250, 1],
    [450, -14, 0.6],
    [700, -110, 1.1],
  ]) +
  put(250, -176, 1, kite('#ff7f8f', '#ffc95c')) +
  put(548, -150, 0.84, kite('#7c8ff0', '#8fe0d0')) +
  birds([
    [390, -96, 0.8],
    [426, -122, 0.6],
    [360, -126, 0.6],
  ]);

/** Over the caravans' road: wild geese, on their way as well. */
const geese = () =>
  clouds('#fff4f0', 0.5, [
    [60, -60, 1.2],
    [250, -20, 0.8],
    [560, -40, 1.1],
    [420, -260, 0.9],
    [700, -190, 1],
  ]) +
  birds(
    [-3, -2, -1, 0, 1, 2, 3].map(i => [390 + i * 44, -150 + Math.abs(i) * 24, 1 - Math.abs(i) * 0.1]),
    '#fff8ec',
  );

const lanterns = () =>
  stars(5) +
  clouds('#d8b4f0', 0.32, [
    [40, -60, 1.2],
    [470, -20, 0.8],
    [720, -130, 1.2],
    [300, -270, 1],
  ]) +
  (
    [
      [250, -150, 0.95],
      [398, -84, 0.6],
      [540, -130, 0.8],
      [150, -60, 0.5],
      [640, -56, 0.5],
      [330, -270, 0.5],
      [470, -220, 0.42],
      [60, -190, 0.7],
    ] as const
  )
    .map(([x, y, size]) => put(x, y, size, skyLantern()))
    .join('');

const fireworks = () =>
  stars(8) +
  put(226, -96, 0.86, firework()) +
  put(530, -116, 0.74, firework('#8fe0ff', '#c89cf8')) +
  put(378, -222, 0.6, firework('#ffb0c4', '#ffd65e'));

/** Stars, each path of them joined by a line. */
const figure = (paths: [x: number, y: number][][]) =>
  paths.map(path => line(`M${path.map(star => star.join(' ')).join('L')}`, '#c8c0ff', 2.6, 0.55)).join('') +
  paths
    .flat()
    .map(([x, y]) => oval(x, y, 17, 17, glow('#d8d0ff')) + oval(x, y, 4.6, 4.6, '#fffbe8'))
    .join('');

/**
 * Paths meet in stars with equal coordinates, so a star that moves has to move in each path that
 * lists it. The first path ends on its first star to close the outline.
 */
const hare = () =>
  figure([
    [
      [40, 0],
      [-44, 4],
      [-62, -40],
      [-18, -64],
      [34, -52],
      [40, 0],
    ],
    [
      [34, -52],
      [62, -78],
      [52, -142],
    ],
    [
      [88, -136],
      [62, -78],
      [96, -62],
      [34, -52],
    ],
  ]);
const serpent = () =>
  figure([
    [
      [-110, -20],
      [-72, -62],
      [-30, -30],
      [14, -58],
      [58, -22],
      [98, -56],
      [92, -98],
      [122, -112],
    ],
  ]);

/** Beasts of the zodiac that are still stars. */
const constellations = () =>
  stars(11) +
  put(220, -40, 0.94, hare()) +
  put(540, -34, 0.94, serpent()) +
  line('M420 -190L330 -150', '#fff3d0', 3, 0.5) +
  put(326, -148, 1, shape('M0 -13L3 -3L13 0L3 3L0 13L-3 3L-13 0L-3 -3Z', '#fffbe8'));

/** Gold, candles and glass, on a long chain. */
const chandelier = () => {
  // Nine candles on the same oval as the ring, sorted by y: those at the back are painted first
  // and the nearer ones overlap them. The index used further down is the one after sorting, so the
  // lengths of the drops, 12, 18 and 24, follow that order.
  const ring = Array.from({ length: 9 }, (_, i) => {
    const angle = (i / 9) * 2 * Math.PI + 0.35;
    return [Math.cos(angle) * 128, Math.sin(angle) * 22] as const;
  }).toSorted(([, a], [, b]) => a - b);
  const drop = (x: number, y: number, long: number) =>
    line(`M${round(x)} ${round(y)}v${long}`, '#fff3dc', 2.4, 0.8) +
    oval(x, y + long + 7, 5, 9, ball('#ffffff', '#fff0e4', '#f0b8b4'));
  // The glow lies behind everything. The ring is painted twice, dark and then light and 2 higher,
  // which makes it look thick.
  return [
    oval(0, -26, 300, 170, glow('#fff0b8')),
    line('M0 -400V-118', '#f5bf55', 6) + oval(0, -120, 15, 13, ball(...GOLD)),
    line('M0 -120Q-40 -34 -126 -4M0 -120Q40 -34 126 -4M0 -120Q-14 -30 -50 14M0 -120Q14 -30 50 14', '#ffe9b8', 4),
    `<ellipse rx="128" ry="22" fill="none" stroke="#c07a44" stroke-width="13"/><ellipse cy="-2" rx="128" ry="22" fill="none" stroke="#f7c968" stroke-width="8"/>`,
    ...ring.map(
      ([x, y], i) =>
        drop(x, y + 6, 12 + (i % 3) * 6) +
        box(x - 5, y - 34, 10, 30, down('#ffffff', '#ffe6cc'), 3) +
        oval(x, y - 45, 22, 26, glow('#ffdc82')) +
        shape(`M${round(x)} ${round(y - 58)}q10 14 0 22q-10 -8 0 -22Z`, '#fff8d0'),
    ),
    oval(0, 24, 12, 15, ball(...GOLD)),
  ].join('');
};

/**
 * The beads must sit on the string, so their height repeats its curve: pulled from -196 to -40, it
 * gives 2 * 156 = 312 times k * (1 - k). In the middle that is 78, so the lowest point is at -118.
 * Whoever changes one has to change the other.
 */
const beads = (from: number, to: number) =>
  line(`M${from} -196Q${(from + to) / 2} -40 ${to} -196`, '#f5bf55', 4) +
  times(15, i => {
    // Half a step in from both ends, so that two strings don't put beads on top of each other
    // where they meet.
    const k = (i + 0.5) / 15;
    return oval(from + (to - from) * k, -196 + 312 * k * (1 - k), 6.5, 6.5, ball('#ffffff', '#fff0d8', '#f0b48c'));
  });

/**
 * Four strings of 250 go from -125 to 875, so the outer two run out of the picture and one joint
 * is at 375, above the large chandelier.
 */
const ballroom = () =>
  [-125, 125, 375, 625].map(x => beads(x, x + 250)).join('') +
  put(375, -76, 1, chandelier()) +
  put(82, -96, 0.6, chandelier()) +
  put(668, -96, 0.6, chandelier());

const jar = (color: string, lid = '#f4593f') =>
  shape(
    'M-26 -62Q-46 -40 -36 -8Q-32 0 0 0Q32 0 36 -8Q46 -40 26 -62Z',
    ball(lit(color, 0.5), color, shade(color, 0.3)),
  ) +
  shape('M-30 -60Q-30 -84 0 -84Q30 -84 30 -60Q0 -50 -30 -60Z', ball(lit(lid, 0.3), lid, shade(lid, 0.2))) +
  line('M-30 -61Q0 -51 30 -61', '#ffe0a0', 5);

const steamers = () =>
  times(3, i => {
    // Baskets stack upwards, each 27 high, with tops at -28, -55 and -82. The lid starts at -82,
    // so another basket would need a higher lid.
    const y = -28 - i * 27;
    return (
      box(-42, y, 84, 27, down('#ffe6b4', '#e8ac6c'), 6) + line(`M-41 ${y + 8}H41M-41 ${y + 21}H41`, '#b9744a', 3, 0.6)
    );
  }) +
  shape('M-40 -82Q0 -112 40 -82Z', down('#fff0c8', '#e8b478')) +
  oval(0, -100, 7, 5, '#b9744a');

/**
 * The red band at -49 covers the place where the two round parts overlap.
 */
const calabash = () =>
  oval(0, -26, 30, 27, ball('#ffe9a0', '#f2b445', '#b9703c')) +
  oval(0, -66, 19, 19, ball('#ffe9a0', '#f2b445', '#b9703c')) +
  line('M0 -84q4 -12 14 -12', '#7aa04c', 6) +
  line('M-17 -49Q0 -42 17 -49', '#f4593f', 7);

/** The shelf below the ceiling, where the cat is. */
const shelf = () =>
  [250, 470, 690].map(x => shape(`M${x - 7} -24h14v52q-14 -12 -14 -52Z`, '#8f4f48')).join('') +
  plank(200, -40, 540, 18, '#a8624a') +
  put(252, -40, 1, jar('#5fa8b8')) +
  put(336, -40, 0.86, jar('#e0a060', '#5f9c78')) +
  put(432, -40, 0.96, steamers()) +
  put(584, -82, 0.4, sleepingCat()) +
  put(696, -40, 0.94, calabash());

/**
 * Gives back a function, so nothing is painted before a view is asked for. Art from elsewhere, as
 * for the table and the garage, has to keep to the same frame.
 */
const inDrawing = (art: () => string) => () => drawing(art(), ABOVE);

export const VIEWS_ABOVE = {
  balloons: inDrawing(balloons),
  kites: inDrawing(kites),
  geese: inDrawing(geese),
  lanterns: inDrawing(lanterns),
  fireworks: inDrawing(fireworks),
  constellations: inDrawing(constellations),
  ballroom: inDrawing(ballroom),
  shelf: inDrawing(shelf),
  table: inDrawing(tableAbove),
  garage: inDrawing(garageLoft),
};
