/*
 * Describes men's hairdos as entries that combine fixed coordinates with small drawing functions.
 * Each entry has a `back`, a set of bangs and, for most of them, an `extra` for ribbons, curls or
 * loose locks. Coordinates are centred on x = 0 with y growing downward, so heights above the
 * origin are negative. Pieces held in different parts, such as a knot and its ribbon, line up only
 * through matching numbers and have to be moved together.
 */
import { bones, points, shape } from '../curves.ts';
import { BANGS, type Bangs } from '../hair/bangs.ts';
import {
  braid,
  bun,
  type HairColor,
  hairShading,
  lineColor,
  locks,
  mane,
  nape,
  shineColor,
  tail,
  tails,
} from '../hair/strands.ts';
import type { HAIR_STYLES } from '../hair/styles.ts';
import { bow, gem } from '../ornaments.ts';
import type { Pen } from '../pen.ts';

// Men's hair.

const GOLD = '#f2bd4e';

/** Ragged fringe with long locks before the ears. */
const WOLF: Bangs = {
  crop: 8,
  edge: locks(
    points(
      '73,10 84,62 66,48 64,2 52,20 44,-22 24,12 14,-26 -4,8 -18,-28 -34,14 -48,-20 -58,22 -65,2 -67,48 -84,62 -73,10',
    ),
    8,
  ),
  parting: [14, -120],
  strands: points('64,0 44,-28 14,-32 -18,-34 -48,-26 -65,0 80,40 -80,40'),
};

/** What a pillow does. */
const SPIKES = points(
  '-80,10 -112,2 -92,-26 -120,-50 -92,-66 -108,-104 -72,-102 -66,-142 -34,-120 -10,-158 10,-122 46,-152 52,-112 92,-122 86,-80 120,-74 94,-42 116,-12 80,10 0,30 -80,10',
);

/** One long sweep to the side, with a lock before each ear. */
const VEIL: Bangs = {
  crop: 7,
  edge: [
    ...locks(points('73,10 80,58 66,40')),
    points('66,40 64,-6 52,-46 36,-74'),
    points('36,-74 18,-42 -14,-16 -48,-4'),
    ...locks(points('-48,-4 -54,-10 -66,50 -78,52 -73,10')),
  ],
  parting: [38, -116],
  strands: points('54,-40 16,-44 -14,-24 -48,-12 -66,24 76,30'),
};

/**
 * Each triple is the x, y and size handed to bun. They are painted in list order, so later curls
 * overlap earlier ones.
 */
const curls = (pen: Pen, hair: HairColor, places: [number, number, number][]) =>
  places.map(([x, y, r]) => bun(pen, hair, x, y, r)).join('');

const band = (pen: Pen, d: string, color: string) => pen.soft(d, color, { depth: 3 });

/**
 * The type is taken from the 'm' list of HAIR_STYLES by a type-only import, which loads nothing at
 * run time. Entries that need another crop spread a shared fringe into a new object, so the fringe
 * in BANGS stays as it is for other styles.
 */
