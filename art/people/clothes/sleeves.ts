/*
 * Draws a pair of sleeves along the arm bones. A kind's row in the table sets how far down the
 * bone the sleeve runs and how it widens; the resulting tube gives the edges from which creases
 * and the opening are placed, and a cuff is added last where the kind has one.
 */
import { limb, SIDES } from '../body.ts';
import { deep, mix } from '../colors.ts';
import { type Bone, back, type Ease, shape, type Tube, tube } from '../curves.ts';
import { type Fabric, fabric as pattern } from '../fabrics.ts';
import type { Pen } from '../pen.ts';
import { fold, type Job } from './sewing.ts';

/** Where each kind ends on the arm's bone, and how it widens; `loose` is the room that the whole sleeve has. */
const KINDS = {
  cap: [0.8, (loose, k) => loose + 5 * k],
  puff: [1.35, (loose, k) => loose + 15 * Math.sin(Math.PI * Math.min(1, k * 0.9 + 0.1)) ** 0.8],
  tee: [1.25, (loose, k) => loose + 4 * k],
  long: [3.92, (loose, k) => loose + 1.2 * k],
  lantern: [3.8, (loose, k) => loose + 13 * Math.sin(Math.PI * k * 0.95) ** 1.6 * (0.5 + 0.7 * k)],
  bell: [3.3, (loose, k) => loose + 17 * k ** 2.4],
  wide: [3.7, (loose, k) => loose + 5 * k + 27 * k ** 2],
  loose: [3.85, (loose, k) => loose + 3 + 5 * Math.sin(Math.PI * k)],
} satisfies Record<string, [number, (loose: number, share: number) => number]>;

type SleeveKind = keyof typeof KINDS;

interface SleeveCut {
  fabric?: Fabric;
  color?: string;
  cuff?: string;
  loose?: number;
}

/** A strip of cloth around a limb. */
export function band(pen: Pen, bone: Bone[], from: number, to: number, ease: Ease, color: string) {
  const { left, right } = tube(bone, from, to, ease, 3);
  return pen.soft(shape(left, back(right)), color, { depth: 3.5 });
}

/**
 * The fixed indices here, and the 10 in `opening`, count on a tube of 10 steps, which has 11
 * points. Another step count would move the creases or run off the end. Points put into the path
 * text turn into "x,y" by themselves.
 */
function creases({ left, right, middle }: Tube, kind: SleeveKind) {
  const center = (i: number) => `${middle[i]![0]},${middle[i]![1]}`;
  if (KINDS[kind][0] > 2.5) {
    return `M${right[5]}Q${center(5)} ${middle[6]![0]},${middle[6]![1] + 4}M${left[6]}L${center(5)}`;
  }
  if (kind !== 'puff') return `M${center(8)}L${center(7)}`;
  // Blends the two edges of the sleeve at one step: k = 0.25 takes a quarter of the left and three
  // quarters of the right. Puff gets three creases this way, running up from step 9 to step 5.
  const across = (i: number, k: number) => [0, 1].map(axis => left[i]![axis]! * k + right[i]![axis]! * (1 - k));
  return [0.25, 0.5, 0.75].map(k => `M${across(9, k)}L${across(5, k)}`).join('');
}

/** The dark opening of a wide sleeve. */
function opening({ middle }: Tube, color: string) {
  const [x, y, angle, half] = middle[10]!;
  // An angle of 90 degrees points straight down, so an arm hanging that way leaves the ellipse
  // level.
  return `<ellipse cx="${x}" cy="${y}" rx="${half * 0.97}" ry="${half * 0.3}" transform="rotate(${angle - 90} ${x} ${y})" fill="${deep(color, 0.3)}"/>`;
}

function cuffBand(pen: Pen, bone: Bone[], kind: SleeveKind, loose: number, color: string) {
  const [end, ease] = KINDS[kind];
  // Cuffs that follow the sleeve's end lie slightly outside it: a long sleeve with the usual 2.5
  // ends at 3.7 and its cuff at 4.3. Puff and lantern use their own tighter measure, as their
  // cloth is gathered in at the end.
  const atEnd = ease(loose, 1);
  switch (kind) {
    case 'puff':
      return band(pen, bone, end - 0.04, end + 0.13, loose + 1.5, color);
    case 'lantern':
      return band(pen, bone, end - 0.06, end + 0.16, 3, color);
    case 'long':
    case 'loose':
      return band(pen, bone, end - 0.2, end + 0.02, atEnd + 0.6, color);
    case 'tee':
      return band(pen, bone, end - 0.12, end + 0.01, atEnd + 0.5, color);
    // Cap, bell and wide sleeves have no cuff, so a `cuff` colour has no effect on them.
    default:
      return '';
  }
}

/** Both sleeves. */
export function sleeves({ pen, body, cloth }: Job, kind: SleeveKind, cut: SleeveCut = {}) {
  const { fabric = 'plain', color = cloth.base, cuff = cloth.second, loose = 2.5 } = cut;
  const [end, widen] = KINDS[kind];
  const ease = (share: number) => widen(loose, share);
  return SIDES.map(side => {
    const bone = body.arms[side];
    const edges = tube(bone, 0, end, ease, 10);
    // Sleeves that end before bone position 3 (cap, puff and tee) keep one colour even when the
    // cloth has a tip.
    const fill = cloth.tip && end > 3 ? pen.gradient([color, mix(color, cloth.tip, 0.7)]) : undefined;
    // The pattern gets the sleeve's own colour as its base, so a recoloured sleeve doesn't carry
    // the pattern colours of the main cloth.
    const inner = pattern(pen, fabric, { ...cloth, base: color }) + fold(pen, color, creases(edges, kind), 3, 0.35, 1);
    return (
      pen.soft(limb(bone, 0, end, ease, 12), color, { fill, depth: 7, inner }) +
      (kind === 'bell' || kind === 'wide' ? opening(edges, color) : '') +
      cuffBand(pen, bone, kind, loose, cuff)
    );
  }).join('');
}
