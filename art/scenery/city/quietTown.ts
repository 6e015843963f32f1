/*
 * Draws a pale strip of town that can be laid side by side. One town 750 wide is placed three
 * times in a row, and the view shows the middle one with whatever its neighbours push over the
 * edges. A veil of paper colour over everything makes it faint.
 */
import { box, dice, down, drawing, oval, put, rising, shape, times } from '../../lib/paint.ts';
import { house, pagoda, post, punt, tree, willow } from '../tale/things.ts';
import { duck } from './townThings.ts';

// Where a page ends: the town by its canal, nearly as pale as the paper. It repeats sideways.

export const QUIET_TOWN = [0, 0, 750, 520] as const;
const PAPER = '#fff6e2';
const QUAY = 334;

/**
 * The last house, at 722, crosses the right edge; the part cut off there comes in at the left from
 * the neighbouring copy.
 */
const HOUSES: [x: number, y: number, size: number, look: Parameters<typeof house>[0]][] = [
  [86, 322, 0.84, { wall: '#ffe2bc', roof: '#e8705a', trim: '#a8604a', floors: 2 }],
  [246, 330, 0.9, { wall: '#ffeed6', roof: '#4f9a9c', trim: '#8a5a4a', awning: '#ffa63e' }],
  [566, 326, 0.9, { wall: '#ffdcc4', roof: '#8f7fc4', trim: '#8a5a4a', awning: '#f7839a' }],
  [722, 322, 0.8, { wall: '#fff0d8', roof: '#4f8fb8', trim: '#a8604a', floors: 2 }],
];

/**
 * The hills start and end at height 250 so that the copies join. The dice are started with the
 * same number on each call, which the seam relies on for ripples that cross it.
 */
function town() {
  const next = dice(5);
  return [
    shape('M0 250Q90 170 200 232Q300 150 420 226Q520 160 620 220Q700 190 750 250V340H0Z', '#a9d8b4', 0.7),
    put(404, 316, 0.84, pagoda('#ffe2c8', '#e8705a')),
    ...HOUSES.map(([x, y, size, look]) => put(x, y, size, house(look))),
    box(0, QUAY, 750, 186, down('#a4dce2', '#7cc8d8')),
    box(0, QUAY - 4, 750, 14, '#e0b898'),
    times(14, () => oval(next() * 750, 366 + next() * 140, 20 + next() * 26, 2.6, '#ffffff', 0.8)),
    put(164, QUAY + 2, 0.8, willow()),
    put(330, QUAY + 4, 0.8, post(0)),
    put(484, QUAY + 4, 0.86, tree('#f7a8b8', '#fff0f2')),
    put(650, QUAY + 4, 0.8, willow()),
    put(220, 424, 0.9, punt()),
    put(520, 396, 1.5, duck()) + put(566, 408, 1.2, duck()),
  ].join('');
}

export function quietTown() {
  // The upper 110 are a gradient and the rest is solid paper, so the top edge can blend in.
  const paper = box(0, 0, 750, 110, rising(PAPER)) + box(0, 110, 750, 410, PAPER);
  const towns = times(3, i => put((i - 1) * 750, 0, 1, town()));
  // The paper is used twice: below as ground, and above at 0.74, which lets about a quarter of the
  // town's colour through where it is solid.
  return drawing(`${paper}${towns}<g opacity=".74">${paper}</g>`, QUIET_TOWN);
}
