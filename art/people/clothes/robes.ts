/*
 * Builds two full-length robes by drawing a bodice, a belt and wide sleeves and merging them with
 * an A-line skirt. In both, the bodice hem lies 6 below the top of the skirt, so the two overlap,
 * and the belt sits close to that join. Strings in `top` are painted in list order, so later parts
 * cover earlier ones.
 */
import { slopeY } from '../body.ts';
import { light } from '../colors.ts';
import { type Layers, merge } from '../layers.ts';
import { blossom, gem } from '../ornaments.ts';
import { bodice } from './bodice.ts';
import { belt } from './details.ts';
import type { Job } from './sewing.ts';
import { skirt } from './skirt.ts';
import { sleeves } from './sleeves.ts';

/** The men's cut: straight, one colour, crossed collar, sash with a jade. */
export function scholarsRobe(job: Job): Layers {
  const { pen, body, cloth } = job;
  const { neck } = body;
  const y = body.waist - 8;
  const edge = slopeY(body, 24) - 4;
  // The panel is longer than the skirt's 418 because the hem sags in the middle: at a half width
  // of 88 the sag is 88 * 0.13, about 11.
  const front = `M-4,${y}C-16,${y + 140} -14,${y + 280} -20,${y + 424}L-6,${y + 426}C0,${y + 280} 2,${y + 140} 8,${y}Z`;
  const shirt = `M-${neck + 10},${edge}L0,${edge + 48}L${neck + 10},${edge}L${neck - 2},${edge - 14}H-${neck - 2}Z`;
  const top = [
    bodice(job, { neck: 'vee', hem: y + 6, ease: 5 }),
    pen.soft(shirt, '#fffaf4', { depth: 4 }),
    pen.stroke(`M${neck + 8},${edge - 2}L-22,${y - 4}`, cloth.second, 12, 1),
    pen.stroke(`M-${neck + 8},${edge - 2}L0,${edge + 44}`, cloth.second, 12, 1),
    belt(job, cloth.accent, y + 2, 18),
    pen.stroke(`M24,${y + 12}V${y + 84}`, cloth.accent, 3, 1),
    gem(24, y + 46, 1.3, '#7fd8b4'),
    pen.stroke(`M20,${y + 84}l-2,24M24,${y + 84}v26M28,${y + 84}l2,24`, cloth.accent, 3, 1),
  ];
  // The skirt and the front panel both supply `bottom`, so they go through merge; an object spread
  // would keep just the last one. The job's fabric and trim are not passed on, which leaves this
  // skirt plain and untrimmed.
  return merge(
    skirt(job, 'aline', { top: y, length: 418, width: 88 }),
    { bottom: pen.soft(front, light(cloth.base, 0.3), { depth: 4 }) },
    { top: top.join(''), sleeves: sleeves(job, 'wide') },
  );
}

export function womensRobe(job: Job): Layers {
  const { pen, body, cloth, fabric, trim } = job;
  const { neck, waist } = body;
  const edge = slopeY(body, 22) - 4;
  const ribbons = `M-8,${waist - 14}Q-16,${waist + 60} -10,${waist + 150}M4,${waist - 14}Q14,${waist + 50} 6,${waist + 118}`;
  const top = [
    bodice(job, { neck: 'vee', color: light(cloth.second, 0.2), hem: waist - 24 }),
    pen.stroke(`M-${neck + 10},${edge}L14,${waist - 30}M${neck + 10},${edge}L-14,${waist - 30}`, cloth.accent, 8, 1),
    belt(job, cloth.accent, waist - 28, 20),
    pen.stroke(ribbons, cloth.accent, 7, 1),
    blossom(pen, -2, waist - 24, 0.72, cloth.second),
  ];
  // A robe without a trim still gets a banded hem; other trims pass through unchanged.
  const hem = trim === 'none' ? 'band' : trim;
  return merge(skirt(job, 'aline', { top: waist - 30, length: 448, width: 124, fabric, trim: hem }), {
    top: top.join(''),
    sleeves: sleeves(job, 'wide', { color: light(cloth.base, 0.5) }),
  });
}
