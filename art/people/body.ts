import { type Bone, back, bones, type Ease, easeAt, flip, type Point, points, shape, tube, valueAt } from './curves.ts';

export type Sex = 'f' | 'm';
/** The side of the picture, not of the person. */
export type Side = 'left' | 'right';
export const SIDES = ['left', 'right'] as const;

/** The measurements that every garment is cut from. x = 0 is the middle line. */
export interface Body {
  sex: Sex;
  /** Middle of the head, and its scale: hair and face are drawn in coordinates of the head. */
  head: { x: number; y: number; scale: number };
  neck: number;
  /** The line from the neck to the shoulder tip. */
  slope: Point[];
  /** Half the width of the torso: [height, half width]. */
  side: Point[];
  bust: number;
  waist: number;
  hip: number;
  crotch: number;
  legs: Record<Side, Bone[]>;
  arms: Record<Side, Bone[]>;
  /** How far each foot turns outwards. */
  feet: Record<Side, number>;
  /** Scale of hands and feet. */
  size: { hand: number; foot: number };
}

const FEMALE: Body = {
  sex: 'f',
  head: { x: 0, y: 152, scale: 1.14 },
  neck: 13,
  slope: points('13,252 22,262 38,269 54,278'),
  side: points('278,55 300,51 325,51 345,46 388,36.5 412,41 445,52 478,58 510,58'),
  bust: 326,
  waist: 388,
  hip: 470,
  crotch: 505,
  legs: {
    right: bones('29,478,29 28,558,25.5 24,668,16.5 32,742,18 42,812,11.5 48,862,8.5'),
    left: bones('-29,478,29 -27,558,25.5 -22,668,16.5 -24,742,18 -21,814,11.5 -18,866,8.5'),
  },
  arms: {
    right: bones('45,287,14.5 57,333,13 70,385,11.5 79,435,11 84,484,7.8'),
    left: bones('-45,287,14.5 -61,332,13 -80,380,11.5 -105,420,10.8 -131,452,7.8'),
  },
  feet: { right: 12, left: -8 },
  size: { hand: 1, foot: 1 },
};

const MALE: Body = {
  sex: 'm',
  head: { x: 0, y: 126, scale: 1.1 },
  neck: 16.5,
  slope: points('17,228 28,240 46,248 64,257'),
  side: points('256,66 285,62 315,61 350,56 396,47 425,48 460,53 500,56'),
  bust: 312,
  waist: 424,
  hip: 462,
  crotch: 504,
  legs: {
    right: bones('29,474,28 32,560,26 37,680,18.5 43,755,19.5 49,820,13 53,862,10'),
    left: bones('-29,474,28 -30,560,26 -30,680,18.5 -33,755,19.5 -33,822,13 -33,866,10'),
  },
  arms: {
    right: bones('55,269,16.5 67,322,15 78,382,13 85,436,12.5 88,488,9'),
    left: bones('-55,269,16.5 -71,321,15 -89,378,13 -113,420,12.5 -140,455,9'),
  },
  feet: { right: 14, left: -12 },
  size: { hand: 1.2, foot: 1.18 },
};

export const BODIES: Record<Sex, Body> = { f: FEMALE, m: MALE };

export const halfWidth = (body: Body, y: number) => valueAt(body.side, y);

/** Height of the shoulder line above a point. */
export const slopeY = (body: Body, x: number) => valueAt(body.slope, Math.abs(x));

/** The top of the breastbone, where collars close. */
export const collarY = (body: Body) => body.slope[0]![1];
export const shoulderTip = (body: Body) => body.slope.at(-1)!;

/** Right side of the torso between two heights, widened by `ease`. */
export const flank = (body: Body, from: number, to: number, ease: Ease = 0, steps = 7): Point[] =>
  Array.from({ length: steps + 1 }, (_, i) => {
    const y = from + ((to - from) * i) / steps;
    return [halfWidth(body, y) + easeAt(ease, i / steps), y];
  });

/** Closed outline of one limb with a round start. */
export function limb(bone: Bone[], start: number, end: number, ease: Ease = 0, steps = 8) {
  const { left, right, middle } = tube(bone, start, end, ease, steps);
  const [x, y, angle, half] = middle[0]!;
  const direction = angle / 57.296;
  const cap: Point = [x - Math.cos(direction) * half * 0.92, y - Math.sin(direction) * half * 0.92];
  return shape([...back(right), cap, ...left]);
}

/** Where the viewer's left hand holds things. */
export function grip({ arms, size: { hand } }: Body): Point {
  const [x, y] = arms.left.at(-1)!;
  return [x - 5 * hand, y + 13 * hand];
}

interface TrouserCut {
  top?: number;
  /** Position on the leg's bone where they end. */
  end?: number;
  ease?: Ease;
  hemDrop?: number;
}

/** Both legs and the hips as one closed outline. */
export function trousers(body: Body, { top = body.waist, end = 5, ease = 3, hemDrop = 3 }: TrouserCut = {}) {
  const crotch = body.crotch + 10;
  const leg = (side: Side) => {
    const { left, right } = tube(body.legs[side], 0.25, end, ease, 10);
    const [outer, inner] = Math.abs(left[5]![0]) > Math.abs(right[5]![0]) ? [left, right] : [right, left];
    const clear = inner
      .filter(([, y]) => y > crotch + 14)
      .map(([x, y]): Point => [side === 'right' ? Math.max(x, 1) : Math.min(x, -1), y]);
    return { outer, inner, clear, foot: clear.at(-1) ?? inner.at(-1)! };
  };
  const [right, left] = [leg('right'), leg('left')];
  const hips = flank(body, top, body.hip, 2.5, 4);
  const belowHips = (points: Point[]) => points.filter(([, y]) => y > body.hip + 12);
  const hem = ({ outer, inner }: typeof right): Point => {
    const [a, b] = [outer.at(-1)!, inner.at(-1)!];
    return [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + hemDrop];
  };
  return shape(
    [
      [-hips[0]![0], top],
      [0, top + 4],
      [hips[0]![0], top],
    ],
    [...hips, ...belowHips(right.outer)],
    [right.outer.at(-1)!, hem(right), right.foot],
    [...back(right.clear), [0, crotch]],
    [[0, crotch], ...left.clear],
    [left.foot, hem(left), left.outer.at(-1)!],
    [...back(belowHips(left.outer)), ...back(flip(hips))],
  );
}
