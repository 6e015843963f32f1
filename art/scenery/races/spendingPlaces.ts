/*
 * Composes the whole backdrop of a spending race as one SVG string. spendingPlaceSvg asks
 * spendingPlace for the art and wraps it in the shared stage; the arcade is handed on to its own
 * drawing, and the other places are read from the PLACES table. There the colours are plain data,
 * while back and near are functions, so a scene is built only when it is asked for. Everything is
 * laid out in stage coordinates, x from -125 to 875 with the middle at 375, and depth comes from
 * painting order alone.
 */
import {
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
  tinted,
} from '../../lib/paint.ts';
import { drum, kite, parasol, rabbitLantern } from '../activity/things.ts';
import { greatTree, WISH_MOODS } from '../activity/wishtree.ts';
import { gate, treasure } from '../tale/steps.ts';
import {
  boat,
  bush,
  cloud,
  crates,
  garland,
  lantern,
  lighthouse,
  pagoda,
  pine,
  post,
  stall,
  tree,
} from '../tale/things.ts';
import { cake, mug, pouch, present, silk, tin } from '../venture/wares.ts';
import { type ARCADE_HOURS, shoppingArcade } from './shoppingArcade.ts';
import { confetti, SPENDING_STAGE, stageFloor, titleShade } from './spendingStage.ts';
import {
  abacus,
  balance,
  coinString,
  coinTower,
  ear,
  glowAt,
  ingot,
  moneyBag,
  suitcase,
  wardrobe,
  wen,
} from './spendingThings.ts';
import { TOWN_NAMES, townArms } from './townArms.ts';
import { townBalloon } from './townBalloons.ts';

// Where people carry home what they have spent: each race has a place that tells what counts there.

interface Place {
  /** From the top down to the floor. */
  sky: string[];
  /**
   * Used twice: for the wide glow behind the scene and for the patch of light that stageFloor lays
   * on the ground.
   */
  sun: string;
  /**
   * The order matters: stageFloor runs its gradient from the first at the horizon to the second at
   * the front edge, and mixes the pale and the dark tiles from them.
   */
  floor: readonly [far: string, near: string];
  /**
   * Left out, it reaches stageFloor as undefined, which takes the default there and gives squares.
   */
  isOfBoards?: boolean;
  /** What falls. */
  paper: readonly string[];
  /** What stands behind the buyers, and what lies beside them. */
  back: () => string;
  /**
   * Painted after back, so it may overlap it. The things stand between y 530 and 660, on the open
   * floor.
   */
  near: () => string;
}

type Spot = [x: number, y: number, size: number];
/**
 * Paints in list order, so a later spot covers an earlier one. The index lets callers pick a
 * colour or a height from a second list, which has to be as long as the list of spots.
 */
const each = (spots: Spot[], draw: (i: number) => string) =>
  spots.map(([x, y, size], i) => put(x, y, size, draw(i))).join('');

/**
 * Plain colour strings for the quay and the abacus. The PAPERS that carried.ts imports is another
 * list, whose entries are themselves indexed.
 */
const PAPERS = ['#ffd25a', '#ff8fa8', '#7fd0b8', '#ffffff'];
const WOOD = down('#e8ac74', '#a8623f');

/** Boards on a wall, with goods. */
const shelf = (x: number, y: number, wide: number, goods: string[]) =>
  goods.map((art, i) => put(x + ((i + 0.5) / goods.length) * wide, y, 0.56, art)).join('') +
  box(x - 8, y - 1, wide + 16, 13, WOOD, 5) +
  box(x, y + 12, wide, 5, '#5a2350', 2, 0.16);

/**
 * The far ridge goes first so that the near one covers its foot. Both close at 480 or lower, which
 * hides the back edge of the floor, lying between 448 and 470 and painted before them.
 */
const hills = (far: string, near: string) =>
  shape('M-125 410Q20 330 190 392Q340 320 500 388Q680 316 875 398V480H-125Z', down(lit(far, 0.3), far)) +
  shape('M-125 446Q120 386 350 436Q600 384 875 440V490H-125Z', down(lit(near, 0.3), near));

