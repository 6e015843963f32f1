/*
 * Draws the front hair and its shadow on the face. drawBangs closes an outline from a top edge,
 * running from the viewer's left to the right, and the style's lower edge, running back to the
 * left. It then fills that outline with the shared hair shading, with strands and shine as inner
 * art. BANGS holds the styles as plain data in head coordinates, so a new one needs no new drawing
 * code, just points that join up with the top edge.
 */
import { type Point, points, shape } from '../curves.ts';
import { HEAD } from '../head.ts';
import type { Pen } from '../pen.ts';
import { type HairColor, hairShading, lineColor, locks, shineColor } from './strands.ts';

/** The part of a hair style over the face. */
export interface Bangs {
  /** Lower edge, from the viewer's right to the left. */
  edge: Point[][];
  /** Where the strands start, and where they end. */
  parting: Point;
  /**
   * Ends only; the start is the parting. In the full style most of them lie at the notches between
   * locks, such as 42,-26 near the notch at 42,-24.
   */
  strands: Point[];
  /** Men's cuts leave the ears free and have a lively top edge, this much higher. */
  crop?: number;
}

/**
 * Top edge for styles without crop. Their lower edges start at 78,34 and end at -78,34, this
 * list's last and first points, so that the outline closes without a jump.
 */
const CAP: Point[] = points('-78,34 -88,-6 -88,-46 -70,-84 -37,-104 0,-110 37,-104 70,-84 88,-46 88,-6 78,34');

/**
 * Top edge for cropped styles, whose lower edges run from 73,10 to -73,10 to meet it. The lift
 * moves just the four upper points and leaves the sides alone: a lift of 12 takes the peak from
 * -119 to -131, but the point at x 42 only from -114 to -121.2, so the top slopes down to the
 * viewer's right.
 */
const cropped = (lift: number): Point[] => [
  [-73, 10],
  [-84, -14],
  [-92, -40],
  [-86, -70],
  [-74, -92],
  [-52, -108 - lift],
  [-22, -117 - lift],
  [10, -119 - lift],
  [42, -114 - lift * 0.6],
  [70, -98],
  [86, -72],
  [92, -42],
  [84, -14],
  [73, 10],
];

const SHINE =
  'M-74,-52C-62,-70 -40,-80 -20,-80L-24,-72L-10,-82C4,-84 18,-83 30,-80L28,-71L42,-77C56,-72 68,-62 74,-50C62,-62 48,-66 40,-67L30,-60L27,-69C12,-72 0,-72 -12,-71L-24,-61L-28,-69C-46,-67 -62,-62 -74,-52Z';

/**
 * The parting is unpacked to px and py, where the strand lines all begin. Everything returned is
 * in head coordinates, shadow first so that the hair covers most of it.
 */
export function drawBangs(pen: Pen, color: HairColor, { edge, parting: [px, py], strands, crop }: Bangs) {
  // Compared with undefined rather than tested for truth, so a crop of 0 would still choose the
  // short top edge.
  const outline = shape(crop === undefined ? CAP : cropped(crop), ...edge);
  // The hair's own outline, moved down by 8 and clipped to the head: the shadow falls on the face
  // and does not show beside it.
  const shadow = `<g ${pen.clip(HEAD)}><path d="${outline}" transform="translate(0,8)" fill="#a8413f" opacity=".26" ${pen.blur(2)}/></g>`;
  // The control point lies nearly above the strand's end, so a line first heads sideways and then
  // drops. From the parting 4,-108 to the end 62,-6 it is 60.1,-82.5.
  const lines = strands.map(([x, y]) =>
    pen.stroke(`M${px},${py}Q${px * 0.3 + x * 0.95},${py * 0.75 + y * 0.25} ${x},${y}`, lineColor(color), 1.8, 0.38),
  );
  const shine = `<path d="${SHINE}" fill="${shineColor(color)}" opacity=".55" ${pen.blur(1)}/>`;
  // Height at which the colour of the tips is reached. Short cuts get 20 instead of 80, as they
  // end higher and would otherwise show little of that colour.
  const end = crop === undefined ? 80 : 20;
  return shadow + pen.soft(outline, color[0], hairShading(pen, color, -110, end, lines.join('') + shine));
}

/**
 * Each edge is a chain of runs, and a run starts at the point where the one before it ended; a gap
 * there would break the outline. Runs made with locks give jagged tips, while the bare point lists
 * give long sweeps, as in the curtain style, whose two halves meet at 5,-76 right under its
 * parting. As in HATS, satisfies keeps the style names in the type.
 */
