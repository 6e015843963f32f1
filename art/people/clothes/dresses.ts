/*
 * Builds dresses by laying a bodice, sleeves and trimmings over the layers that `skirt` returns.
 * Nearly all the draw functions start from a skirt of fixed kind, length and width and merge their
 * own top, sleeves or cape into it; the flowing robe instead picks a finished robe by the body's
 * sex. Within a layer the strings are joined from the bottom up, because SVG paints later elements
 * over earlier ones. Reordering the additions therefore changes which cloth lies on top.
 */
import { collarY, slopeY } from '../body.ts';
import { light } from '../colors.ts';
import { points, shape } from '../curves.ts';
import { fabric as pattern } from '../fabrics.ts';
import { merge } from '../layers.ts';
import { blossom, bow, gem, pearls } from '../ornaments.ts';
import { bodice, straps, turtleneck } from './bodice.ts';
import { belt, buckle, button, buttons, collar } from './details.ts';
import { scholarsRobe, womensRobe } from './robes.ts';
import { fold, frill, fromBust, type Job, type Piece, ruffle } from './sewing.ts';
import { skirt } from './skirt.ts';
import { sleeves } from './sleeves.ts';

const CREAM = '#fff8f2';

function ballGown(job: Job) {
  const { pen, body, cloth, fabric, trim } = job;
  const { bust, waist } = body;
  // Three folds that draw in towards the waist: the left one starts at x -28.8 and ends at -16.8.
  // They are handed to bodice as inner detail, not laid over it.
  const gathers = [-24, 0, 24].map(x =>
    fold(pen, cloth.base, `M${x * 1.2},${bust - 20}Q${x * 1.1},${bust + 30} ${x * 0.7},${waist}`, 2, 0.35, 1),
  );
  // Only a trim of 'none' is replaced by flowers; any other choice is kept.
  return merge(skirt(job, 'ball', { length: 430, width: 178, fabric, trim: trim === 'none' ? 'flowers' : trim }), {
    top: bodice(job, { neck: 'straight', inner: gathers.join('') }) + bow(pen, 0, waist + 2, 0.85, cloth.accent),
    cape:
      ruffle(job, '-66,-18 -45,-27 0,-20 45,-27 66,-18', 21, light(cloth.base, 0.5), 12) +
      blossom(pen, 0, bust - 10, 0.7, cloth.accent),
  });
}

function qipao(job: Job) {
  const { pen, body, cloth, fabric } = job;
  const { neck, bust, waist } = body;
  const y = collarY(body);
  // These are fixed coordinates, not offsets from the body, so the flowers stay put when the
  // measurements change. Each spot gets a large blossom and a small one 17 to the right and 14
  // lower: -20,430 adds one at -3,444. The inner y hides the collar height of the same name.
  const flowers = points('-20,430 14,520 -16,590 18,660').map(
    ([x, y]) => blossom(pen, x, y, 0.95, cloth.accent) + blossom(pen, x + 17, y + 14, 0.55, cloth.second),
  );
  // The collar and its metal lines follow the bodice so that they show on it. The flowers are in
  // this layer too, although they hang well below the bodice hem.
  const top = [
    bodice(job, { neck: 'high', fabric, hem: waist + 8 }),
    turtleneck(job, cloth.base),
    pen.stroke(`M2,${y + 10}Q14,${bust - 28} 46,${bust - 12}`, cloth.metal, 3.5, 1),
    blossom(pen, 12, bust - 34, 0.42, cloth.accent),
    blossom(pen, 30, bust - 22, 0.42, cloth.accent),
    pen.stroke(`M-${neck + 1},${y - 16}Q0,${y - 11} ${neck + 1},${y - 16}`, cloth.metal, 2.5, 1),
    ...flowers,
  ];
  return merge(skirt(job, 'slit', { length: 330, width: 62, fabric }), {
    top: top.join(''),
    sleeves: sleeves(job, 'cap', { fabric }),
  });
}