/**
 * Each star takes three numbers in turn: radius, x, y. One more call of next in between would move
 * all stars after it.
 */
const stars = (count: number) => {
  const next = dice(7);
  return times(count, () => {
    const r = 0.8 + next() * 2;
    return oval(next() * 1000 - 125, next() * 300, r, r, '#fff6d0', 0.85);
  });
};

/** A wall with tiles on top. */
const courtWall = (color: string, tiles: string, y = 286) =>
  box(-125, y, 1000, 476 - y, down(lit(color, 0.3), color)) +
  box(-125, 440, 1000, 36, shade(color, 0.22)) +
  times(32, i => shape(`M${-128 + i * 32} ${y - 26}h32v30a16 14 0 0 1 -32 0Z`, i % 2 ? tiles : lit(tiles, 0.16))) +
  box(-125, y - 38, 1000, 16, down(lit(tiles, 0.5), tiles), 6);

/**
 * The shadow is painted first and the sheet lies 3 to the left and 4 above it, which puts the
 * sheet's middle at x -3; face, shoulders and pin are centred there.
 */
const notice = (color: string) =>
  box(-30, -40, 60, 80, '#5a2350', 5, 0.16) +
  box(-33, -44, 60, 80, down('#fffdf5', '#ffefd2'), 5) +
  oval(-3, -20, 11, 12, '#ffd9bc') +
  shape('M-15 -22Q-12 -38 -3 -37Q8 -38 9 -22Q-2 -30 -15 -22Z', shade(color, 0.4)) +
  shape('M-21 10Q-20 -8 -3 -8Q14 -8 15 10Z', color) +
  line('M-24 20H18M-24 28H6', '#d9b48e', 4) +
  oval(-3, -43, 5, 5, '#f0505a');

/** A window with somebody behind it. */
const lattice = (i: number) =>
  box(-36, -50, 72, 84, '#7f86c8', 10) +
  box(-29, -43, 58, 70, down('#fff0b8', '#ffc46a'), 6) +
  (i % 3
    ? oval(i % 2 ? -6 : 8, 2, 13, 15, '#a8607c', 0.7) + shape('M-24 27Q-20 10 0 12Q22 10 26 27Z', '#a8607c', 0.7)
    : '') +
  line('M-10 -42V26M10 -42V26M-28 -20H28M-28 6H28', '#7f86c8', 3.4);

/** Steps that have been here before. */
const footprints = () => {
  const next = dice(9);
  return times(26, i => {
    // Two rounds of 13 prints: k climbs from 0 at the door to 12/13 at the front, then starts
    // again.
    const k = (i % 13) / 13;
    // The path widens as it nears the viewer. At k 0 a pair lies at y 488 within 60 of the middle;
    // at k 12/13 it lies near y 626 and up to 300 away.
    const [x, y] = [375 + (next() - 0.5) * (120 + k * 520), 488 + k * 150];
    // SVG applies the transforms from right to left: turn, scale, then move. Pairs left of the
    // middle turn clockwise and those on the right the other way, so all point towards the door; x
    // 75 gives 24 degrees. The second sole sits 13 higher, which makes it a step.
    return `<g transform="translate(${round(x)} ${round(y)}) scale(${round(0.6 + k * 0.7)}) rotate(${round((375 - x) * 0.08)})" opacity=".34">${oval(-9, 0, 6, 10, '#9a5a4a')}${oval(9, -13, 6, 10, '#9a5a4a')}</g>`;
  });
};

/**
 * The keys make up the SpendingPlace type, and their order here is the order in SPENDING_PLACES.
 * The check at the end uses satisfies because a type annotation of Record would widen the keys to
 * string.
 */
