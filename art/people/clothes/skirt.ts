/*
 * Turns a kind and a few measurements into three layers: the inside behind the legs, a shadow on
 * the legs and the cloth itself. The outline is worked out once as a Drape, and folds, tiers,
 * veils and trims take their positions from it, so a change of cut moves them all. Details of the
 * cloth go into its soft fill as `inner`, while veils and hem trim are appended afterwards and lie
 * on top.
 */
import { type Body, halfWidth, limb, SIDES } from '../body.ts';
import { deep, light, mix } from '../colors.ts';
import { back, flip, line, type Point, shape } from '../curves.ts';
import { type Fabric, fabric as pattern } from '../fabrics.ts';
import type { Layers } from '../layers.ts';
import type { Trim } from '../trims.ts';
import { fold, frill, type Job } from './sewing.ts';
import { hemTrim, sparkles } from './skirtTrims.ts';

/** How each cut widens on its way down. */
const CUTS = {
  // The argument is the share of the length, 0 at the waist and 1 at the hem; the result is the
  // share of the widening reached there. Powers below 1 widen early: halfway down, aline has
  // reached 0.52 and tulle 0.62.
  aline: k => k ** 0.95,
  pleat: k => k ** 0.85,
  // Ends at 0.5, so a narrow skirt gets half of the widening that its `width` asks for.
  pencil: k => k * 0.5,
  slit: k => k * 0.5,
  tier: k => k ** 0.9,
  ball: k => Math.sin(k * 1.571) ** 0.85,
  // Stays at the waist width for the first 62 percent. Of the eight steps, the fifth (0.625) is
  // still almost 0 and the sixth (0.75) gives 0.2, so the flare shows in the last three.
  mermaid: k => (k < 0.62 ? 0 : ((k - 0.62) / 0.38) ** 1.5),
  tulle: k => k ** 0.7,
} satisfies Record<string, (share: number) => number>;

type SkirtKind = keyof typeof CUTS;
/**
 * Narrow kinds have a smooth hem, two drawn creases instead of wedges, no visible inside, and no
 * lace or frill.
 */
const isNarrow = (kind: SkirtKind) => kind === 'pencil' || kind === 'slit';

interface SkirtCut {
  top?: number;
  length: number;
  /** Half width at the hem. */
  width: number;
  fabric?: Fabric;
  trim?: Trim;
}

/** The outline that everything on a skirt is placed by. */
export interface Drape {
  kind: SkirtKind;
  top: number;
  length: number;
  /** Half widths at the waist and at the hem. */
  waist: number;
  width: number;
  /** How far the hem sags in the middle. */
  sag: number;
  /** Right edge from the waist to the hem, in `STEPS` steps. */
  side: Point[];
  hem: Point[];
  /** A line around the skirt at a share of its length. */
  around: (share: number) => Point[];
}

const STEPS = 8;

/** What the legs need, at least. */
const legWidth = (body: Body, y: number) =>
  y < 500 ? halfWidth(body, Math.min(y, 500)) : 58 - Math.min(1, (y - 500) / 260) * 16;

