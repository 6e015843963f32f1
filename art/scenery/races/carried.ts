/*
 * Draws, as SVG strings, the pieces of a pile and the thing that lies on top. A table gives each
 * spending place a pair of drawers: carriedPiece looks up the first and feeds it a colour and the
 * index, carriedTop the second with the index alone. As the table is typed over every
 * SpendingPlace, a place added there won't compile until it has its pair here. Pieces grow upwards
 * from 0 into negative y, and parts painted later cover earlier ones.
 */
import { across, ball, box, down, line, lit, oval, put, shade, shape, times } from '../../lib/paint.ts';
import { rabbitLantern, skyLantern } from '../activity/things.ts';
import { cake, mug } from '../venture/wares.ts';
import { hatBox, PAPERS, parcel } from './parcels.ts';
import type { SpendingPlace } from './spendingPlaces.ts';
import { ingot, moneyBag, suitcase, wen } from './spendingThings.ts';

// What piles up on the heads of those who spend, at each place something else. All stand on 0, 0 and are 98 by 40.

const WIDE = 98;
const HIGH = 40;
/**
 * Centred on x 0 with its foot on y 0, so x runs from -49 to 49. The drawer, tray and basket pass
 * a lower height and fill the room above it with their contents.
 */
const body = (color: string, radius = 8, wide = WIDE, high = HIGH) =>
  box(-wide / 2, -high, wide, high, across(lit(color, 0.42), color, shade(color, 0.22)), radius);

/** Coins in a roll of paper. */
const coinRoll = (color: string) =>
  body(color, 18) +
  [-26, 14].map(x => box(x, -HIGH, 12, HIGH, '#ffe9b0', 0, 0.85)).join('') +
  put(-WIDE / 2 + 13, -HIGH / 2, 1, wen(17)) +
  box(-20, -HIGH + 5, 54, 5, '#ffffff', 3, 0.4);

/** Somebody who comes to stay brings his quilt. */
const quilt = (color: string) =>
  body(color, 20) +
  times(5, i => line(`M${-22 + i * 14} -34q7 14 0 28`, lit(color, 0.55), 3, 0.7)) +
  oval(-WIDE / 2 + 15, -HIGH / 2, 13, 17, lit(color, 0.5)) +
  line('M-40 -20a7 9 0 1 0 7 -8', shade(color, 0.2), 3) +
  box(20, -HIGH, 9, HIGH, '#a8663f', 2);

const cushion = (color: string) =>
  shape(
    'M-46 -38Q0 -46 46 -38Q54 -20 46 -2Q0 4 -46 -2Q-54 -20 -46 -38Z',
    ball(lit(color, 0.6), lit(color, 0.1), shade(color, 0.22)),
  ) +
  oval(0, -20, 8, 5, shade(color, 0.2)) +
  [-47, 47].map(x => oval(x, -37, 5, 5, '#ffd25a') + oval(x, -3, 5, 5, '#ffd25a')).join('');

const drawer = (color: string) =>
  shape('M-40 -34Q-34 -50 -16 -42Q0 -52 16 -42Q32 -50 40 -34Z', down('#ffffff', lit(color, 0.4))) +
  body('#d9985f', 6, WIDE, 34) +
  box(-41, -28, 82, 22, lit(color, 0.3), 5) +
  oval(0, -17, 8, 6, ball('#fff6d0', '#ffc24a', '#d98a34'));

/**
 * The colour shows in the band alone. The two posts come last because they cover the ends of the
 * band.
 */
const crate = (color: string) =>
  body('#e0a468', 4) +
  [-34, -12, 10, 32].map(x => line(`M${x} -36V-4`, '#a5623f', 3, 0.4)).join('') +
  box(-49, -27, 98, 12, color, 0, 0.9) +
  box(-49, -40, 8, 40, '#a5623f', 2) +
  box(41, -40, 8, 40, '#a5623f', 2);

const luggage = (color: string) =>
  body(color, 11) +
  [-32, 22].map(x => box(x, -HIGH, 10, HIGH, '#ffe2a0')).join('') +
  box(-12, -25, 24, 9, shade(color, 0.34), 5) +
  oval(36, -12, 6, 6, '#fff6e0');

/** Letters that were read by others, too. */
const letters = (color: string) =>
  [0, 1, 2]
    .map(
      i =>
        box(-48 + i * 2, -14 - i * 13, 94, 13, down('#fffdf5', '#f3dfc0'), 3) +
        line(`M${-44 + i * 2} ${-12 - i * 13}h86`, '#d9b48e', 2, 0.6),
    )
    .join('') +
  box(-8, -41, 16, 41, color) +
  oval(0, -21, 9, 9, ball('#ff9a8a', '#e0404e', '#a82c40'));

/**
 * The ingots stand at -14, but the front painted after them reaches up to -18 and hides their
 * feet. At 0.52 their tops end near -34, within the 40.
 */
const tray = (color: string) =>
  [-28, 0, 28].map(x => put(x, -14, 0.52, ingot())).join('') +
  body(color, 7, WIDE, 18) +
  line('M-44 -14H44', '#ffe08a', 4);

const basket = (color: string) =>
  shape('M-44 -30Q-38 -44 -22 -38Q-8 -48 6 -38Q24 -48 44 -30Z', down(lit(color, 0.5), color)) +
  body('#e8b070', 9, WIDE, 32) +
  times(6, i => line(`M${-42 + i * 15} -26q8 8 0 20`, '#a8663f', 3, 0.45)) +
  line('M-46 -30H46', '#f7d49a', 6);

/** Pieces of a pile by their colour, and what lies on top. */
const CARRIED: Record<SpendingPlace, [piece: (color: string, i: number) => string, top: (i: number) => string]> = {
  arcade: [(_, i) => parcel(i, WIDE, HIGH), i => hatBox(i ? 6 : 3)],
  mint: [coinRoll, i => put(0, 0, 0.36, moneyBag(i ? '#5fa8a0' : '#f0604e'))],
  doorstep: [quilt, i => put(0, 0, 0.74, suitcase(i ? '#5fa8a0' : '#e08a5c'))],
  tree: [cushion, i => put(0, -26, i ? 0.7 : 0.64, skyLantern())],
  attic: [drawer, i => put(-4, 0, 0.68, mug(i ? '#a9d8f0' : '#ffb3c4'))],
  quay: [crate, i => hatBox(i ? 2 : 1)],
  landing: [luggage, i => hatBox(i ? 4 : 0)],
  lane: [letters, i => put(0, 0, i ? 0.56 : -0.56, rabbitLantern())],
  scales: [tray, i => put(0, 0, i ? 0.84 : 0.76, ingot())],
  abacus: [basket, i => put(0, 0, 0.66, cake('#fff4e4', i ? '#f0505a' : '#8f74d8'))],
};

/**
 * The colours start over when i runs past the end of PAPERS, so i has to be a whole number from 0
 * up. The arcade ignores the colour and goes by i.
 */
export const carriedPiece = (place: SpendingPlace, i: number) => CARRIED[place][0](PAPERS[i % PAPERS.length]![0], i);
/**
 * What counts is whether i is zero: at the quay 0 gives hatBox(1), while 1 and 5 both give
 * hatBox(2).
 */
export const carriedTop = (place: SpendingPlace, i: number) => CARRIED[place][1](i);
