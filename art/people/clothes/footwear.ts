/*
 * Draws socks and shoes as layers of SVG text. Art for the foot is written once in the foot's own
 * coordinates and placed on both sides through `onFoot`, while parts that climb the leg are built
 * along its bone and must not go through that step. Each shoe is wrapped by `shoe`, which adds the
 * ornament for the job's trim, and some shoes also supply a lining in a layer of its own.
 */
import { limb, SIDES } from '../body.ts';
import { deep } from '../colors.ts';
import { back, points, shape, tube } from '../curves.ts';
import { type Layers, merge } from '../layers.ts';
import { blossom, bow, gem, pearls } from '../ornaments.ts';
import { onFoot } from '../skin.ts';
import type { Trim } from '../trims.ts';
import { glow, type Job, type Piece } from './sewing.ts';
import { band } from './sleeves.ts';

// Shoes are drawn on each foot, in coordinates of the foot.

const onBothFeet = ({ body }: Job, art: () => string) => SIDES.map(side => onFoot(body, side, art())).join('');

/** Where each kind begins on the leg's bone. */
const SOCK_TOPS = { ankle: 4.35, knee: 2.45, thigh: 1.35, tights: 0, crew: 3.6 };

/**
 * The kind sets only where the sock begins; all of them run to 5 at the foot end of the bone. A
 * larger start means a shorter sock, so ankle at 4.35 is the shortest and tights at 0 cover the
 * whole leg.
 */
function socks(job: Job, kind: keyof typeof SOCK_TOPS): Layers {
  const { pen, body, cloth } = job;
  const from = SOCK_TOPS[kind];
  const foot = () =>
    pen.soft('M-9,-8C-12,10 -14,28 -13,42C-12,52 12,52 13,42C14,28 12,10 9,-8Z', cloth.base, { depth: 4 });
  const legs = SIDES.map(side => {
    const bone = body.legs[side];
    if (kind === 'tights')
      return onFoot(body, side, foot()) + pen.soft(limb(bone, 0, 5, 0.8, 12), cloth.base, { depth: 8 });
    // The outline goes down the left side and back up the reversed right side. Without the
    // reversal the two sides would be joined crosswise.
    const { left, right } = tube(bone, from, 5, 0.8, 10);
    // Straddles the upper edge to hide it: a knee sock starting at 2.45 gets a band from 2.43 to
    // 2.59.
    const cuff = kind === 'thigh' || kind === 'knee' ? band(pen, bone, from - 0.02, from + 0.14, 2, cloth.second) : '';
    return onFoot(body, side, foot()) + pen.soft(shape(left, back(right)), cloth.base, { depth: 7 }) + cuff;
  });
  return { socks: legs.join('') };
}

/**
 * Built from the table's keys in their written order, so a new kind there becomes a piece without
 * further work. The cast is needed because Object.keys is typed as plain strings.
 */
export const SOCKS: Piece[] = (Object.keys(SOCK_TOPS) as (keyof typeof SOCK_TOPS)[]).map(name => ({
  name,
  draw: job => socks(job, name),
}));

/** The lining is seen through the opening when nobody wears the shoe; on the model it peeks out at the heel. */
function lining(job: Job): Layers {
  const { base } = job.cloth;
  const art = () =>
    `<path d="M-13,34C-15,20 -11,10 0,9C11,10 15,20 13,34Q0,50 -13,34Z" fill="${job.pen.gradient([deep(base, 0.22), deep(base, 0.42)])}"/>
    <path d="M-9,34C-10,22 -8,16 0,15C8,16 10,22 9,34Q0,48 -9,34Z" fill="#f6e2d3"/>`;
  return { shoeBack: onBothFeet(job, art) };
}

/** The leg of a boot, from a point of the leg's bone down. */
const shaft = ({ pen, body, cloth }: Job, from: number, ease: number) =>
  SIDES.map(side => {
    // The start counts down the bone, so 4.25 gives the low shaft of an ankle boot and 2.5 that of
    // a tall one.
    const { left, right } = tube(body.legs[side], from, 5, ease, 8);
    return pen.soft(shape(left, back(right)), cloth.base, { depth: 7 });
  }).join('');

function toeOrnament({ pen, cloth, trim }: Job) {
  // The Record type makes the compiler demand an entry for each trim. The entries are functions so
  // that only the chosen ornament calls the pen.
  const draw: Record<Trim, () => string> = {
    none: () => '',
    lace: () => pearls(points('-7,38 0,40 7,38'), 2.8),
    frill: () => bow(pen, 0, 36, 0.36, cloth.accent),
    band: () => pen.stroke('M-11,35Q0,42 11,35', cloth.second, 3.5, 1),
    gold: () => gem(0, 38, 0.75, cloth.metal),
    flowers: () => blossom(pen, 0, 38, 0.48, cloth.accent),
  };
  return draw[trim]();
}

/**
 * Shared by the mary janes and the ribbon flats, so a change here alters both.
 */
const TOE = 'M-14,24C-16,32 -16,42 -14,48C-10,58 10,58 14,48C16,42 16,32 14,24C8,33 -8,33 -14,24Z';

/**
 * Wraps a shoe's own drawing and merges the toe ornament in second. Entries should therefore not
 * draw the trim themselves, or it would appear twice.
 */