export const BANGS = {
  full: {
    edge: locks(
      points(
        '78,34 69,78 62,-2 56,8 42,-24 30,0 20,-22 9,-1 0,-24 -14,1 -24,-23 -38,1 -46,-20 -57,9 -62,-2 -69,78 -78,34',
      ),
    ),
    parting: [4, -108],
    strands: points('62,-6 42,-26 20,-25 0,-27 -24,-26 -46,-23 -62,-6 74,20 -74,20'),
  },
  airy: {
    edge: locks(
      points(
        '78,34 66,88 64,8 56,14 46,-20 38,-10 26,-32 13,-7 6,-30 -5,-6 -16,-31 -30,-8 -40,-24 -56,14 -64,8 -66,88 -78,34',
      ),
      5,
    ),
    parting: [0, -108],
    strands: points('46,-20 26,-32 6,-30 -16,-31 -40,-24 72,30 -72,30'),
  },
  curtain: {
    edge: [
      points('78,34 80,66 70,94'),
      points('70,94 70,50 62,14 44,-22 20,-52 5,-76'),
      points('5,-76 -14,-50 -42,-22 -62,14 -70,50 -70,94'),
      points('-70,94 -80,66 -78,34'),
    ],
    parting: [5, -108],
    strands: points('44,-22 64,14 -42,-22 -62,14 76,50 -76,50'),
  },
  side: {
    edge: [
      ...locks(points('78,34 70,74')),
      points('70,74 66,30 58,-18 42,-56 32,-80'),
      points('32,-80 16,-46 -10,-20 -30,-10'),
      ...locks(points('-30,-10 -32,-17 -56,12 -62,2 -70,80 -78,34')),
    ],
    parting: [34, -106],
    strands: points('58,-18 -8,-24 -32,-17 -62,2 76,26 -75,30'),
  },
  princess: {
    edge: [
      points('78,34 79,70 76,92'),
      points('76,92 56,92'),
      points('56,92 60,40 60,-8'),
      points('60,-8 30,-12 0,-13 -30,-12 -60,-8'),
      points('-60,-8 -60,40 -56,92'),
      points('-56,92 -76,92'),
      points('-76,92 -79,70 -78,34'),
    ],
    parting: [0, -108],
    strands: points('60,-8 40,-11 20,-12 0,-13 -20,-12 -40,-11 -60,-8 68,88 -68,88'),
  },
  sleek: {
    edge: [
      ...locks(points('78,34 72,58')),
      points('72,58 68,12 52,-26 30,-46 6,-62'),
      ...locks(points('6,-62 -6,-30 -12,-54'), 4),
      points('-12,-54 -34,-44 -54,-24 -68,12 -72,58'),
      ...locks(points('-72,58 -78,34')),
    ],
    parting: [6, -108],
    strands: points('30,-50 54,-26 70,10 -6,-34 -34,-48 -54,-26 -70,10'),
  },
  crop: {
    crop: 2,
    edge: locks(
      points('73,10 67,40 66,-4 54,10 50,-30 26,4 22,-26 -6,4 -6,-30 -36,6 -38,-26 -60,14 -66,-6 -68,40 -73,10'),
      8,
    ),
    parting: [26, -116],
    strands: points('66,-8 50,-34 22,-32 -6,-36 -38,-32 -66,-12 -86,-40 86,-40'),
  },
  parted: {
    crop: 6,
    edge: [
      ...locks(points('73,10 67,40')),
      points('67,40 67,0 58,-36 40,-70'),
      points('40,-70 34,-40 14,-14 -4,-6'),
      ...locks(points('-4,-6 -2,-26 -34,4 -34,-20 -60,16 -65,-4 -68,40 -73,10')),
    ],
    parting: [42, -114],
    strands: points('58,-40 12,-24 -2,-32 -34,-26 -65,-10 -86,-40'),
  },
  swept: {
    crop: 12,
    edge: [
      ...locks(points('73,10 69,34 65,-16')),
      points('65,-16 54,-48 30,-62'),
      ...locks(points('30,-62 36,-40 10,-64')),
      points('10,-64 -26,-58 -54,-38 -65,-12'),
      ...locks(points('-65,-12 -69,34 -73,10')),
    ],
    parting: [40, -70],
    strands: points('-54,-98 -26,-112 6,-116 -78,-74 -68,-36 56,-100 72,-70'),
  },
  heart: {
    crop: 4,
    edge: [
      ...locks(points('73,10 78,30 66,46')),
      points('66,46 66,14 50,-18 26,-44 8,-78'),
      points('8,-78 -6,-46 -28,-22 -54,-2'),
      ...locks(points('-54,-2 -52,-18 -67,46 -78,30 -73,10')),
    ],
    parting: [8, -116],
    strands: points('30,-48 54,-18 68,10 -18,-40 -48,-16 -68,0'),
  },
} satisfies Record<string, Bangs>;