const PLACES = {
  /** 钱袋响了 */
  mint: {
    sky: ['#a8405c', '#e07a5c', '#ffc27c'],
    sun: '#fff0a8',
    floor: ['#ffd9a0', '#d98a60'],
    isOfBoards: true,
    paper: ['#ffd25a', '#ffe9a8', '#f2b445'],
    // Strings 6 to 8 are skipped, which keeps x 306 to 440 free above the big bag. The others vary
    // in length without chance: string 0 has 3 coins, string 1 has 5, string 3 has 7. The towers
    // need the counters painted before them, and their list of heights has one number for each of
    // the eight spots.
    back: () =>
      [
        box(-125, 200, 1000, 280, down('#f0a06c', '#ffd49a')),
        glowAt(375, 330, 330),
        shelf(-110, 330, 190, [tin('#e8604f'), pouch('#d9824a'), tin('#5fb8a0')]),
        shelf(670, 330, 190, [pouch('#8f74d8'), tin('#f2a33c'), pouch('#e0705c')]),
        box(-125, 168, 1000, 30, down('#c97a50', '#8a4a3c'), 4),
        times(15, i =>
          Math.abs(i - 7) < 2 ? '' : put(-96 + i * 67, 196, 0.9, coinString(3 + ((i * 5) % 4) + (i % 2), 16)),
        ),
        put(375, 478, 1.3, moneyBag('#f0604e', true)),
        box(-125, 408, 290, 76, WOOD, 6) + box(585, 408, 290, 76, WOOD, 6),
        box(-125, 398, 300, 16, '#f7cf94', 6) + box(575, 398, 300, 16, '#f7cf94', 6),
        each(
          [
            [-60, 400, 1],
            [-14, 400, 1],
            [34, 400, 1],
            [124, 400, 1],
            [626, 400, 1],
            [718, 400, 1],
            [766, 400, 1],
            [812, 400, 1],
          ],
          i => coinTower([6, 9, 4, 7, 8, 5, 9, 6][i]!),
        ),
      ].join(''),
    // The coins are squashed to 45 percent of their height so that they lie flat on the floor;
    // each then adds the size of the spot.
    near: () =>
      each(
        [
          [334, 634, 0.42],
          [694, 630, 0.52],
          [748, 652, 0.66],
        ],
        i => moneyBag(['#5fa8a0', '#8f74d8', '#f0a040'][i]),
      ) +
      each(
        [
          [180, 560, 0.6],
          [344, 530, 0.5],
          [490, 556, 0.56],
          [650, 540, 0.5],
          [20, 540, 0.54],
          [500, 650, 0.8],
        ],
        () => `<g transform="scale(1 .45)">${wen(24)}</g>`,
      ),
  },
  /** 门槛踩平 */
  doorstep: {
    sky: ['#6fc4ee', '#c8eef4', '#fff0d0'],
    sun: '#fff0b0',
    floor: ['#ffe6c4', '#e0b08c'],
    paper: ['#ff8f7a', '#ffd25a', '#ffffff'],
    // From far to near: clouds, trees, wall, notices, then the doorway. The outer edges of the
    // leaves reach lower than the inner ones, which swings them towards the viewer. The studs fill
    // two columns and four rows, y 272 to 428, as i % 2 picks the column and half of i the row.
    // The threshold comes after the gate to cover its foot, and sinks from 452 at the ends to 478
    // in the middle.
    back: () =>
      [
        put(90, 160, 0.8, cloud()) + put(640, 190, 0.7, cloud()),
        put(150, 262, 0.9, tree('#ff9fbc', '#fff0f4')) + put(604, 262, 0.9, tree('#7cc86c')),
        courtWall('#ffe4c4', '#4f9f98'),
        each(
          [
            [-60, 366, 0.96],
            [22, 372, 0.9],
            [100, 364, 0.96],
            [652, 366, 0.96],
            [734, 372, 0.9],
            [812, 364, 0.96],
          ],
          i => notice(['#f28a6c', '#7cc99a', '#a78be8', '#5fa8e4', '#f79ab4', '#e9a04c'][i]!),
        ),
        // light from inside, the open leaves, and a threshold worn down in its middle
        box(234, 226, 282, 250, down('#fff6d0', '#ffd27a')),
        glowAt(375, 380, 190, '#fffbe0'),
        shape('M234 226L186 246V486L234 470Z', down('#f0705c', '#b83f48')),
        shape('M516 226L564 246V486L516 470Z', down('#f0705c', '#b83f48')),
        times(8, i => oval(i % 2 ? 202 : 222, 272 + Math.floor(i / 2) * 52, 6, 6, '#ffd25a')),
        times(8, i => oval(i % 2 ? 548 : 528, 272 + Math.floor(i / 2) * 52, 6, 6, '#ffd25a')),
        put(375, 480, 1.44, gate()),
        shape('M228 486V452Q300 452 330 472Q375 484 420 472Q450 452 522 452V486Z', down('#ffdc8a', '#c97a44')),
        line('M230 453Q300 453 331 473Q375 485 419 473Q450 453 520 453', '#fff3c0', 5),
        footprints(),
        put(176, 492, 0.62, drum()) + put(574, 492, 0.62, drum()),
      ].join(''),
    // The case at 656 is painted after the one at 640: what stands lower on the stage is nearer
    // and has to overlap.
    near: () =>
      put(694, 640, 1, suitcase('#5fa8a0')) + put(752, 656, 0.9, suitcase()) + put(336, 646, 0.7, suitcase('#a78be8')),
  },
  /** 树听累了 */
  tree: {
    sky: WISH_MOODS.dusk.sky,
    sun: '#ffe6a8',
    floor: ['#c9b0e0', '#7a68b4'],
    paper: ['#ffe9a0', '#ffb8cc', '#fff6dc'],
    // The offsets pin one point of the tree while it shrinks: its x 375 stays at 375, and its y
    // 976 lands on 12 + 488 = 500. The face is drawn in stage coordinates outside that group, so
    // whoever moves or scales the tree has to move the face as well.
    back: () =>
      [
        stars(60),
        hills('#7a5aa8', '#5f7fa8'),
        put(40, 440, 0.8, pagoda('#ffd0a8', '#8a4f8c')) + put(712, 440, 0.7, pagoda('#ffd0a8', '#8a4f8c')),
        glowAt(375, 300, 400, '#fff0a0'),
        `<g transform="translate(${375 - 375 * 0.66} ${500 - 976 * 0.5}) scale(.66 .5)">${greatTree()}</g>`,
        // it has heard so much that its eyes fall shut
        line('M326 402q14 13 28 0M396 402q14 13 28 0', '#4a2648', 6),
        oval(322, 420, 12, 7, '#ff8fa0', 0.8) + oval(428, 420, 12, 7, '#ff8fa0', 0.8),
        oval(375, 428, 10, 12, '#4a2648') + oval(375, 433, 6, 6, '#f0707c'),
        put(30, 496, 0.9, post()) + put(720, 496, -0.9, post()),
      ].join(''),
    // rabbitLantern is passed as it is, so it receives the index 0, 1 or 2 as its argument, unlike
    // the calls with empty brackets elsewhere.
    near: () =>
      each(
        [
          [336, 642, 0.46],
          [700, 640, 0.6],
          [756, 656, 0.7],
        ],
        rabbitLantern,
      ),
  },
  /** 翻箱倒柜 */
  attic: {
    sky: ['#7a5490', '#c07c98', '#f0b49c'],
    sun: '#ffe9b8',
    floor: ['#f0c8a0', '#b07a6c'],
    isOfBoards: true,
    paper: ['#fff3d8', '#ffd9a0'],
    // The window bars follow the cloud, which therefore floats outside. The beam of light is
    // painted before the wardrobes and the chest, so they stand in front of it. The roof meets at
    // y -70, above the stage, and only its slopes are seen.
    back: () =>
      [
        box(-125, 200, 1000, 280, down('#d090a0', '#ffd4ac')),
        oval(375, 246, 104, 104, '#a8623f') + oval(375, 246, 90, 90, down('#ffb88c', '#fff0b8')),
        put(352, 300, 0.5, cloud('#fff6e6')),
        line('M375 156V336M285 246H465', '#a8623f', 10),
        shape('M285 330L465 330L640 600H110Z', '#fff3c8', 0.2),
        shape('M-125 30L-125 92L375 -70V-130Z', '#9a5c48') + shape('M875 30L875 92L375 -70V-130Z', '#8a4f44'),
        times(4, i => line(`M${-125 + i * 74} ${84 - i * 24}L${-110 + i * 60} 480`, '#a8663f', 14, 0.35)),
        times(4, i => line(`M${875 - i * 74} ${84 - i * 24}L${860 - i * 60} 480`, '#a8663f', 14, 0.35)),
        put(116, 486, 0.98, wardrobe()),
        put(640, 486, 0.98, wardrobe('#6fb8a4')),
        `<g transform="translate(318 372) rotate(-24)">${kite('#ff8266', '#ffd25a')}</g>`,
        `<g transform="translate(424 392) rotate(16)">${parasol('#7fb4f0')}</g>`,
        put(372, 392, 1, rabbitLantern()),
        put(375, 492, 2, treasure(true)),
      ].join(''),
    near: () =>
      put(694, 640, 0.9, crates()) + put(332, 646, 0.72, silk('#f7789a')) + put(764, 656, 0.9, mug('#a9d8f0')),
  },
  /** 九城大采购 */
  quay: {
    sky: ['#3fa8e8', '#9be0f6', '#f4f8e0'],
    sun: '#fff6c0',
    floor: ['#ffe0b0', '#d9a070'],
    isOfBoards: true,
    paper: PAPERS,
    // The remainders scatter the 40 waves without chance and without two sharing a spot. Wave 6
    // starts at x -120 + 48 = -72, y 350 + 14 = 364, and is 34 long. Their y stays below 454,
    // inside the water, and the boats are painted over them.
    back: () =>
      [
        put(110, 190, 0.9, cloud()) + put(600, 176, 1, cloud()) + put(370, 226, 0.6, cloud()),
        box(-125, 340, 1000, 140, down('#7fdcec', '#3a9cd4')),
        times(40, i =>
          line(`M${-120 + ((i * 173) % 990)} ${350 + ((i * 37) % 104)}h${18 + (i % 4) * 8}`, '#ffffff', 3, 0.5),
        ),
        put(800, 356, 0.86, lighthouse()) + put(-70, 356, 0.5, pagoda('#fff0d8', '#e0705c')),
        put(96, 452, 1.3, boat('#fff1d4', '#f7694a')) +
          put(650, 456, 1.3, boat('#d8f0ff', '#4f8fd8')) +
          put(375, 458, 1.7, boat('#ffe0b8', '#f0505a')),
        TOWN_NAMES.map((town, i) => {
          // Nine poles reach from -84 to 836; a tenth would stand at 951, past the right edge at
          // 875. The inner join is needed because the outer one would write a nested array with
          // commas.
          const x = -84 + i * 115;
          return line(`M${x} 486V336`, '#a8623f', 8) + put(x, 330, 0.62, townArms(town));
        }).join(''),
        line('M-125 466H875', '#a8623f', 9),
      ].join(''),
    near: () => put(712, 646, 1, crates()) + put(336, 644, 0.7, present('#5fa8e0')) + put(16, 560, 0.7, crates()),
  },
  /** 九城抢人 */
  landing: {
    sky: ['#7a8ce8', '#d8a8e0', '#ffd0c0', '#fff0d0'],
    sun: '#fff3c0',
    floor: ['#d8f0a8', '#98cc84'],
    paper: ['#ff8fa8', '#ffd25a', '#ffffff', '#9fb4f4'],
    // The carpet widens from 90 at y 462 to 430 at y 700, and its golden edges repeat the same
    // corner points, so the two lines change together. The balloon in the middle comes last of the
    // five and may cover its neighbours.
    back: () =>
      [
        put(250, 230, 0.8, cloud('#fff6f0')) + put(560, 250, 0.9, cloud('#fff6f0')),
        hills('#a8b8e0', '#a4d49c'),
        put(44, 300, 0.98, townBalloon('赶早城')) + put(706, 296, 0.98, townBalloon('咸水湾')),
        put(208, 342, 0.7, townBalloon('礼帽街')) + put(546, 338, 0.7, townBalloon('大锅庄')),
        put(375, 296, 1.2, townBalloon('home')),
        shape('M330 462H420L590 700H160Z', down('#ff8a7c', '#d9404e')),
        line('M330 462L160 700M420 462L590 700', '#ffd27a', 8),
        garland([-125, 396], [190, 430], 5, 0.5, 26) + garland([560, 430], [875, 396], 5, 0.5, 26),
        put(120, 486, 0.9, bush()) + put(630, 486, 0.9, bush('#6cc765', '#ffd45c')),
      ].join(''),
    near: () =>
      put(694, 640, 1, suitcase('#f0705c')) +
      put(752, 656, 1, suitcase('#5fa8d8')) +
      put(16, 562, 0.8, suitcase('#8f74d8')),
  },
  /** 隔墙有耳 */
  lane: {
    sky: ['#1f2a68', '#3f4f9c', '#7a7cc4'],
    sun: '#ffe9b0',
    floor: ['#a8a8dc', '#6264a8'],
    paper: ['#c8d0ff', '#fff0c0'],
    // The wall starts at 272 instead of 286, which lifts its top by 14 while the foot stays at
    // 476. Windows 0 and 3 are empty; in 1 and 5 somebody sits to the left, in 2 and 4 to the
    // right. The ears have to come before the round gate, whose rim hides their roots.
    back: () =>
      [
        stars(70),
        glowAt(610, 190, 110) + oval(610, 190, 44, 44, '#fff3c8'),
        put(-40, 290, 1, pine('#3f6a94')) + put(100, 280, 0.9, pine('#47729c')) + put(770, 290, 1.1, pine('#3f6a94')),
        courtWall('#dfe0f6', '#4a5898', 272),
        each(
          [
            [-70, 404, 1],
            [40, 404, 1],
            [146, 404, 1],
            [604, 404, 1],
            [710, 404, 1],
            [820, 404, 1],
          ],
          lattice,
        ),
        // the gate hears what is said on the other side
        put(500, 372, 1.8, ear('#b9b0ea')) + put(250, 372, -1.8, ear('#b9b0ea')),
        oval(375, 368, 120, 120, '#7f86c8') + oval(375, 368, 105, 105, down('#ffe9a8', '#ffc98a')),
        glowAt(375, 368, 120, '#fffbe0'),
        line('M326 354q12 -12 24 0M400 354q12 -12 24 0', '#8a4a5c', 7) + line('M352 392q23 16 46 0', '#8a4a5c', 7),
        oval(318, 382, 14, 8, '#ff8fa0', 0.7) + oval(432, 382, 14, 8, '#ff8fa0', 0.7),
        box(286, 470, 178, 20, down('#b4b8e8', '#7f86c8'), 6),
        put(186, 292, 0.72, lantern()) + put(564, 292, 0.72, lantern()),
      ].join(''),
    near: () => put(694, 640, 0.62, rabbitLantern()) + put(752, 656, 0.8, tin('#8f74d8')),
  },
  /** 便宜三文 */
  scales: {
    sky: ['#1f6a7c', '#4fa89c', '#ffd9a0'],
    sun: '#ffe9a0',
    floor: ['#ffe0b4', '#c98f78'],
    paper: ['#ffd25a', '#ffffff', '#ff8f7a'],
    // The two smaller stalls are painted first and the larger ones, standing lower, in front of
    // them. The garlands leave x 300 to 450 open, where the balance rises.
    back: () =>
      [
        garland([-125, 190], [300, 214], 6, 0.66, 40) + garland([450, 214], [875, 190], 6, 0.66, 40),
        hills('#6fb4a8', '#8fc49c'),
        put(172, 456, 1.2, stall('#5fa8e0', ['#ff8f7a', '#ffffff', '#ffd25a'], 0.8)) +
          put(578, 456, 1.2, stall('#8f74d8', ['#8fce5a', '#ffd25a', '#ff8fa8'], 0.8)),
        put(-10, 484, 1.7, stall('#f7694a', ['#ffb04a', '#f4574f', '#8fce5a'], 0.8)) +
          put(760, 484, 1.7, stall('#3fa894', ['#ff9db8', '#ffd25a', '#f4574f'], 0.8)),
        glowAt(375, 330, 240),
        put(375, 490, 1.06, balance()),
      ].join(''),
    // The third ingot stands higher but is painted last, so it rests on the other two.
    near: () =>
      put(694, 636, 0.8, ingot()) +
      put(752, 652, 1, ingot()) +
      put(716, 618, 0.7, ingot()) +
      put(336, 646, 0.7, coinTower(5)),
  },
  /** 一算就买 */
  abacus: {
    sky: ['#4fae9c', '#a8e0c4', '#f4f6d8'],
    sun: '#fffbd0',
    floor: ['#fff0d0', '#e0b88c'],
    paper: PAPERS,
    // shelf puts each thing in the middle of an equal share of the board: four things on 250 stand
    // 31, 94, 156 and 219 from its left end. The boards at -118 and 618 lie equally far from the
    // middle.
    back: () =>
      [
        box(-125, 190, 1000, 290, down('#d8f4dc', '#fff3d4')),
        times(11, i => box(-125 + i * 100, 190, 50, 290, '#ffffff', 0, 0.3)),
        [300, 394]
          .map(
            y =>
              shelf(-118, y, 250, [mug(), tin('#f2b445'), cake(), pouch('#5fa8a0')]) +
              shelf(618, y, 250, [present('#8f74d8'), silk('#f7789a'), mug('#a9d8f0'), tin('#e8739a')]),
          )
          .join(''),
        box(-125, 176, 1000, 22, WOOD, 4),
        times(20, i => shape(`M${-125 + i * 50} 196h50v24a25 20 0 0 1 -50 0Z`, i % 2 ? '#fffaf0' : '#5fc0a4')),
        glowAt(375, 350, 280, '#fffbe0'),
        put(375, 488, 1.02, abacus()),
      ].join(''),
    near: () =>
      put(694, 640, 0.84, pouch('#e0875a')) + put(756, 656, 0.94, present('#f7694a')) + put(336, 646, 0.66, tin()),
  },
} satisfies Record<string, Place>;