const shoe = (name: string, draw: (job: Job) => Layers): Piece => ({
  name,
  draw: job => merge(draw(job), { shoes: onBothFeet(job, () => toeOrnament(job)) }),
});

export const SHOES: Piece[] = [
  shoe('mary janes', job => {
    const { pen, cloth } = job;
    const art = () =>
      pen.soft(TOE, cloth.base, { depth: 5 }) +
      pen.soft('M-14,20Q0,27 14,20L14,14Q0,21 -14,14Z', cloth.base, { depth: 3 }) +
      pen.dot(11, 18, 2.4, cloth.metal) +
      glow(pen, cloth.base, 'M-7,42Q-4,38 2,39', 3, 0.8, 1);
    // Spreading is enough here, since the lining fills only shoeBack and cannot overwrite shoes.
    return { shoes: onBothFeet(job, art), ...lining(job) };
  }),
  shoe('heels', job => {
    const { pen, cloth } = job;
    const outline = 'M-13,27C-15,36 -13,46 -8,53C-3,59 3,59 8,53C13,46 15,36 13,27C8,39 -8,39 -13,27Z';
    const art = () =>
      pen.soft(outline, cloth.base, { depth: 4 }) +
      glow(pen, cloth.base, 'M-5,46Q-2,43 3,44', 3, 0.8, 1) +
      gem(0, 40, 0.6, cloth.accent);
    return { shoes: onBothFeet(job, art), ...lining(job) };
  }),
  shoe('sneakers', job => {
    const { pen, cloth } = job;
    const upper = 'M-12,-4C-15,12 -17,30 -16,44C-12,54 12,54 16,44C17,30 15,12 12,-4Q0,3 -12,-4Z';
    const sole = 'M-17,42C-12,52 12,52 17,42L17,50C12,60 -12,60 -17,50Z';
    // The sole follows the upper to cover its lower edge, and the laces come last.
    const art = () =>
      pen.soft(upper, cloth.base, { depth: 6 }) +
      pen.soft(sole, '#ffffff', { depth: 3, dark: 0.3 }) +
      pen.stroke('M-7,10L7,14M-7,17L7,21M-7,24L7,28', '#fff', 2.6, 1);
    return { shoes: onBothFeet(job, art) };
  }),
  shoe('ankle boots', job => {
    const { pen, cloth } = job;
    const outline = 'M-13,-10C-15,12 -17,30 -16,44C-12,56 12,56 16,44C17,30 15,12 13,-10Z';
    const art = () =>
      pen.soft(outline, cloth.base, { depth: 6 }) +
      pen.stroke('M-15,48Q0,59 15,48', deep(cloth.base, 0.5), 3.5, 0.8) +
      pen.stroke('M-6,12L6,16M-6,20L6,24', cloth.second, 2, 0.9);
    // The shaft goes first, so the foot art overlaps its lower end. The tall boots use the
    // opposite order.
    return { shoes: shaft(job, 4.25, 4.5) + onBothFeet(job, art) };
  }),
  shoe('tall boots', job => {
    const { pen, body, cloth } = job;
    const outline = 'M-11,-12C-14,12 -16,30 -15,44C-11,56 11,56 15,44C16,30 14,12 11,-12Z';
    const art = () =>
      pen.soft(outline, cloth.base, { depth: 6 }) + pen.stroke('M-14,48Q0,59 14,48', deep(cloth.base, 0.5), 3, 0.8);
    const cuffs = SIDES.map(side => band(pen, body.legs[side], 2.46, 2.62, 5, cloth.second));
    // Foot first, then the shaft over its top, then the cuffs, which run from 2.46 to 2.62 and so
    // cover the shaft's edge at 2.5.
    return { shoes: onBothFeet(job, art) + shaft(job, 2.5, 3.6) + cuffs.join('') };
  }),
  shoe('ribbon flats', job => {
    const { pen, body, cloth } = job;
    const ribbons = SIDES.map(side => {
      // Two crossings, one above the other: points 0 to 2 make the first and 2 to 4 the second,
      // each line changing sides. The indexes depend on the 4 passed to tube; with fewer steps the
      // last points would be undefined. A point put into the template becomes x,y.
      const { left: l, right: r } = tube(body.legs[side], 4.1, 4.9, 1, 4);
      return pen.stroke(`M${l[0]}L${r[2]}M${r[0]}L${l[2]}M${l[2]}L${r[4]}M${r[2]}L${l[4]}`, cloth.base, 3.2, 1);
    });
    const art = () => pen.soft(TOE, cloth.base, { depth: 4 }) + bow(pen, 0, 33, 0.3, cloth.accent);
    return { shoes: ribbons.join('') + onBothFeet(job, art), ...lining(job) };
  }),
  shoe('loafers', job => {
    const { pen, cloth } = job;
    const outline = 'M-14,12C-16,28 -17,38 -15,46C-11,57 11,57 15,46C17,38 16,28 14,12Q0,22 -14,12Z';
    const art = () =>
      pen.soft(outline, cloth.base, { depth: 5 }) +
      pen.stroke('M-12,29Q0,35 12,29', deep(cloth.base, 0.45), 3, 0.6) +
      pen.stroke('M-4,31H4', cloth.metal, 3.5, 1) +
      pen.stroke('M-15,48Q0,60 15,48', deep(cloth.base, 0.55), 3, 0.9);
    return { shoes: onBothFeet(job, art), ...lining(job) };
  }),
];