function drape(body: Body, kind: SkirtKind, { top = body.waist - 4, length, width: wanted }: SkirtCut): Drape {
  const waist = halfWidth(body, top) + 2.5;
  const side = Array.from({ length: STEPS + 1 }, (_, i): Point => {
    const y = top + (length * i) / STEPS;
    // The legs win over the cut where it would be too tight. With a waist of 40, a wanted 60 and a
    // pencil hem at y 630, the cut gives 50 but the legs need 58 - 8 + 3.5 = 53.5.
    return [Math.max(legWidth(body, y) + 3.5, waist + (wanted - waist) * CUTS[kind](i / STEPS)), y];
  });
  // The width is read back from the finished edge, as it can differ from the wanted one; sag,
  // folds and trims must fit the real hem.
  const [width, bottom] = side.at(-1)!;
  const sag = Math.min(26, width * 0.13);
  const folds = isNarrow(kind) ? 2 : Math.max(4, Math.round(width / 15));
  // Runs from right to left, since k goes from -1 to 1 and x is -width * k. That continues the
  // outline from the foot of `side`. Even points are lifted by 3 and odd ones lowered by 4; a
  // width of 90 gives 6 folds and 13 points.
  const hem = Array.from({ length: folds * 2 + 1 }, (_, i): Point => {
    const k = i / folds - 1;
    const ripple = isNarrow(kind) ? 0 : i % 2 ? 4 : -3;
    return [-width * k, bottom + sag * (1 - k * k) + ripple];
  });
  // Both ends are pinned to the side edges without ripple, otherwise the outline would jump by 3
  // at the corners.
  hem[0] = side.at(-1)!;
  hem[hem.length - 1] = [-width, bottom];

  // Runs from left to right, against the direction of `hem`. Frills rely on this: their strip
  // drops downwards for an edge drawn this way and would stand up for a reversed one.
  const around = (share: number): Point[] => {
    const y = top + length * share;
    // The cap lets a share of 1 use the last segment with a rest of 1. A share of 0.96 is 7.68
    // steps: segment 7, with 0.68 of its far end.
    const step = Math.min(STEPS - 1, Math.floor(share * STEPS));
    const rest = share * STEPS - step;
    const x = side[step]![0] * (1 - rest) + side[step + 1]![0] * rest;
    // The line is flat at the waist and sags fully at the hem. The 0.64 used below is 1 - 0.6 *
    // 0.6, the same parabola as in `hem`.
    const drop = sag * share;
    return [
      [-x, y],
      [-x * 0.6, y + drop * 0.64],
      [0, y + drop],
      [x * 0.6, y + drop * 0.64],
      [x, y],
    ];
  };
  return { kind, top, length, waist, width, sag, side, hem, around };
}

/** Folds are wedges that open towards the hem. */
function folds({ pen, body, cloth: { base } }: Job, { kind, top, length, waist, width, hem }: Drape) {
  const bottom = top + length;
  if (isNarrow(kind)) {
    const hip = `M${waist * 0.7},${body.hip + 22}Q10,${body.hip + 34} -8,${body.hip + 30}`;
    const front = `M3,${body.crotch + 10}Q-4,${bottom - 20} 2,${bottom + 8}`;
    return fold(pen, base, hip, 4, 0.3) + fold(pen, base, front, 6, 0.22, 4);
  }
  const pleated = kind === 'pleat';
  const wedge = ([x, hemY]: Point, start: number, half: number, color: string, opacity: number) => {
    const y = hemY + 4;
    // Scales a hem position to the waist, so the folds gather upwards. With a width of 90 and a
    // waist of 30, a fold at x 45 starts at 12.75.
    const from = `${(x / width) * waist * 0.85},${top + length * start}`;
    // A mermaid skirt is still slim at half its length, so its folds are held closer to the middle
    // there.
    const middleX = x * (kind === 'mermaid' ? 0.42 : 0.66);
    const middleY = top + length * 0.5;
    const path = `M${from}Q${middleX - half * 0.3},${middleY} ${x - half},${y + 3}L${x + half},${y + 3}Q${middleX + half * 0.3},${middleY} ${from}Z`;
    return `<path d="${path}" fill="${color}" opacity="${opacity}"/>`;
  };
  // The pinned ends get no wedge. Dropping the first point shifts the index by one, so odd `i`
  // means a lifted hem point, which gets a dark wedge, and even `i` a lowered one, which gets a
  // light wedge. The remainders vary the starting heights.
  const wedges = hem
    .slice(1, -1)
    .map((point, i) =>
      i % 2
        ? wedge(point, 0.02 + (i % 4) * 0.05, pleated ? 3.4 : 6.5, deep(base, 0.42), pleated ? 0.5 : 0.34)
        : wedge(point, 0.1 + (i % 3) * 0.07, 5, light(base, 0.75), 0.34),
    )
    .join('');
  return `<g ${pen.edgeBlur(pleated ? 1 : 2)}>${wedges}</g>`;
}

function tiers({ pen, cloth: { base, second } }: Job, { around, length }: Drape) {
  const tier = (share: number, depth: number, pale: number) =>
    frill(pen, around(share), length * depth, mix(base, second, pale), 13);
  return tier(0.3, 0.16, 0.25) + tier(0.64, 0.16, 0.4) + tier(0.95, 0.13, 0.55);
}

