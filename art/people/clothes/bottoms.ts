/*
 * Lists what can be worn below the waist, each piece as a function from a job to named layers.
 * Trousers and shorts come from `pair`, which adds pockets, creases and knees to the outline of
 * `trousers`. Skirts come from `skirt` and are merged with a waistband or belt. Both kinds put the
 * band in the layer `bottom`.
 */
import { halfWidth, SIDES, trousers } from '../body.ts';
import { deep } from '../colors.ts';
import type { Ease } from '../curves.ts';
import { type Fabric, fabric as pattern } from '../fabrics.ts';
import { merge } from '../layers.ts';
import { bow } from '../ornaments.ts';
import { belt, buckle, button } from './details.ts';
import { fold, glow, type Job, type Piece } from './sewing.ts';
import { skirt } from './skirt.ts';

/**
 * The default height is read from the job at each call, so the band follows the body.
 */
const waistband = (job: Job, color: string, y = job.body.waist) => belt(job, color, y, 13);

interface TrouserCut {
  /**
   * Position on the leg's bone, whose points count from 0 to 5: shorts stop at 1.05, just past the
   * second point, and full trousers at 5.
   */
  end: number;
  ease: Ease;
  fabric?: Fabric;
  hemDrop?: number;
  stitch?: string;
}

/**
 * What remains in `cut` goes to `trousers` unchanged. It names no `top`, so the outline starts at
 * the waist.
 */
function pair({ pen, body, cloth }: Job, { fabric = 'plain', stitch, ...cut }: TrouserCut) {
  const { base } = cloth;
  const { hip, crotch, waist } = body;
  // Distances from the middle line at three heights. The last lies 2 outside the torso's half
  // width, so that the pocket runs out to the side; `side` is 1 or -1 and mirrors it.
  const pocketX = [halfWidth(body, waist) - 7, halfWidth(body, waist + 30) - 14, halfWidth(body, waist + 36) + 2];
  const pocket = (side: number) => {
    const [from, bend, to] = pocketX.map(x => x * side);
    return `M${from},${waist + 8}Q${bend},${waist + 32} ${to},${waist + 36}`;
  };
  const creases = `M5,${crotch + 12}Q16,${crotch + 8} 26,${crotch - 2}M-5,${crotch + 12}Q-16,${crotch + 8} -26,${crotch - 2}`;
  // The third point of each leg bone serves as the knee, at height 668 for the female body. The
  // fold sags under it and the light ends 22 above it.
  const knees = SIDES.map(side => {
    const [x, y] = body.legs[side][2]!;
    return (
      fold(pen, base, `M${x - 13},${y}Q${x},${y + 9} ${x + 12},${y + 2}`, 3, 0.3, 1) +
      glow(pen, base, `M${x - 4},${y - 110}L${x - 4},${y - 22}`, 8, 0.35, 4)
    );
  });
  // Pattern first, then the lines, so that the fabric doesn't cover them. Legs that end at 2 or
  // higher up get no knees, which spares the shorts.
  const inner = [
    pattern(pen, fabric, cloth),
    fold(pen, base, `M0,${hip - 10}V${crotch + 8}`, 2.5, 0.5, 1),
    fold(pen, base, creases, 2.5, 0.3, 1),
    pen.stroke(pocket(1) + pocket(-1), stitch ?? deep(base, 0.4), 1.8, 0.6),
    ...(cut.end > 2 ? knees : []),
  ];
  return pen.soft(trousers(body, cut), base, { depth: 9, inner: inner.join('') });
}

export const BOTTOMS: Piece[] = [
  {
    name: 'pleated skirt',
    draw: job => {
      // Pleats take a plain band where the job asks for flowers; other trims pass through.
      const trim = job.trim === 'flowers' ? 'band' : job.trim;
      return merge(skirt(job, 'pleat', { length: 138, width: 98, fabric: job.fabric, trim }), {
        bottom: waistband(job, job.cloth.base),
      });
    },
  },
  {
    name: 'slim jeans',
    draw: job => {
      const { pen, body, cloth } = job;
      // The legs end between the last two bone points, at heights 812 and 862 on the female right
      // leg, so the jeans stop short of the full length.
      return {
        bottom:
          pair(job, { end: 4.55, ease: 2.6, stitch: '#f6c98a' }) +
          waistband(job, deep(cloth.base, 0.08), body.waist + 2) +
          button(pen, 0, body.waist + 5, cloth.metal),
      };
    },
  },
  {
    name: 'long skirt',
    draw: job =>
      merge(skirt(job, 'aline', { length: 290, width: 116, fabric: job.fabric, trim: job.trim }), {
        bottom: waistband(job, job.cloth.second),
      }),
  },
  {
    name: 'wide trousers',
    // The ease grows with `k`, from 3 at 0 to 15 at 1, which makes the legs flare; the straight
    // trousers below only reach 5.5.
    draw: job => ({
      bottom:
        pair(job, { end: 5, hemDrop: 6, fabric: job.fabric, ease: k => 3 + 12 * k }) +
        waistband(job, job.cloth.base) +
        buckle(job.cloth.metal, job.body.waist),
    }),
  },
  {
    name: 'shorts',
    draw: job => ({
      bottom:
        pair(job, { end: 1.05, fabric: job.fabric, ease: k => 4 + 4 * k }) +
        waistband(job, job.cloth.base) +
        buckle(job.cloth.metal, job.body.waist),
    }),
  },
  {
    name: 'pencil skirt',
    draw: job =>
      merge(skirt(job, 'pencil', { length: 172, width: 60, fabric: job.fabric }), {
        bottom: waistband(job, deep(job.cloth.base, 0.15)),
      }),
  },
  {
    name: 'tulle skirt',
    // Passes a trim but no fabric, and has a belt with a bow in the accent colour instead of the
    // waistband.
    draw: job => {
      const { pen, body, cloth, trim } = job;
      return merge(skirt(job, 'tulle', { length: 200, width: 128, trim }), {
        bottom: belt(job, cloth.accent) + bow(pen, 0, body.waist + 2, 0.5, cloth.accent),
      });
    },
  },
  {
    name: 'tiered skirt',
    draw: job => merge(skirt(job, 'tier', { length: 160, width: 108 }), { bottom: waistband(job, job.cloth.second) }),
  },
  {
    name: 'straight trousers',
    draw: job => ({
      bottom:
        pair(job, { end: 5, hemDrop: 7, fabric: job.fabric, ease: k => 2.5 + 3 * k }) +
        waistband(job, deep(job.cloth.base, 0.3)) +
        buckle(job.cloth.metal, job.body.waist),
    }),
  },
];
