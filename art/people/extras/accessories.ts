/*
 * Lists the accessories as named pieces, some drawn here and some taken from the hats. Each local
 * one returns a single layer, and that key decides where it lies among the clothes. Pieces for the
 * head are drawn in coordinates around the head and placed by onHead; necklace, scarf and bag are
 * measured from the neck, shoulders, waist or hips.
 */
import { collarY, slopeY } from '../body.ts';
import type { Job, Piece } from '../clothes/sewing.ts';
import { deep, light } from '../colors.ts';
import { type Point, points } from '../curves.ts';
import { fabric as pattern } from '../fabrics.ts';
import { onHead } from '../head.ts';
import { blossom, both, gem, pearls } from '../ornaments.ts';
import { HATS } from './hats.ts';

/**
 * Hats and local functions have the same signature, a job in and layers out, so both fit one list.
 */
const worn = (name: string, draw: Piece['draw']): Piece => ({ name, draw });

function glasses({ body, cloth }: Job) {
  const art = `<g fill="#ffffff" fill-opacity=".14" stroke="${deep(cloth.accent, 0.25)}" stroke-width="3.6">
    <circle cx="-32" cy="19" r="25"/><circle cx="32" cy="19" r="25"/>
    <path d="M-8,15Q0,10 8,15M-57,14L-72,8M57,14L72,8" fill="none"/></g>`;
  return { glasses: onHead(body, art) };
}

function necklace({ body, cloth }: Job) {
  const y = collarY(body);
  // Thirteen points along the lower half of an ellipse, from left to right. The ends lie 9 outside
  // the neck at y + 2, and the seventh point hangs lowest at y + 22, so the gem at y + 30 sits
  // just beneath it.
  const string = Array.from({ length: 13 }, (_, i): Point => {
    const angle = (Math.PI * i) / 12;
    return [-(body.neck + 9) * Math.cos(angle), y + 2 + 20 * Math.sin(angle)];
  });
  return { cape: pearls(string, 3.4) + gem(0, y + 30, 1, cloth.accent) };
}

function scarf({ pen, body, cloth, fabric }: Job) {
  const y = collarY(body);
  const { neck } = body;
  // The hanging end starts behind the loop and is painted first, so the loop hides where it
  // begins.
  const end = `M14,${y + 10}C26,${y + 40} 24,${y + 90} 30,${y + 128}L4,${y + 132}C6,${y + 90} 4,${y + 50} -2,${y + 16}Z`;
  const x = neck + 20;
  const loop = `M-${x},${y + 2}C-${neck + 16},${y - 22} ${neck + 16},${y - 22} ${x},${y + 2}C${neck + 22},${y + 28} -${neck + 22},${y + 28} -${x},${y + 2}Z`;
  const crease = `M-${neck + 14},${y + 10}Q0,${y - 4} ${neck + 14},${y - 4}`;
  // The pattern is drawn once for each part, because `inner` belongs to a single soft shape. The
  // crease comes after the loop's pattern and so stays visible on it.
  return {
    cape:
      pen.soft(end, cloth.base, { depth: 6, inner: pattern(pen, fabric, cloth) }) +
      pen.soft(loop, cloth.base, {
        depth: 8,
        inner: pattern(pen, fabric, cloth) + pen.stroke(crease, deep(cloth.base, 0.4), 3, 0.4, 1),
      }),
  };
}

function shoulderBag({ pen, body, cloth }: Job) {
  const { hip, waist } = body;
  // Runs from the shoulder at x = 34 across the body to the opposite hip. It ends 8 below the
  // bag's upper edge, and the bag is painted over it, which hides the end.
  const strap = `M34,${slopeY(body, 34) - 4}Q-6,${waist - 60} -56,${hip + 4}`;
  const bag = `M-84,${hip - 4}H-34Q-28,${hip + 40} -36,${hip + 46}H-82Q-90,${hip + 40} -84,${hip - 4}Z`;
  // One unit wider than the bag on both sides and one higher, so none of the bag's edge shows
  // around the flap. The clasp sits near its lowest point.
  const flap = `M-85,${hip - 5}H-33Q-32,${hip + 20} -59,${hip + 24}Q-86,${hip + 20} -85,${hip - 5}Z`;
  return {
    bag:
      pen.stroke(strap, deep(cloth.base, 0.25), 5, 1) +
      pen.soft(bag, cloth.base, { depth: 7 }) +
      pen.soft(flap, light(cloth.base, 0.15), { depth: 4 }) +
      pen.dot(-59, hip + 20, 4.5, cloth.metal),
  };
}

function fairyWings({ pen, cloth }: Job) {
  // The wings are drawn on the side of positive x, starting 6 from the middle; both() makes the
  // pair from this one drawing.
  const upper = pen.soft('M6,0C40,-110 150,-170 190,-130C214,-90 150,-10 6,10Z', light(cloth.base, 0.35), {
    depth: 12,
    inner: pen.stroke('M10,0Q90,-60 176,-122M12,2Q90,-30 180,-84', '#fff', 2.5, 0.8),
  });
  const lower = pen.soft('M6,8C80,0 160,40 140,96C116,132 40,90 6,20Z', light(cloth.accent, 0.45), {
    depth: 10,
    inner: pen.stroke('M10,12Q80,36 128,90', '#fff', 2.5, 0.8),
  });
  // The height is a fixed 320 and doesn't follow the body's measurements, unlike the scarf or the
  // bag.
  return { wings: `<g transform="translate(0,320)">${both(`<g opacity=".85">${upper}${lower}</g>`)}</g>` };
}

/**
 * Uses the same `glasses` layer as the round glasses. The two drops mirror each other at x 76 and
 * -76, with the gem 12 below its metal dot.
 */
const earDrops = ({ pen, body, cloth }: Job) => ({
  glasses: onHead(
    body,
    points('76,30 -76,30')
      .map(([x, y]) => pen.dot(x, y, 3, cloth.metal) + gem(x, y + 12, 1.15, cloth.accent))
      .join(''),
  ),
});

function flowerWreath({ pen, body, cloth }: Job) {
  const colors = [cloth.base, cloth.accent, cloth.second];
  // One size for each of the seven points below, largest in the middle. A flower added there needs
  // a size here too, or it gets undefined. The three colours repeat, so both ends have the base
  // colour.
  const sizes = [0.7, 1, 0.8, 1.15, 0.8, 1, 0.7];
  const flowers = points('-78,-62 -56,-80 -29,-91 0,-96 29,-91 56,-80 78,-62').map(([x, y], i) =>
    blossom(pen, x, y, sizes[i]!, colors[i % 3]!),
  );
  // The green stem is painted first, so the flowers cover it.
  return { headwear: onHead(body, pen.stroke('M-82,-62Q0,-118 82,-62', '#7fc58a', 7, 1) + flowers.join('')) };
}

export const ACCESSORIES: Piece[] = [
  worn('ribbon band', HATS.ribbonBand),
  worn('beret', HATS.beret),
  worn('straw hat', HATS.strawHat),
  worn('tiara', HATS.tiara),
  worn('cat ears', HATS.catEars),
  worn('flower wreath', flowerWreath),
  worn('round glasses', glasses),
  worn('pearl necklace', necklace),
  worn('scarf', scarf),
  worn('shoulder bag', shoulderBag),
  worn('fairy wings', fairyWings),
  worn('ear drops', earDrops),
  worn('chef hat', HATS.chefHat),
  worn('headphones', HATS.headphones),
  worn('captain cap', HATS.captainCap),
  worn('flat cap', HATS.flatCap),
];
