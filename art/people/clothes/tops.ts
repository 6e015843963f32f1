/*
 * Lists the tops as named pieces whose `draw` stacks a bodice, neckwear and sleeves into layers.
 * Tucked tops put their body in `topIn` and loose ones in `top`, which decides how they meet the
 * waistband. Within a layer the strings are joined in painting order, so collars, bows and pockets
 * come after the bodice they lie on.
 */
import { collarY } from '../body.ts';
import { deep, light } from '../colors.ts';
import { shape } from '../curves.ts';
import { HEART } from '../fabrics.ts';
import type { Layers } from '../layers.ts';
import { bow, place } from '../ornaments.ts';
import { bodice, straps, turtleneck } from './bodice.ts';
import { buttons, collar, tie } from './details.ts';
import { fromBust, type Job, lace, type Piece, ruffle, seam } from './sewing.ts';
import { sleeves } from './sleeves.ts';

const CREAM = '#fffaf4';

/** A tucked top lies under the waistband, a loose one over it. */
const tucked = (topIn: string, arms = ''): Layers => ({ topIn, sleeves: arms });

function hood({ pen, body, cloth }: Job) {
  const y = collarY(body);
  const { neck } = body;
  const x = neck + 22;
  // Two runs make a corner at both outer ends: the first goes over the shoulders from left to
  // right, the second returns below. They must share their end points to close without a gap.
  const outline = shape(
    [
      [-x, y + 12],
      [-neck - 6, y - 12],
      [0, y - 4],
      [neck + 6, y - 12],
      [x, y + 12],
    ],
    [
      [x, y + 12],
      [24, y + 32],
      [0, y + 38],
      [-24, y + 32],
      [-x, y + 12],
    ],
  );
  // A lens between two corners beside the neck: its upper edge dips to y + 1 and its lower one to
  // y + 25, which leaves a dark hollow 24 deep in the middle.
  const lining = shape(
    [
      [-neck - 7, y - 9],
      [0, y + 1],
      [neck + 7, y - 9],
    ],
    [
      [neck + 7, y - 9],
      [0, y + 25],
      [-neck - 7, y - 9],
    ],
  );
  const inner = `<path d="${lining}" fill="${deep(cloth.base, 0.28)}"/>`;
  // The cords start on the hood's front and hang down over the bodice, so they are added after the
  // hood. Their lengths differ by 6.
  const cords = pen.stroke(`M-9,${y + 26}V${y + 58}M9,${y + 26}V${y + 52}`, cloth.second, 3, 1);
  return pen.soft(outline, cloth.base, { depth: 6, inner }) + cords;
}

export const TOPS: Piece[] = [
  {
    name: 'bow blouse',
    draw: job => {
      const { pen, body, cloth, fabric } = job;
      // The hem ends 14 below the waist, which leaves some cloth under the waistband; the other
      // tucked tops likewise reach 14 or 18 below it.
      return tucked(
        bodice(job, { neck: 'high', fabric, hem: body.waist + 14 }) +
          collar(job, cloth.second) +
          bow(pen, 0, collarY(body) + 20, 0.66, cloth.accent),
        sleeves(job, 'puff', { fabric }),
      );
    },
  },
  {
    name: 'tee',
    draw: job => {
      const { body, cloth } = job;
      // Stripes are swapped for the 'band' fabric on both body and sleeves. The heart is printed
      // just on plain cloth, so it never competes with a pattern.
      const fabric = job.fabric === 'stripe' ? 'band' : job.fabric;
      const print = place(0, body.bust + 12, `<path d="${HEART}" fill="${cloth.accent}"/>`, { scale: 2.2 });
      return {
        top: bodice(job, { fabric, hem: body.waist + 34, ease: 5 }) + (fabric === 'plain' ? print : ''),
        sleeves: sleeves(job, 'tee', { fabric, loose: 4 }),
      };
    },
  },
  {
    name: 'shirt',
    draw: job => {
      const { pen, body, cloth, fabric } = job;
      const pale = light(cloth.base, 0.35);
      // The seam runs at x = 5, beside the button row at 0 instead of under it. Collar and cuffs
      // share the paler colour.
      return tucked(
        bodice(job, { neck: 'high', fabric, hem: body.waist + 18, ease: 4 }) +
          seam(pen, cloth.base, `M5,${collarY(body) + 20}V${body.waist + 16}`, 1.5, 0.5) +
          buttons(pen, 0, body.bust - 22, body.waist, 4, cloth.second) +
          collar(job, pale, 'shirt'),
        sleeves(job, 'long', { fabric, cuff: pale, loose: 3.5 }),
      );
    },
  },
  {
    name: 'turtleneck',
    draw: job => {
      const { body, cloth, fabric } = job;
      return tucked(
        bodice(job, { neck: 'high', fabric, hem: body.waist + 18 }) + turtleneck(job, cloth.base),
        sleeves(job, 'long', { fabric, cuff: cloth.base }),
      );
    },
  },
  {
    name: 'camisole',
    draw: job => {
      const { body, cloth, fabric } = job;
      // The straps come first, so the bodice covers their lower ends. The lace points count from
      // the bust line: -22 lies 22 above it. No sleeves are passed, which leaves that layer an
      // empty string.
      return tucked(
        straps(job, cloth.base) +
          bodice(job, { neck: 'heart', fabric, hem: body.waist + 14 }) +
          lace(fromBust(body, '-48,-22 -26,-32 0,-17 26,-32 48,-22'), 4, cloth.second),
      );
    },
  },
  {
    name: 'hoodie',
    draw: job => {
      const { pen, body, cloth, fabric } = job;
      const pocket = `M-26,${body.waist + 2}H26L34,${body.waist + 32}H-34Z`;
      // The loosest body of the list, with an ease of 9 and a hem 46 below the waist, so it goes
      // in `top`. The pocket comes last and lies over the cloth.
      return {
        top:
          bodice(job, { fabric, hem: body.waist + 46, ease: 9 }) +
          hood(job) +
          pen.soft(pocket, deep(cloth.base, 0.05), { depth: 4 }),
        sleeves: sleeves(job, 'loose', { fabric, loose: 5 }),
      };
    },
  },
  {
    name: 'off-shoulder top',
    // The ruffle goes into `cape`, apart from the bodice in `topIn`, so it isn't tied to the layer
    // that lies under the waistband.
    draw: job => ({
      ...tucked(bodice(job, { neck: 'straight', fabric: job.fabric, hem: job.body.waist + 14 })),
      cape: ruffle(job, '-66,-16 -45,-26 0,-22 45,-26 66,-16', 30, light(job.cloth.base, 0.25), 13),
    }),
  },
  {
    name: 'knit vest',
    draw: job => {
      const { pen, body, cloth, fabric } = job;
      const neckwear =
        body.sex === 'm' ? tie(pen, body, cloth.accent) : bow(pen, 0, collarY(body) + 24, 0.45, cloth.accent);
      // Two bodices are stacked: a cream shirt, then the vest with more ease and a hem 18 lower,
      // so the shirt shows at the neck but not below the vest. The sleeves take the shirt's cream
      // instead of the cloth colour.
      return {
        top:
          bodice(job, { neck: 'high', color: CREAM, hem: body.waist + 8 }) +
          bodice(job, { neck: 'vee', fabric, hem: body.waist + 26, ease: 4 }) +
          collar(job, CREAM, 'shirt') +
          neckwear,
        sleeves: sleeves(job, 'long', { color: CREAM, cuff: '#ffffff', loose: 3.5 }),
      };
    },
  },
];
