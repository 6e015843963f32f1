/*
 * Makes the things a model can hold. The helper held joins a name, a turn and a drawing function
 * into a Piece; when that piece is drawn, it asks grip for the hand's place on the body at hand
 * and puts the art there. Each drawing is therefore made around the origin, which stands for the
 * hand: negative y is above it, positive y below. Parts are joined in painting order, rear ones
 * first.
 */
import { grip } from '../body.ts';
import type { Job, Piece } from '../clothes/sewing.ts';
import { deep, light } from '../colors.ts';
import { points } from '../curves.ts';
import { blossom, bow, place, star } from '../ornaments.ts';

/** Draws a thing around the gripping hand. */
const held = (name: string, turn: number, draw: (job: Job) => string): Piece => ({
  name,
  draw: job => {
    // Looked up at draw time because it depends on the body, so one piece can serve different
    // bodies. The draw called below is the parameter, not the property being defined here.
    const [x, y] = grip(job.body);
    return { held: place(x, y, draw(job), { turn, scale: job.body.sex === 'm' ? 1.1 : 1 }) };
  },
});

function bouquet({ pen, cloth }: Job) {
  const colors = [cloth.base, cloth.accent, light(cloth.base, 0.45)];
  // One size for each of the six points below. A further flower needs a further size, since the !
  // hides a missing one from the compiler; the colours simply repeat after three.
  const sizes = [1.1, 1.25, 1.1, 1.05, 1.1, 0.9];
  // A leaf is turned by x degrees about its flower's centre, so it leans outwards. For the flower
  // at -30,-46 the leaf is centred on -37.5,-54 and then turned by -30; at x 0 it lies level,
  // right above the centre.
  const flowers = points('-30,-46 0,-50 30,-46 -18,-68 16,-70 -2,-88').map(
    ([x, y], i) =>
      `<ellipse cx="${x * 1.25}" cy="${y - 8}" rx="12" ry="7" fill="#83c98f" transform="rotate(${x} ${x} ${y})"/>${blossom(pen, x, y, sizes[i]!, colors[i % 3]!)}`,
  );
  return [
    pen.soft('M-6,26L-36,-40L36,-40L8,26Z', light(cloth.second, 0.2), { depth: 6 }),
    ...flowers,
    pen.soft('M-8,24L-32,-24Q0,-34 32,-24L10,24Z', light(cloth.base, 0.55), { depth: 5 }),
    bow(pen, 1, 6, 0.5, cloth.accent),
  ].join('');
}

function parasol({ pen, cloth }: Job) {
  const shade =
    'M-112,-150C-96,-214 -50,-246 0,-248C50,-246 96,-214 112,-150Q92,-166 74,-150Q56,-168 37,-150Q18,-168 0,-150Q-18,-168 -37,-150Q-56,-168 -74,-150Q-92,-166 -112,-150Z';
  // The ribs run from the top to inner points of the scalloped hem, at x 37 and 74 on either side,
  // so these ends must follow if the hem is moved.
  const ribs = 'M0,-248Q-40,-210 -37,-150M0,-248Q40,-210 37,-150M0,-248Q-86,-220 -74,-150M0,-248Q86,-220 74,-150';
  // The stick is painted first so that the shade covers its upper end at y -190.
  return (
    pen.stroke('M0,60V-190', '#c99b62', 5, 1) +
    pen.soft(shade, cloth.base, { depth: 10, inner: pen.stroke(ribs, deep(cloth.base, 0.3), 2.5, 0.4) }) +
    pen.dot(0, -251, 5, cloth.metal)
  );
}

export const HELD: Piece[] = [
  held('handbag', 0, ({ pen, cloth }) => {
    // The strap drawn before the bag peaks at y 4 (a quarter of 34 plus three quarters of -6),
    // just under the hand, and the bag then covers its ends.
    const bag = 'M-34,32Q0,26 34,32C40,52 42,70 38,80Q0,88 -38,80C-42,70 -40,52 -34,32Z';
    return [
      `<path d="M-18,34C-18,-6 18,-6 18,34" fill="none" stroke="${deep(cloth.base, 0.25)}" stroke-width="5"/>`,
      pen.soft(bag, cloth.base, { depth: 8 }),
      pen.soft('M-35,31Q0,25 35,31Q34,52 0,56Q-34,52 -35,31Z', light(cloth.base, 0.18), { depth: 4 }),
      bow(pen, 0, 52, 0.42, cloth.accent),
    ].join('');
  }),
  held('bouquet', -12, bouquet),
  held('parasol', -7, parasol),
  held('star wand', -18, ({ pen, cloth }) =>
    [
      pen.stroke('M0,36V-70', light(cloth.base, 0.3), 6, 1),
      star(0, -86, 2.3, cloth.metal),
      star(-1, -87, 1.3, '#fff0b8'),
      bow(pen, 0, -58, 0.5, cloth.accent),
    ].join(''),
  ),
  held('milk tea', 6, ({ pen, cloth }) => {
    const pearls = points('-6,18 2,20 7,15 -2,13 -8,11').map(([x, y]) => pen.dot(x, y, 3, '#5a3a3a'));
    // The straw goes first so that the lid, painted last, hides its foot at y -30.
    return [
      pen.stroke('M4,-30L10,-52', cloth.accent, 5, 1),
      pen.soft('M-15,-26H15L11,24Q0,28 -11,24Z', '#e9bd92', { depth: 5, inner: pearls.join('') }),
      pen.soft('M-17,-32Q0,-38 17,-32L16,-24H-16Z', '#ffffff', { depth: 3 }),
    ].join('');
  }),
  held('balloon', -8, ({ pen, cloth }) =>
    [
      pen.stroke('M0,30Q-10,-60 -4,-140', '#cbb4c4', 2, 0.9),
      pen.soft('M-4,-142C-50,-170 -56,-246 -4,-248C48,-246 42,-170 -4,-142Z', cloth.base, { depth: 12 }),
      '<ellipse cx="-20" cy="-218" rx="9" ry="15" fill="#fff" opacity=".6" transform="rotate(24 -20 -218)"/>',
    ].join(''),
  ),
  held('folding fan', -30, ({ pen, cloth }) => {
    // The ribs overshoot the cloth: 44 * 1.2 gives x 52.8, and y -66 lies above the arc's peak at
    // -62. They rely on being passed as inner art of the fan.
    const ribs = [-44, -26, -9, 9, 26, 44].map(x => pen.stroke(`M0,14L${x * 1.2},-66`, deep(cloth.base, 0.3), 2, 0.4));
    return (
      pen.soft('M0,14L-62,-26C-44,-74 44,-74 62,-26Z', cloth.base, { depth: 6, inner: ribs.join('') }) +
      blossom(pen, -14, -38, 0.7, cloth.second) +
      blossom(pen, 14, -32, 0.5, cloth.accent)
    );
  }),
  held('book', -8, ({ pen, cloth }) =>
    [
      pen.soft('M-24,-36H20Q26,-36 26,-30V30H-24Z', cloth.base, { depth: 5 }),
      pen.soft('M-20,24H26V31H-20Z', '#fff8ec', { depth: 2 }),
      star(2, -8, 0.9, cloth.metal),
    ].join(''),
  ),
];