/** The arcade is a drawing of its own. */
export type SpendingPlace = 'arcade' | keyof typeof PLACES;
/**
 * The arcade comes first, then the keys as they are written in PLACES, so moving an entry there
 * changes the positions here. Object.keys returns plain strings, hence the cast.
 */
export const SPENDING_PLACES = ['arcade', ...Object.keys(PLACES)] as SpendingPlace[];

/**
 * Taken from the arcade's hours, though the other places tell only day from not day.
 */
export type PlaceHour = keyof typeof ARCADE_HOURS;
const EVENING = '#dcb4d8';

function spendingPlace(name: SpendingPlace, hour: PlaceHour = 'day') {
  // Leaves before any of the shared layers, so floor, confetti and title shade below aren't added
  // to the arcade. It also narrows name to a key of PLACES.
  if (name === 'arcade') return shoppingArcade(hour);
  // The annotation is needed: satisfies keeps the exact type of each entry, and those without
  // isOfBoards would not let it be read.
  const { sky, sun, floor, isOfBoards, paper, back, near }: Place = PLACES[name];
  // Back to front, each layer covering the ones before it. The floor goes before back, which may
  // hide the horizon; confetti falls in front of everything that stands. The title shade takes the
  // first sky colour, so sky must not be empty.
  const art = [
    box(-125, 0, 1000, 480, down(...sky)),
    oval(375, 250, 330, 260, glow(sun)),
    stageFloor(floor, sun, isOfBoards),
    back(),
    near(),
    confetti(paper),
    titleShade(shade(sky[0]!, 0.1)),
  ].join('');
  // Any hour but day gives the same evening. The warm light is added after the tint, which
  // therefore leaves its colour alone.
  return hour === 'day' ? art : tinted(art, EVENING) + oval(375, 420, 420, 240, glow('#ffc98a'), 0.5);
}
export const spendingPlaceSvg = (name: SpendingPlace, hour?: PlaceHour) =>
  drawing(spendingPlace(name, hour), SPENDING_STAGE);