export const MEN_HAIRDOS: (typeof HAIR_STYLES)['m'] = [
  {
    name: 'rider’s tail',
    // The tail is joined after the nape hair to lie over it. It starts near the crown at 10,-114
    // and swings out to x 120 before it falls.
    back: (pen, hair) =>
      nape(pen, hair, 50) +
      tail(pen, hair, bones('10,-114,15 74,-128,23 120,-76,27 114,20,27 128,130,21 104,232,4'), 2),
    bangs: BANGS.heart,
    // Placed over the root of the tail: the ribbon spans x -6 to 36 and y -136 to -106, with the
    // gem close to its middle.
    extra: (pen, _, ribbon) => band(pen, 'M-6,-128L30,-136L36,-112L2,-106Z', ribbon) + gem(15, -120, 1, '#fff3c4'),
  },
  {
    name: 'half knot',
    back: (pen, hair) =>
      mane(pen, hair, { length: 214, top: 80, end: 76, swing: 5, waves: 1.4, tips: 5 }) + bun(pen, hair, 0, -128, 28),
    bangs: BANGS.parted,
    // The ribbon crosses the foot of the knot, which is centred at -128 with size 28 and so
    // reaches down to about -100.
    extra: (pen, hair, ribbon) =>
      band(pen, 'M-24,-118Q0,-106 24,-118L22,-106Q0,-95 -22,-106Z', ribbon) +
      tails(pen, hair, bones('70,8,4 79,70,9 72,130,8 77,184,1'), 1),
  },
  {
    name: 'loose curls',
    back: (pen, hair) =>
      nape(pen, hair, 44) +
      curls(pen, hair, [
        [-74, 28, 20],
        [74, 28, 20],
        [-52, 48, 18],
        [52, 48, 18],
      ]),
    bangs: { ...BANGS.crop, crop: 4 },
    // Seven pairs and one curl in the middle. Some pairs are a little uneven, such as -50,-44 and
    // 50,-46, and the middle one comes last to cover the gap between its neighbours.
    extra: (pen, hair) =>
      curls(pen, hair, [
        [-82, -30, 22],
        [82, -30, 22],
        [-78, -64, 24],
        [78, -64, 24],
        [-56, -94, 26],
        [56, -94, 26],
        [-20, -112, 27],
        [22, -112, 27],
        [-50, -44, 21],
        [50, -46, 21],
        [-20, -52, 22],
        [16, -50, 22],
        [-32, -78, 22],
        [34, -78, 22],
        [0, -84, 22],
      ]),
  },
  {
    name: 'quiff',
    back: (pen, hair) => nape(pen, hair, 36, 72),
    bangs: { ...BANGS.swept, crop: 4 },
    // The outline starts and ends at -67,-12. The strand lines and the broad shine are passed into
    // hairShading as inner detail, with the shine joined after the lines so that it lies over
    // them.
    extra: (pen, hair) =>
      pen.soft(
        'M-67,-12C-106,-66 -86,-138 -14,-147C48,-154 102,-128 95,-80C91,-54 74,-40 65,-18C58,-48 38,-66 8,-67C-26,-66 -54,-48 -67,-12Z',
        hair[0],
        hairShading(
          pen,
          hair,
          -150,
          40,
          pen.stroke(
            'M-62,-30C-84,-84 -54,-124 6,-130M-48,-46C-58,-90 -24,-114 40,-116M-28,-58C-26,-90 14,-102 68,-96M0,-66C12,-84 44,-86 82,-72M30,-62C44,-70 62,-66 76,-52',
            lineColor(hair),
            2.2,
            0.4,
          ) + pen.stroke('M-68,-92C-50,-126 -10,-134 36,-132', shineColor(hair), 8, 0.4, 2),
          10,
        ),
      ),
  },
  {
    name: 'wolf cut',
    back: (pen, hair) => mane(pen, hair, { length: 92, top: 84, end: 70, swing: 7, waves: 0.8, tips: 6 }),
    bangs: WOLF,
  },
  {
    name: 'shoulder braid',
    back: (pen, hair) => nape(pen, hair, 54),
    bangs: VEIL,
    // The bow is centred 8 below the last point of the braid, at the same x, and so covers its
    // end.
    extra: (pen, hair, ribbon) =>
      braid(pen, hair, points('62,56 74,104 68,158 58,214'), 17) + bow(pen, 58, 222, 0.5, ribbon),
  },
  {
    name: 'long and loose',
    back: (pen, hair) => mane(pen, hair, { length: 290, top: 84, end: 92, swing: 6, waves: 1.8, tips: 7 }),
    bangs: VEIL,
    // The two front locks are not mirror images: the right one ends at 240 and the left one at
    // 214.
    extra: (pen, hair) =>
      tail(pen, hair, bones('70,20,4 82,90,11 74,170,10 82,240,1'), 1) +
      tail(pen, hair, bones('-70,34,4 -80,96,10 -74,160,9 -80,214,1'), 1),
  },
  {
    name: 'top knot',
    back: (pen, hair) => nape(pen, hair, 34, 71) + bun(pen, hair, 4, -136, 25),
    bangs: { ...BANGS.swept, crop: 2 },
    // The ribbon is centred on x 4 like the knot and covers its lower edge, at about -136 + 25 =
    // -111.
    extra: (pen, hair, ribbon) =>
      band(pen, 'M-16,-122Q4,-112 24,-122L22,-110Q4,-102 -14,-110Z', ribbon) +
      tail(pen, hair, bones('-50,-66,4 -62,-36,6 -58,-6,1')),
  },
  {
    name: 'just got up',
    // The spikes begin and end on the same point, so the ring closes. The fringe takes its parting
    // and strands from WOLF and replaces only the crop and the edge.
    back: (pen, hair) =>
      nape(pen, hair, 44) + pen.soft(shape(...locks(SPIKES, 9)), hair[0], hairShading(pen, hair, -170, 30)),
    bangs: {
      ...WOLF,
      crop: 0,
      edge: locks(points('73,10 70,36 64,-6 46,14 34,-30 14,2 -2,-30 -24,10 -36,-26 -58,14 -65,-4 -69,36 -73,10'), 8),
    },
  },
  {
    name: 'noble locks',
    // The bow is joined after the tail it ties. Its colour is fixed because this function takes no
    // ribbon colour.
    back: (pen, hair) =>
      mane(pen, hair, { length: 74, top: 88, end: 84, swing: 9, waves: 0.6, tips: 5 }) +
      tail(pen, hair, bones('36,46,12 72,96,18 62,156,14 74,206,2'), 2) +
      bow(pen, 52, 72, 0.62, '#5b4b86', 30),
    bangs: BANGS.heart,
    // A thin line drops from y 26 to 38, and the gem hangs just under it at 44 on the same x.
    // Neither pen nor ribbon is used.
    extra: () => `<path d="M76,26v12" stroke="${GOLD}" stroke-width="3"/>${gem(76, 44, 0.9, '#4fc0b4')}`,
  },
];
