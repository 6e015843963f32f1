/*
 * Draws headwear as strings of SVG art, coloured from the job's cloth. A draw function builds its
 * shapes with the job's pen, in coordinates where the upper head lies at negative y, and hands
 * them to onTop, which joins them and returns them under the key headwear. Parts are painted in
 * argument order, so a later one covers an earlier one. The straw hat alone adds a second key,
 * hatBack, for the part of its brim kept apart from the rest.
 */
import type { Job, Piece } from '../clothes/sewing.ts';
import { deep, light } from '../colors.ts';
import { points } from '../curves.ts';
import { fabric as pattern } from '../fabrics.ts';
import { onHead } from '../head.ts';
import { blossom, both, bow, gem, pearls, star } from '../ornaments.ts';

const onTop = ({ body }: Job, ...parts: string[]) => ({ headwear: onHead(body, parts.join('')) });

const STRAW = '#f8d88e';

function strawHat(job: Job) {
  const { pen, body, cloth } = job;
  // A function, so the crown and the front brim each make their own pattern call. The box spans x
  // -140 to 140 and y -160 to -20, which takes in both shapes. The check tile reads no accent, so
  // that colour is here just to satisfy the type.
  const weave = () => pattern(pen, 'check', { base: STRAW, accent: '#fff' }, [-140, -160, 280, 140], 0.4);
  const brim = pen.soft('M-132,-58C-120,-92 120,-92 132,-58C120,-40 -120,-40 -132,-58Z', '#e6b968', { depth: 6 });
  const crown = 'M-74,-70C-74,-140 -44,-150 0,-150C44,-150 74,-140 74,-70Z';
  const front =
    'M-134,-56C-122,-76 -80,-80 -74,-76Q0,-58 74,-76C80,-80 122,-76 134,-56C118,-44 60,-52 0,-52C-60,-52 -118,-44 -134,-56Z';
  // The front brim comes after the ribbon and hides its lower edge. At the middle the ribbon runs
  // from y -82 to -62 and the brim starts at -67, so 15 units of ribbon stay in view. The blossoms
  // come last to lie on top.
  return {
    hatBack: onHead(body, brim),
    ...onTop(
      job,
      pen.soft(crown, STRAW, { depth: 10, inner: weave() }),
      pen.soft('M-75,-90Q0,-74 75,-90L75,-70Q0,-54 -75,-70Z', cloth.base, { depth: 4 }),
      pen.soft(front, STRAW, { depth: 6, inner: weave() }),
      blossom(pen, 52, -80, 0.9, cloth.accent),
      blossom(pen, 34, -72, 0.6, cloth.second),
    ),
  };
}

function chefHat(job: Job) {
  const { pen, cloth } = job;
  const puff = 'M-62,-112C-104,-126 -92,-176 -52,-168C-40,-196 40,-196 52,-168C92,-176 104,-126 62,-112Z';
  const folds = 'M-30,-116Q-36,-140 -46,-152M0,-116Q2,-140 -2,-160M30,-116Q36,-140 46,-152';
  const art = [
    pen.soft(puff, '#ffffff', { depth: 10, dark: 0.28, inner: pen.stroke(folds, '#c9b8cf', 3, 0.5, 1) }),
    pen.soft('M-66,-118Q0,-104 66,-118L70,-76Q0,-96 -70,-76Z', '#ffffff', { depth: 6, dark: 0.25 }),
    pen.stroke('M-69,-82Q0,-102 69,-82', cloth.accent, 4, 1),
  ];
  // The scaling applies before the shift, so a height y becomes 0.8 * y - 22. Height -110 stays
  // put, the puff's foot at -112 moves to -111.6 and the band's lower corners go from -76 to
  // -82.8: the hat is flattened about the line where puff and band meet.
  return onTop(job, `<g transform="translate(0,-22) scale(1,.8)">${art.join('')}</g>`);
}

