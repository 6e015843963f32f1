/*
 * Lists the coats as named pieces, each turning a job into layers. An entry calls `coat` with a
 * hem, width and gap of its own, the hem measured from the body, and merges in whatever buttons,
 * seams or belts the shared cut does not provide. The uniform is the longest case and has its own
 * function.
 */
import { collarY, shoulderTip } from '../body.ts';
import { deep } from '../colors.ts';
import type { Fabric } from '../fabrics.ts';
import { merge } from '../layers.ts';
import { both } from '../ornaments.ts';
import { turtleneck } from './bodice.ts';
import { coat } from './coat.ts';
import { belt, buckle, button, buttons } from './details.ts';
import { frill, type Job, type Piece } from './sewing.ts';

/** Heavy cloth comes in few patterns. */
const oneOf = (fabric: Fabric, allowed: Fabric[]) => (allowed.includes(fabric) ? fabric : 'plain');

/**
 * Uses a narrow gap and no lapel, then covers the front with cords, belt, buckle and high collar.
 * The shoulder pieces go to the cape layer instead of the coat layer.
 */
function royalUniform(job: Job) {
  const { pen, body, cloth } = job;
  const { bust, waist, neck } = body;
  const y = collarY(body);
  const [tipX, tipY] = shoulderTip(body);
  // Row spacing follows the torso. With the waist 70 below the bust it is 84 / 3.4, about 24.7, so
  // the rows run from 26 above the bust to 48 below it and stop short of the belt.
  const cords = [0, 1, 2, 3].map(i => {
    const row = bust - 26 + (i * (waist - bust + 14)) / 3.4;
    return (
      pen.stroke(`M-27,${row}Q0,${row + 6} 27,${row}`, cloth.metal, 3, 1) +
      pen.dot(-27, row, 4, cloth.metal) +
      pen.dot(27, row, 4, cloth.metal)
    );
  });
  const front = [
    ...cords,
    belt(job, cloth.second),
    buckle(cloth.metal, waist),
    turtleneck(job, cloth.base),
    pen.stroke(`M-${neck + 2},${y - 15}Q0,${y - 10} ${neck + 2},${y - 15}`, cloth.metal, 3, 1),
  ];
  // Joined before the board, which then covers the upper edge of the fringe.
  const fringe = frill(
    pen,
    [
      [tipX - 22, tipY - 6],
      [tipX, tipY - 2],
      [tipX + 14, tipY + 16],
    ],
    15,
    cloth.metal,
    6,
  );
  const board = `M${tipX - 26},${tipY - 12}Q${tipX + 6},${tipY - 16} ${tipX + 17},${tipY + 14}Q${tipX - 4},${tipY + 8} ${tipX - 26},${tipY - 2}Z`;
  const cord = `M${tipX - 8},${tipY + 4}Q${tipX - 18},${bust + 30} 6,${bust - 12}`;
  return merge(coat(job, { hem: waist + 74, width: 76, gap: 5, lapel: 'none' }), {
    coat: front.join(''),
    cape: both(fringe + pen.soft(board, cloth.metal, { depth: 4 })) + pen.stroke(cord, cloth.metal, 3.2, 1),
  });
}

export const COATS: Piece[] = [
  {
    name: 'trench coat',
    // Only tartan is kept here; a job in check, for example, gets a plain coat.
    draw: job =>
      coat(job, { hem: job.body.waist + 200, width: 98, belted: true, fabric: oneOf(job.fabric, ['tartan']) }),
  },
  {
    name: 'blazer',
    draw: job => {
      const { pen, body, cloth } = job;
      const fabric = oneOf(job.fabric, ['check', 'tartan']);
      // A hem 16 below the hip is past the 10 that brings pocket lines, yet under the 40 that a
      // lining needs.
      return merge(coat(job, { hem: body.hip + 16, width: 70, gap: 10, fabric }), {
        coat: buttons(pen, 17, body.waist, body.waist + 22, 2, cloth.metal),
      });
    },
  },
  {
    name: 'long cardigan',
    draw: job =>
      coat(job, {
        hem: job.body.waist + 170,
        width: 82,
        gap: 22,
        lapel: 'shawl',
        sleeve: 'loose',
        fabric: job.fabric,
      }),
  },
  {
    name: 'short jacket',
    draw: job => {
      const { pen, body, cloth } = job;
      const { bust } = body;
      return merge(coat(job, { hem: body.waist + 14, width: 50, gap: 17, ease: 7 }), {
        coat:
          pen.stroke(`M-46,${bust - 4}H-28M46,${bust - 4}H28`, deep(cloth.base, 0.4), 2.5) +
          button(pen, -37, bust, cloth.metal) +
          button(pen, 37, bust, cloth.metal),
      });
    },
  },
  {
    name: 'fur-trimmed coat',
    draw: job => coat(job, { hem: job.body.waist + 130, width: 92, gap: 8, ease: 8, lapel: 'fur', sleeve: 'loose' }),
  },
  {
    name: 'princess coat',
    draw: job => {
      const { pen, body, cloth } = job;
      const { bust, waist } = body;
      // The belt is added here because the belted option would bring a bow, the second colour and
      // a height of 13 in place of 7.
      return merge(coat(job, { hem: waist + 156, width: 112, gap: 7 }), {
        coat:
          buttons(pen, 18, bust + 24, waist + 4, 3, cloth.metal) +
          buttons(pen, -18, bust + 24, waist + 4, 3, cloth.metal) +
          belt(job, cloth.accent, waist + 2, 7),
      });
    },
  },
  { name: 'royal uniform', draw: royalUniform },
];