function eveningGown(job: Job) {
  const { body, cloth, fabric } = job;
  const { waist } = body;
  // Mirrored about x = 0, with two peaks at -29 and a dip to -16 between them, to trace the heart
  // neckline. A change to that neckline needs a change here, or the pearls leave the edge.
  const edge = fromBust(body, '-44,-22 -34,-28 -23,-29 -11,-24 0,-16 11,-24 23,-29 34,-28 44,-22');
  // Of the fabrics only star is passed on, and the job's own trim is not read: the hem is gold
  // whatever was chosen.
  return merge(
    skirt(job, 'mermaid', { length: 440, width: 128, fabric: fabric === 'star' ? fabric : 'plain', trim: 'gold' }),
    {
      top:
        bodice(job, { neck: 'heart' }) +
        pearls(edge, 3) +
        belt(job, cloth.metal, waist, 8) +
        gem(0, waist + 4, 1.5, cloth.accent),
    },
  );
}

function pinafore(job: Job) {
  const { pen, body, cloth, fabric, trim } = job;
  const { bust, waist } = body;
  const bib = shape(
    [
      [-30, bust - 12],
      [0, bust - 9],
      [30, bust - 12],
    ],
    [
      [30, bust - 12],
      [34, waist + 2],
    ],
    [
      [34, waist + 2],
      [-34, waist + 2],
    ],
  );
  // The slope of the shoulder at x 31, where the straps end, so they reach the shoulder on
  // different bodies.
  const shoulder = slopeY(body, 31) - 1;
  // The bib covers the cream bodice, and the belt then hides the bib's lower edge, which ends 2
  // below the waist. The buttons come after the straps because they sit on the strap ends.
  const top = [
    bodice(job, { neck: 'high', color: CREAM }),
    pen.soft(bib, cloth.base, { depth: 5, inner: pattern(pen, fabric, cloth) }),
    pen.stroke(`M-25,${bust - 8}L-31,${shoulder}M25,${bust - 8}L31,${shoulder}`, cloth.base, 9, 1),
    belt(job, cloth.base),
    button(pen, -24, bust - 5, cloth.metal),
    button(pen, 24, bust - 5, cloth.metal),
    collar(job, CREAM),
    bow(pen, 0, collarY(body) + 18, 0.42, cloth.accent),
  ];
  return merge(skirt(job, 'aline', { length: 160, width: 98, fabric, trim }), {
    top: top.join(''),
    sleeves: sleeves(job, 'lantern', { color: CREAM, cuff: '#ffffff' }),
  });
}

function balletDress(job: Job) {
  const { pen, body, cloth, trim } = job;
  const { bust, waist } = body;
  // Heights here count from the waist, which is added when the pearls are placed. The row runs
  // from 8 below it at the sides to 20 below it in the middle.
  const girdle = points('-36,8 -24,14 -12,18 0,20 12,18 24,14 36,8');
  // Straps come first, so the bodice covers their lower ends.
  return merge(skirt(job, 'tulle', { length: 142, width: 132, trim: trim === 'none' ? 'lace' : trim }), {
    top:
      straps(job, cloth.second, 29, 4) +
      bodice(job, { neck: 'heart', hem: waist + 12, sag: 14 }) +
      blossom(pen, 0, bust - 18, 0.6, cloth.accent) +
      pearls(
        girdle.map(([x, y]) => [x, waist + y]),
        3,
      ),
  });
}

/**
 * Two frills trace the vee, one down from the left shoulder and one up to the right. They meet at
 * the same point, 8 above the bust, so both must move together.
 */
function teaDress(job: Job) {
  const { pen, body, cloth, fabric, trim } = job;
  const { bust } = body;
  const top = slopeY(body, 24);
  return merge(skirt(job, 'ball', { length: 195, width: 120, fabric, trim: trim === 'none' ? 'frill' : trim }), {
    top:
      bodice(job, { neck: 'vee', fabric }) +
      frill(
        pen,
        [
          [-24, top],
          [-10, bust - 30],
          [0, bust - 8],
        ],
        12,
        cloth.second,
        9,
      ) +
      frill(
        pen,
        [
          [0, bust - 8],
          [10, bust - 30],
          [24, top],
        ],
        12,
        cloth.second,
        9,
      ) +
      belt(job, cloth.second),
    sleeves: sleeves(job, 'bell', { fabric }),
  });
}