function captainCap(job: Job) {
  const { pen, cloth } = job;
  const top = 'M-70,-84C-118,-104 -96,-144 0,-148C96,-144 118,-104 70,-84Q0,-100 -70,-84Z';
  const visor = 'M-66,-70Q0,-86 66,-70C58,-46 30,-50 0,-50C-30,-50 -58,-46 -66,-70Z';
  return onTop(
    job,
    pen.soft(top, '#fdfbff', { depth: 10, dark: 0.3 }),
    pen.soft('M-72,-92Q0,-108 72,-92L76,-66Q0,-84 -76,-66Z', deep(cloth.base, 0.25), { depth: 5 }),
    pen.soft(visor, '#3c3550', { depth: 6 }),
    star(0, -104, 1.2, cloth.metal),
    pen.stroke('M-64,-71Q0,-87 64,-71', cloth.metal, 3.5, 1),
  );
}

function headphones(job: Job) {
  const { pen, cloth } = job;
  // One ear piece, drawn around its own origin and then moved to 84,14, just below the headband's
  // end, which spans x 82 to 92.
  const shell =
    pen.soft('M-8,-25C12,-28 20,-14 20,0C20,14 12,28 -8,25Z', cloth.base, { depth: 6 }) +
    pen.soft('M-12,-22H-3V22H-12Z', cloth.accent, { depth: 3 });
  return onTop(
    job,
    pen.soft('M-92,4C-108,-150 108,-150 92,4L82,4C92,-130 -92,-130 -82,4Z', cloth.base, { depth: 5 }),
    both(`<g transform="translate(84,14)">${shell}</g>`),
  );
}

function tiara(job: Job) {
  const { pen, cloth } = job;
  // The pearls sit one unit above these five tips, for instance -117 over -116, so both lists have
  // to change together.
  const band =
    'M-44,-90L-50,-116L-30,-106L-20,-128L-8,-110L0,-140L8,-110L20,-128L30,-106L50,-116L44,-90Q0,-104 -44,-90Z';
  return onTop(
    job,
    pen.soft(band, cloth.metal, { depth: 4 }),
    gem(0, -112, 1.2, cloth.accent),
    gem(-26, -104, 0.7, cloth.base),
    gem(26, -104, 0.7, cloth.base),
    pearls(points('-50,-117 -20,-129 0,-141 20,-129 50,-117'), 4),
  );
}

/**
 * The closing satisfies checks each entry against a piece's draw yet keeps the exact keys in the
 * type, which a Record annotation would lose. It also gives the inline functions their type for
 * job.
 */
export const HATS = {
  strawHat,
  chefHat,
  captainCap,
  headphones,
  tiara,
  ribbonBand: job => {
    const { pen, cloth } = job;
    const band = 'M-80,-64C-60,-108 60,-108 80,-64L76,-58C56,-98 -56,-98 -76,-58Z';
    return onTop(job, pen.soft(band, cloth.base, { depth: 4 }), bow(pen, 40, -100, 1, cloth.base, 18));
  },
  beret: job => {
    const { pen, cloth } = job;
    const cap =
      'M-84,-66C-104,-92 -70,-136 -10,-138C56,-140 96,-108 88,-74C84,-62 60,-76 0,-76C-50,-76 -74,-54 -84,-66Z';
    return onTop(
      job,
      pen.soft(cap, cloth.base, { depth: 12 }),
      pen.stroke('M-6,-138Q-2,-148 4,-150', deep(cloth.base, 0.2), 6, 1),
      blossom(pen, 54, -84, 0.6, cloth.accent),
    );
  },
  catEars: job => {
    const { pen, cloth } = job;
    // The outer ear goes first, as it would hide the smaller inner one if the two were swapped.
    const ear =
      pen.soft('M30,-100C36,-130 52,-146 62,-146C76,-138 82,-108 78,-76Z', cloth.base, { depth: 7 }) +
      pen.soft('M44,-100C48,-118 56,-130 61,-130C68,-122 71,-106 69,-88Z', light(cloth.accent, 0.4), { depth: 3 });
    return onTop(job, both(ear));
  },
  flatCap: job => {
    const { pen, cloth, fabric } = job;
    const cap = 'M-84,-62C-100,-100 -62,-136 4,-134C70,-132 100,-96 84,-62Q0,-86 -84,-62Z';
    const visor = 'M-64,-72Q0,-90 64,-72C62,-50 30,-54 0,-54C-30,-54 -62,-50 -64,-72Z';
    return onTop(
      job,
      pen.soft(cap, cloth.base, { depth: 10, inner: pattern(pen, fabric, cloth) }),
      pen.soft(visor, deep(cloth.base, 0.15), { depth: 5 }),
    );
  },
} satisfies Record<string, Piece['draw']>;
