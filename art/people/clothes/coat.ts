/*
 * Draws an open-fronted coat as SVG text split over three layers: the dark inside, the two front
 * panels with their sash and lapels, and the sleeves. The same job and cut go to each helper,
 * which works out its own points from the body's measurements. The pieces therefore meet only
 * while their offsets from neck, bust and waist agree. Defaults for the optional cut fields are
 * set wherever a function unpacks them, not in one place.
 */
import { halfWidth, shoulderTip, slopeY } from '../body.ts';
import { deep, light } from '../colors.ts';
import { flip, type Point, shape } from '../curves.ts';
import { type Fabric, fabric as pattern } from '../fabrics.ts';
import type { Layers } from '../layers.ts';
import { both, bow } from '../ornaments.ts';
import { belt } from './details.ts';
import { fold, type Job } from './sewing.ts';
import { sleeves } from './sleeves.ts';

interface CoatCut {
  /**
   * Height of the lower edge as a y coordinate, not a length. Y grows downward, so callers add to
   * the waist or hip.
   */
  hem: number;
  /** Half width at the hem. */
  width: number;
  /** From the middle to each edge. */
  gap?: number;
  /**
   * Added to the body's half width on each side; the sleeves get one less.
   */
  ease?: number;
  fabric?: Fabric;
  sleeve?: 'long' | 'loose';
  lapel?: 'notch' | 'shawl' | 'fur' | 'none';
  belted?: boolean;
}

const STEPS = 8;

function panels({ pen, body, cloth }: Job, { hem, width, gap = 14, ease = 6, fabric = 'plain' }: CoatCut) {
  const { waist, hip, bust, neck } = body;
  const [tipX, tipY] = shoulderTip(body);
  const top = tipY + 14;
  const atWaist = halfWidth(body, waist) + ease;
  // Nine points from under the shoulder to the hem. Down to the waist they follow the body; below
  // it they widen towards the hem width, fastest at first. With 50 at the waist and a width of 98,
  // halfway down gives 50 + 48 × 0.5 ** 0.8, about 78.
  const side = Array.from({ length: STEPS + 1 }, (_, i): Point => {
    const y = top + ((hem - top) * i) / STEPS;
    // From 505 down the body is not measured, and the zero lets the flare win the maximum below.
    const onBody = y < 505 ? halfWidth(body, y) + ease : 0;
    if (y <= waist) return [Math.max(onBody, 0), y];
    // The divisor never drops under 60, so a short jacket does not flare out at once: a hem 14
    // below the waist ends at a share of 14 / 60, about 0.23.
    const share = (y - waist) / (Math.max(hem, waist + 60) - waist);
    return [Math.max(onBody, atWaist + (width - atWaist) * share ** 0.8), y];
  });
  const collar: Point = [neck + 7, slopeY(body, neck + 7) - 5];
  const middle = (collar[0] + tipX) / 2;
  const shoulder: Point[] = [collar, [middle, slopeY(body, middle) - 5], [tipX + 2, tipY - 3]];
  const corner: Point = [gap + (hem - waist) * 0.09, hem + 6];
  const end = side.at(-1)!;
  // The runs go once round the panel, and the last ends on the collar point where the first began.
  const runs: Point[][] = [
    shoulder,
    side,
    [end, [(end[0] + corner[0]) / 2, hem + 9], corner],
    [corner, [gap + 1, waist + 12], [gap, bust + 12], collar],
  ];
  // Here s is 1 or -1. The crease and pocket line multiply their x values by it, while the outline
  // goes through flip, so new inner detail needs the factor too.
  const panel = (s: number) => {
    const crease = `M${s * halfWidth(body, waist) * 0.8},${waist + 8}Q${s * width * 0.6},${(waist + hem) / 2} ${s * width * 0.66},${hem}`;
    const inner = [
      pattern(pen, fabric, cloth),
      hem > waist + 60 ? fold(pen, cloth.base, crease, 6) : '',
      hem > hip + 10 ? pen.stroke(`M${s * 38},${hip - 4}L${s * 56},${hip - 9}`, deep(cloth.base, 0.45), 3) : '',
    ];
    return pen.soft(shape(...(s > 0 ? runs : runs.map(flip))), cloth.base, { depth: 8, inner: inner.join('') });
  };
  return panel(1) + panel(-1);
}

function lapels({ pen, body, cloth }: Job, { gap = 14, lapel = 'notch' }: CoatCut) {
  const { bust, waist, neck } = body;
  // The same neck point as the collar corner in panels; move both together or the lapel leaves the
  // edge it lies on.
  const x = neck + 7;
  const y = slopeY(body, x) - 5;
  switch (lapel) {
    case 'none':
      return '';
    case 'notch': {
      const path = `M${x - 3},${y - 8}L${x + 13},${y + 4}L${gap + 24},${bust - 18}L${gap + 17},${bust - 13}L${gap + 20},${bust - 7}L${gap - 1},${bust + 32}C${gap + 2},${bust - 10} ${gap + 1},${y + 22} ${x - 3},${y - 8}Z`;
      return both(pen.soft(path, light(cloth.base, 0.12), { depth: 4 }));
    }
    case 'shawl': {
      const path = `M${x - 4},${y - 9}C${x + 20},${y} ${gap + 24},${bust - 10} ${gap - 1},${waist - 4}C${gap + 4},${bust} ${gap},${y + 20} ${x - 4},${y - 9}Z`;
      return both(pen.soft(path, cloth.second, { depth: 4 }));
    }
    case 'fur': {
      const tufts: Point[] = [
        [x + 2, y - 3],
        [x + 8, y + 14],
        [x + 8, y + 31],
        [gap + 12, bust - 16],
        [gap + 9, bust + 2],
      ];
      // Asked for once and shared by all ten circles, five on each side.
      const ball = pen.ball([light(cloth.second, 0.6), cloth.second, deep(cloth.second, 0.14)]);
      return [1, -1]
        .flatMap(side => tufts.map(([tx, ty]) => `<circle cx="${side * tx}" cy="${ty}" r="13" fill="${ball}"/>`))
        .join('');
    }
  }
}

/** The inside of a long coat behind the legs. */
function lining({ body, cloth }: Job, { hem, width }: CoatCut) {
  if (hem <= body.hip + 40) return '';
  const x = width - 3;
  const waist = halfWidth(body, body.waist);
  const outline = shape(
    [
      [-x, hem - 2],
      [0, hem - 14],
      [x, hem - 2],
    ],
    [
      [x, hem - 2],
      [waist, body.waist],
      [-waist, body.waist],
      [-x, hem - 2],
    ],
  );
  return `<path d="${outline}" fill="${deep(cloth.base, 0.36)}"/>`;
}

/** Open-fronted coat: two panels, collar and sleeves. */
export function coat(job: Job, cut: CoatCut): Layers {
  const { pen, body, cloth } = job;
  const { ease = 6, fabric, sleeve = 'long', lapel, belted } = cut;
  // Joined between panels and lapels, so it covers the cloth but lies under the lapels.
  const sash = belted
    ? belt(job, cloth.second, body.waist, 13) + bow(pen, 12, body.waist + 2, 0.5, cloth.second, -8)
    : '';
  const cuff = lapel === 'fur' ? light(cloth.second, 0.4) : light(cloth.base, 0.1);
  return {
    coatBack: lining(job, cut),
    coat: panels(job, cut) + sash + lapels(job, cut),
    coatSleeves: sleeves(job, sleeve, { fabric, cuff, loose: ease - 1 }),
  };
}