export const DRESSES: Piece[] = [
  {
    name: 'puff-sleeve dress',
    // The buttons fill the space between bow and belt. With the waist 70 below the bust they sit
    // 4, 30 and 56 below the bust, clear of the belt's top edge 6 above the waist.
    draw: job => {
      const { pen, body, cloth, fabric, trim } = job;
      return merge(skirt(job, 'aline', { length: 168, width: 104, fabric, trim }), {
        top:
          bodice(job, { neck: 'high', fabric }) +
          belt(job, cloth.accent) +
          collar(job, cloth.second) +
          bow(pen, 0, collarY(body) + 18, 0.5, cloth.accent) +
          buttons(pen, 0, body.bust + 4, body.waist - 14, 3, cloth.second),
        sleeves: sleeves(job, 'puff', { fabric }),
      });
    },
  },
  { name: 'ball gown', draw: ballGown },
  {
    name: 'sun dress',
    // The frill is joined after the bodice to hang over its straight upper edge, and the straps go
    // underneath both.
    draw: job => {
      const { pen, body, cloth, fabric, trim } = job;
      return merge(skirt(job, 'aline', { length: 232, width: 112, fabric, trim }), {
        top:
          straps(job, cloth.base) +
          bodice(job, { neck: 'straight', fabric }) +
          frill(pen, fromBust(body, '-51,-25 0,-21 51,-25'), 17, cloth.second) +
          belt(job, cloth.accent, body.waist, 9),
      });
    },
  },
  {
    name: 'sailor dress',
    // The job's fabric and trim are not read, so this dress keeps its plain look and band. The bow
    // hangs from the collar's point, which lies at collarY - 3 + 52, or 49 below collarY; the bow
    // is centred 5 lower.
    draw: job => {
      const { pen, body, cloth } = job;
      const white = light(cloth.second, 0.5);
      return merge(skirt(job, 'pleat', { length: 142, width: 100, trim: 'band' }), {
        top:
          bodice(job, { neck: 'vee', color: white, hem: body.waist + 16 }) +
          collar(job, cloth.base, 'sailor') +
          bow(pen, 0, collarY(body) + 54, 0.72, cloth.accent),
        sleeves: sleeves(job, 'puff', { color: white, cuff: cloth.base }),
      });
    },
  },
  { name: 'qipao', draw: qipao },
  {
    name: 'tiered dress',
    // The chosen fabric goes to the bodice and sleeves only; the tiered skirt gets neither fabric
    // nor trim.
    draw: job => {
      const { pen, body, cloth, fabric } = job;
      return merge(skirt(job, 'tier', { length: 205, width: 118 }), {
        top:
          bodice(job, { neck: 'square', fabric }) +
          belt(job, cloth.second, body.waist, 9) +
          bow(pen, 0, body.waist + 2, 0.5, cloth.accent),
        sleeves: sleeves(job, 'lantern', { fabric }),
      });
    },
  },
  { name: 'evening gown', draw: eveningGown },
  { name: 'flowing robe', draw: job => (job.body.sex === 'm' ? scholarsRobe(job) : womensRobe(job)) },
  { name: 'pinafore', draw: pinafore },
  { name: 'ballet dress', draw: balletDress },
  {
    name: 'knit dress',
    // The belt is lowered by 4 so that it covers the bodice hem: at its ends it spans from 0.5
    // above the waist to 8.5 below, and the hem is at 6.
    draw: job => {
      const { body, cloth, fabric } = job;
      return merge(skirt(job, 'pencil', { length: 152, width: 66, fabric }), {
        top:
          bodice(job, { neck: 'high', fabric, ease: 4, hem: body.waist + 6 }) +
          turtleneck(job, cloth.base) +
          belt(job, cloth.accent, body.waist + 4, 9) +
          buckle(cloth.metal, body.waist + 3),
        sleeves: sleeves(job, 'loose', { fabric, cuff: cloth.base }),
      });
    },
  },
  { name: 'tea dress', draw: teaDress },
];