/** Two veils over the skirt. */
function veils({ cloth: { base } }: Job, { top, waist, side, around }: Drape) {
  // The longer veil is painted first and the shorter one over it. Where they overlap, the two
  // opacities of 0.28 add up to about 0.48.
  return [0.96, 0.8]
    .map((share, i) => {
      const edge = side.map(([x, y]): Point => [x + 7 - i * 3, top + (y - top) * share]);
      // Reversed to run right to left, because it follows the right edge in the outline.
      const hem = back(around(share)).map(([x, y], j): Point => [x * 1.04, y + (j % 2 ? 9 : 0)]);
      const outline = shape(
        [
          [-waist, top],
          [waist, top],
        ],
        edge,
        hem,
        back(flip(edge)),
      );
      return `<path d="${outline}" fill="${light(base, 0.55)}" opacity=".28"/>`;
    })
    .join('');
}

function shadowOnLegs({ pen, body }: Job, { top, length, width, sag }: Drape) {
  const bottom = top + length;
  const legs = SIDES.map(side => limb(body.legs[side], 0, 5, 0, 12)).join('');
  const hem = line([
    [-width, bottom + 8],
    [0, bottom + sag + 14],
    [width, bottom + 8],
  ]);
  // The hem line is stroked thickly and blurred inside a clip made of both legs, which keeps the
  // shadow off the space between them.
  return `<g ${pen.clip(legs)}><path d="${hem}" fill="none" stroke="#a2443f" stroke-width="22" opacity=".32" ${pen.blur(4)}/></g>`;
}

/** The inside of the skirt behind the legs. */
function inside({ cloth: { base } }: Job, { top, length, width, sag }: Drape) {
  const y = top + length;
  const outline = shape(
    [
      [-width, y],
      [0, y - sag * 0.8],
      [width, y],
    ],
    [
      [width, y],
      [0, y + sag * 0.9],
      [-width, y],
    ],
  );
  return `<path d="${outline}" fill="${deep(base, 0.34)}"/>`;
}

function slit({ pen, cloth: { base } }: Job, { top, length, width }: Drape) {
  const y = top + length;
  // Opens on the left side of the picture and rises just over half the length: 156 for a skirt of
  // 300. It reaches past the side edge, so no strip of cloth is left beside it.
  const path = `M${-width + 6},${y + 4}Q${-width + 12},${y - length * 0.4} ${-width - 4},${y - length * 0.52}L${-width - 8},${y + 8}Z`;
  return pen.soft(path, deep(base, 0.35), { depth: 2 });
}

export function skirt(job: Job, kind: SkirtKind, cut: SkirtCut): Layers {
  const { pen, cloth } = job;
  const { fabric = 'plain', trim = 'none' } = cut;
  const form = drape(job.body, kind, cut);
  const { waist, top, side, hem } = form;
  // For pleats each pair of neighbouring hem points is a run of its own, and runs meet in corners,
  // so the hem zigzags; other kinds get one smooth wave.
  const hemRuns = kind === 'pleat' ? hem.slice(1).map((point, i) => [hem[i]!, point]) : [hem];
  const outline = shape(
    [
      [-waist, top],
      [0, top + 4],
      [waist, top],
    ],
    side,
    ...hemRuns,
    back(flip(side)),
  );
  // Painted in this order: the folds shade the pattern, tiers cover the folds and sparkles come
  // last. Tiered skirts skip the pattern.
  const inner = [
    kind === 'tier' ? '' : pattern(pen, fabric, cloth),
    folds(job, form),
    kind === 'tier' ? tiers(job, form) : '',
    kind === 'slit' ? slit(job, form) : '',
    cloth.sparkle ? sparkles(pen, form) : '',
  ].join('');
  const fill =
    cloth.tip &&
    pen.gradient([
      [light(cloth.base, 0.14), 0],
      [cloth.base, 0.35],
      [cloth.tip, 1],
    ]);
  return {
    skirtBack: isNarrow(kind) ? '' : inside(job, form),
    shade: shadowOnLegs(job, form),
    bottom:
      pen.soft(outline, cloth.base, { fill, depth: 11, inner }) +
      (kind === 'tulle' ? veils(job, form) : '') +
      hemTrim(job, form, trim, isNarrow(kind)),
  };
}
