/*
 * Builds the upper part of a garment from the measurements of a `Body`. `bodice` picks the top
 * edge, from `neckline` or `strapless`, and joins it with the right flank, the hem and the
 * mirrored flank to one outline. Pattern, folds and light are then drawn inside it. Straps and the
 * rolled collar are separate pieces that a caller adds.
 */
import { type Body, collarY, flank, halfWidth, shoulderTip, slopeY } from '../body.ts';
import { back, type Ease, flip, type Point, shape } from '../curves.ts';
import { type Fabric, fabric as pattern } from '../fabrics.ts';
import { fold, glow, type Job, seam } from './sewing.ts';

/** Necklines from the viewer's left to the right: x, and depth below the shoulder line. */
const NECKS = {
  round: ({ neck }) => [
    [-neck - 12, 0],
    [-neck - 4, 17],
    [0, 25],
    [neck + 4, 17],
    [neck + 12, 0],
  ],
  high: ({ neck }) => [
    [-neck - 4, 0],
    [0, 9],
    [neck + 4, 0],
  ],
  vee: ({ neck }) => [
    [-neck - 10, 0],
    [0, 48],
    [neck + 10, 0],
  ],
  square: ({ neck }) => [
    [-neck - 17, 0],
    [-neck - 15, 32],
    [neck + 15, 32],
    [neck + 17, 0],
  ],
} satisfies Record<string, (body: Body) => Point[]>;

type Neck = keyof typeof NECKS;
/**
 * These necklines have corners, so `neckline` gives each straight stretch a run of its own.
 */
const POINTED: Neck[] = ['vee', 'square'];

interface BodiceCut {
  /** `heart` and `straight` are strapless. */
  neck?: Neck | 'heart' | 'straight';
  /**
   * A height in the body's coordinates, not a length; left out, it lies 4 below the waist.
   */
  hem?: number;
  ease?: Ease;
  fabric?: Fabric;
  color?: string;
  inner?: string;
  /** How far the hem sags in the middle. */
  sag?: number;
}

function strapless(neck: 'heart' | 'straight', x: number, y: number): Point[][] {
  if (neck === 'straight')
    return [
      [
        [-x, y],
        [0, y + 3],
        [x, y],
      ],
    ];
  // Two runs that meet in the middle, 6 below `y`, with the peaks at 26 to each side and 11 above
  // it.
  return [
    [
      [-x, y],
      [-26, y - 11],
      [0, y + 6],
    ],
    [
      [0, y + 6],
      [26, y - 11],
      [x, y],
    ],
  ];
}

function neckline(body: Body, neck: Neck): Point[][] {
  const cut = NECKS[neck](body);
  // The high neck takes its height at the neck itself, although its ends lie 4 further out. For
  // the female body that is 252, so its middle comes to 252 - 3 + 9 = 258.
  const shoulderY = slopeY(body, neck === 'high' ? body.neck : cut[0]![0]);
  const edge = cut.map(([x, depth]): Point => [x, shoulderY - 3 + depth]);
  const end = edge.at(-1)!;
  const [tipX, tipY] = shoulderTip(body);
  const middle = (end[0] + tipX) / 2;
  const shoulder: Point[] = [end, [middle, slopeY(body, middle) - 3], [tipX, tipY - 2]];
  const runs = POINTED.includes(neck) ? edge.slice(1).map((point, i) => [edge[i]!, point]) : [edge];
  // The runs go from the left shoulder tip to the right one, the direction in which `bodice` goes
  // on down the right side. Turning one of them round would cross the outline.
  return [back(flip(shoulder)), ...runs, shoulder];
}

function form({ pen, body: { sex, bust } }: Job, color: string) {
  if (sex === 'm') return fold(pen, color, `M0,${bust - 10}V${bust + 20}`, 5, 0.16, 4);
  const under = `M-46,${bust + 6}Q-24,${bust + 22} -2,${bust + 9}Q24,${bust + 22} 46,${bust + 6}`;
  return (
    fold(pen, color, under, 6, 0.25, 4) +
    glow(pen, color, `M-30,${bust - 10}Q-22,${bust - 14} -14,${bust - 8}`, 10, 0.35, 4)
  );
}

/** Upper body from the shoulders, or from the bust for strapless cuts. */
export function bodice(job: Job, cut: BodiceCut = {}) {
  const { pen, body, cloth } = job;
  const { neck = 'round', hem = body.waist + 4, ease = 2.5, fabric = 'plain', inner = '', sag = 5 } = cut;
  const color = cut.color ?? cloth.base;
  const bare = neck === 'heart' || neck === 'straight';
  // Strapless cuts start 24 above the bust, at 302 for the female body. The others start 16 below
  // the shoulder tip, at 294, which leaves room for the armhole.
  const top = bare ? body.bust - 24 : shoulderTip(body)[1] + 16;
  const side = flank(body, top, hem, ease, 8);
  // Right end, sagging middle, left end: the hem runs from right to left, and the left flank then
  // leads back up.
  const lower: Point[] = [side.at(-1)!, [0, hem + sag], flip(side).at(-1)!];
  const upper = bare ? strapless(neck, side[0]![0], top) : neckline(body, neck);
  const outline = shape(...upper, side, lower, back(flip(side)));
  const waist = halfWidth(body, body.waist);
  const y = body.waist;
  const creases = `M${waist},${y - 16}Q10,${y - 6} 2,${y + 2}M${-waist},${y - 20}Q-16,${y - 10} -8,${y - 8}`;
  // The pattern gets the cut's own colour as its base, so a bodice in another colour than the
  // cloth still matches. What the caller passes as `inner` comes last and lies on top.
  return pen.soft(outline, color, {
    depth: 8,
    inner:
      pattern(pen, fabric, { ...cloth, base: color }) + form(job, color) + fold(pen, color, creases, 3, 0.3, 1) + inner,
  });
}

/** Straps of a strapless cut. */
export function straps({ pen, body }: Job, color: string, x = 30, width = 5) {
  // The upper ends sit 1 above the shoulder line and one unit further out than the lower ones.
  const from = body.bust - 28;
  const to = slopeY(body, x) - 1;
  return pen.stroke(`M-${x},${from}L-${x + 1},${to}M${x},${from}L${x + 1},${to}`, color, width, 1);
}

/** Rolled collar around the neck. */
export function turtleneck({ pen, body }: Job, color: string) {
  const y = collarY(body);
  const { neck } = body;
  // Fixed places that fit both bodies: the outer ribs at 12 stay inside the narrower neck of 13.
  const ribs = [-12, -6, 0, 6, 12].map(x => seam(pen, color, `M${x},${y - 16}V${y + 10}`, 1.5, 0.3));
  const outline = shape(
    [
      [-neck - 2, y - 17],
      [0, y - 12],
      [neck + 2, y - 17],
    ],
    [
      [neck + 2, y - 17],
      [neck + 5, y + 4],
    ],
    [
      [neck + 5, y + 4],
      [0, y + 13],
      [-neck - 5, y + 4],
    ],
    [
      [-neck - 5, y + 4],
      [-neck - 2, y - 17],
    ],
  );
  return pen.soft(outline, color, { depth: 5, inner: ribs.join('') });
}
