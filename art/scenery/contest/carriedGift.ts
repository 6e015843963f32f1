/*
 * Draws two market stalls, a wrapped gift, the pole that carries it, a price tag and a bill, each
 * as an SVG drawing of its own. An inner function builds the markup, and the exported one hands it
 * to drawing together with a rectangle of left, top, width and height. Stalls, pole and tag share
 * the coordinates of one scene, so their rectangles also tell where they belong in it. Gift and
 * bill have coordinates of their own.
 */
import {
  across,
  ball,
  box,
  down,
  drawing,
  falling,
  line,
  lit,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../../lib/paint.ts';

// To carry a pole and to bicker are one word: each of them pulls his own way, and the price gives in.

export const CARRIED_GIFT = [-125, 150, 1000, 520] as const;

/** A stall of theirs, 330 wide: his is red, hers is green, and the goods are the same. */
function counterStall(color: string) {
  // Six fruits in two rows of three around x. The upper row is painted later and covers part of
  // the lower one: i = 4 lands at x, -130, straight above i = 1 at x, -112.
  const heap = (x: number, ink: string) =>
    times(6, i =>
      oval(x + (i % 3) * 25 - 25, i < 3 ? -112 : -130, 16, 15, ball(lit(ink, 0.55), ink, shade(ink, 0.22))),
    );
  // The goods come after the counter's board, so they seem to lie on it. The ten strips of the
  // awning are 30 wide at the top and 35.6 at the bottom, so the cloth widens from 300 to 356
  // while neighbours still share their edges.
  return [
    oval(8, 4, 180, 24, '#5a2350', 0.22),
    box(-150, -270, 13, 270, across('#c98a5c', '#8f5440'), 5) +
      box(137, -270, 13, 270, across('#b9754e', '#7c4638'), 5),
    box(-140, -236, 280, 140, down('#8a4a3c', '#b06c46'), 6, 0.5),
    box(-160, -96, 320, 96, down('#e8ac72', '#b87650'), 10),
    times(5, i => line(`M${-120 + i * 60} -84V-8`, '#9a5c40', 3, 0.4)),
    box(-168, -104, 336, 22, down('#ffd9a4', '#e8ac6c'), 9),
    heap(-96, '#ff9a3c') + heap(0, '#f4574f') + heap(96, '#8fce5a'),
    times(10, i =>
      shape(
        `M${-150 + i * 30} -318h30L${-178 + (i + 1) * 35.6} -238a17.8 18 0 0 1 -35.6 0Z`,
        i % 2 ? down('#ffffff', '#fff0d8') : down(lit(color, 0.26), color),
      ),
    ),
    box(-154, -326, 308, 14, shade(color, 0.2), 7),
  ].join('');
}

/**
 * The lighter and darker tones of box and lid are worked out from this one colour.
 */
const PAPER = '#ff7f9c';
const RIBBON = '#ffd25a';

function gift() {
  const loop = 'M0 -186C-22 -226 -74 -262 -104 -240C-128 -220 -96 -184 0 -186Z';
  const hollow = 'M-14 -192C-36 -220 -70 -238 -88 -228C-98 -216 -70 -196 -14 -192Z';
  const tail = 'M-4 -188Q-30 -160 -66 -150L-52 -140L-62 -124Q-22 -140 6 -180Z';
  // The left half of the bow; the hollow comes last so that it darkens the inside of the loop. The
  // half is used a second time, mirrored about x = 0, which is why the loop ends exactly there.
  // The knot then covers the joint.
  const half =
    shape(tail, shade(RIBBON, 0.12)) + shape(loop, down(lit(RIBBON, 0.5), RIBBON)) + shape(hollow, shade(RIBBON, 0.26));
  // The dots stand in five columns and three rows, those with an odd i 12 lower: i = 6 gives -38,
  // -62. The middle column lies at x = 0, where the ribbon painted after it hides it.
  return [
    oval(0, 2, 100, 9, '#5a2350', 0.26),
    box(-92, -150, 184, 150, across(lit(PAPER, 0.4), PAPER, shade(PAPER, 0.2)), 10),
    times(15, i => oval(-76 + (i % 5) * 38, -118 + Math.floor(i / 5) * 44 + (i % 2) * 12, 6, 6, '#ffffff', 0.5)),
    box(-15, -150, 30, 150, across(lit(RIBBON, 0.5), RIBBON)),
    box(-92, -150, 184, 24, falling('#a83c5c'), 0, 0.12),
    box(-104, -190, 208, 48, down(lit(PAPER, 0.5), PAPER, shade(PAPER, 0.08)), 12),
    box(-17, -190, 34, 48, down(lit(RIBBON, 0.6), RIBBON)),
    `${half}<g transform="scale(-1 1)">${half}</g>`,
    oval(0, -190, 20, 17, ball('#fff3b8', RIBBON, shade(RIBBON, 0.25))),
  ].join('');
}

/** Their stalls, and the dust where neither of them gives way. */
const stalls = () =>
  [
    put(34, 592, 1.02, counterStall('#f7694a')) + put(716, 592, 1.02, counterStall('#3fa98e')),
    oval(375, 640, 132, 17, '#5a2350', 0.2),
    [78, 112, 640, 676].map((x, i) => oval(x, 634 + (i % 2) * 6, 22, 9, '#fff6e2', 0.75)).join(''),
  ].join('');
export const giftStallsSvg = () => drawing(stalls(), CARRIED_GIFT);

/** The tray hangs from the pole by its ropes. */
const pole = () =>
  [
    line('M18 522Q375 548 732 522', '#7c4638', 17) + line('M18 519Q375 545 732 519', '#c98a5c', 9),
    line('M262 528L286 556M488 528L464 556', '#b9824c', 6),
    box(268, 546, 214, 24, shade('#d9965c', 0.2), 10) + box(268, 542, 214, 22, down('#ffd09a', '#d9965c'), 10),
  ].join('');
export const POLE = [0, 505, 750, 70] as const;
export const giftPoleSvg = () => drawing(pole(), POLE);

/**
 * Measured from the middle of the gift's foot at 0, 0, with 15 left below it for the shadow.
 */
export const GIFT = [-140, -260, 280, 275] as const;
export const giftSvg = () => drawing(gift(), GIFT);

/** The tag is as large as the quarrel. */
const tag = () =>
  [
    line('M332 380Q350 398 348 414', '#b9682a', 4),
    shape('M296 426L322 402H452Q464 402 464 414V498Q464 510 452 510H322L296 486Z', shade('#f0a93c', 0.35)),
    shape('M296 420L322 396H452Q464 396 464 408V492Q464 504 452 504H322L296 480Z', down('#fff3b0', '#ffc94a')),
    oval(318, 450, 8, 8, '#a8560f') + oval(318, 449, 5, 5, '#ffe9b0'),
  ].join('');
export const PRICE_TAG = [290, 376, 180, 138] as const;
export const priceTagSvg = () => drawing(tag(), PRICE_TAG);

/** A bill on which everything is written down, torn off at its foot. */
const bill = () => {
  // The torn edge runs from right to left, as the outline in paper needs it: i = 0 is near 570,
  // 618 and i = 13 near 41, 592.
  const foot = times(14, i => `L${round(590 - (i + 0.5) * 40.7)} ${i % 2 ? 592 : 618}`);
  const paper = (ink: string, opacity?: number) => shape(`M20 4H590V606${foot}L20 606Z`, ink, opacity);
  return [
    `<g transform="translate(6 10)">${paper('#5a2350', 0.14)}</g>`,
    `<g transform="translate(0 3)">${paper('#d9a878')}</g>`,
    paper(down('#ffffff', '#fff6e4')),
    box(20, 4, 570, 104, '#f7694a') + box(20, 96, 570, 12, '#5a2350', 0, 0.14),
    line('M56 240H554M56 366H554', '#f0dcc0', 4),
    [84, 526].map(x => oval(x, 52, 15, 15, '#a83c2c') + oval(x, 54, 12, 12, '#fff5e0')).join(''),
  ].join('');
};
/**
 * The lowest tip, 618, moves to 628 in the shifted shadow, so the height must stay above that.
 */
export const BILL = [0, 0, 610, 640] as const;
export const billSvg = () => drawing(bill(), BILL);
