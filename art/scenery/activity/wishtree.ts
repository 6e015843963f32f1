/*
 * Builds the wish tree scene as SVG text, layer by layer, so whatever is joined later lies on top.
 * A mood supplies the colours, while positions are fixed in tables or scattered by a `next` that
 * each drawing function starts for itself. Ground, tree and stone ring are joined in that order by
 * `wishTree`; `greatTree` can also be used alone, with no ground behind it. The wish balls are
 * separate drawings in two layers that share one view box, so a prize can go between them.
 */
import {
  across,
  ball,
  box,
  dice,
  down,
  drawing,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../../lib/paint.ts';
import { lantern, pagoda } from '../tale/things.ts';
import { blossom } from './things.ts';

// The great wish tree on its hill over the town. Wishes hang in it as glowing balls.

interface WishMood {
  /**
   * Handed to `down` in this order, so the first colour is the top of the sky and the last lies at
   * the horizon.
   */
  sky: string[];
  /**
   * Base tone of the front lumps; the hinder ones start from `under` instead.
   */
  crown: string;
  /** The leaves on the shaded side. */
  under: string;
  /** Light inside the crown. */
  heart: string;
  hill: [top: string, foot: string];
  /**
   * Houses take it nearly pure, their roofs a darker shade of it, and the pagoda a warmer mix.
   */
  town: string;
}

/**
 * `satisfies` checks each mood against `WishMood` but keeps the exact keys, so a misspelt mood
 * name fails to compile. The ground and the tree must be given the same mood, or their colours
 * part.
 */
export const WISH_MOODS = {
  dusk: {
    sky: ['#2f2a78', '#6a4ab0', '#e07fb0', '#ffc49a'],
    crown: '#3dbf92',
    under: '#2f9c94',
    heart: '#fff0a0',
    hill: ['#8cc8a0', '#4f6fa0'],
    town: '#7a4f9c',
  },
  silver: {
    sky: ['#27407c', '#5f86c4', '#bcd6f0', '#ffeedc'],
    crown: '#8fb0ea',
    under: '#6a8fd8',
    heart: '#ffffff',
    hill: ['#b4cbe8', '#7089bc'],
    town: '#6f8cc0',
  },
  blossom: {
    sky: ['#6a4aa8', '#d87fb8', '#ffc0b0', '#fff0cc'],
    crown: '#f48fb4',
    under: '#d0689c',
    heart: '#fff3c0',
    hill: ['#c4c89c', '#8f8fa0'],
    town: '#b07aa8',
  },
  // Where the tree stands for a week.
  snow: {
    sky: ['#3a5a8c', '#8fb8dc', '#e4f0fa', '#ffe9dc'],
    crown: '#dcecf8',
    under: '#9fc0dc',
    heart: '#ffffff',
    hill: ['#f4f9ff', '#a8c0dc'],
    town: '#8aa4c4',
  },
  moonless: {
    sky: ['#141a48', '#2c3478', '#5a4a98', '#a878b8'],
    crown: '#4a5cb8',
    under: '#333f90',
    heart: '#ffe08a',
    hill: ['#5a64a8', '#2c3468'],
    town: '#3c3c78',
  },
  stage: {
    sky: ['#5a1c38', '#a83048', '#e8644c', '#ffc070'],
    crown: '#f0784c',
    under: '#c84848',
    heart: '#ffe9a0',
    hill: ['#d89868', '#7c4a50'],
    town: '#8c3c4c',
  },
  water: {
    sky: ['#1c5a78', '#3c9cb0', '#a0e0d4', '#f4f4c8'],
    crown: '#5cc8a8',
    under: '#389c98',
    heart: '#f0ffd0',
    hill: ['#7cd4cc', '#2c7c98'],
    town: '#5a98a4',
  },
} satisfies Record<string, WishMood>;

/**
 * Left, top, width and height. The picture runs from -125 to 875, which puts its middle at 375,
 * the axis of tree, hill and ring.
 */
const WISH_BOX = [-125, 0, 1000, 1060] as const;

/**
 * Each entry is centre x, centre y and radius. Apart from the three on the axis they come in pairs
 * whose x adds up to 750, such as 160 and 590. The order matters twice: later lumps cover earlier
 * ones, and the first `BACK` entries get the darker treatment.
 */
const LUMPS = [
  [-30, 470, 112],
  [780, 474, 112],
  [86, 470, 108],
  [664, 470, 108],
  [210, 500, 84],
  [540, 500, 84],
  [375, 470, 92],
  [20, 350, 124],
  [730, 350, 124],
  [160, 300, 128],
  [590, 300, 128],
  [375, 360, 132],
  [270, 236, 118],
  [480, 236, 118],
  [375, 200, 112],
] as const;
/** So many of them lie behind the light. */
const BACK = 7;

/**
 * Paints a glow, the hinder lumps, the front lumps and then the blossoms. The blossoms are built
 * first although they are painted last, so they take the first draws from `next` and the leaves
 * take the following ones. Changing the number of blossoms therefore also moves the leaves.
 */
function crown({ crown: color, under, heart }: WishMood) {
  const next = dice(19);
  /** A ring of leaves, each pointing outwards. */
  const wreath = (x: number, y: number, r: number, count: number, size: number, tone: (up: number) => string) =>
    times(count, k => {
      // Even steps plus a push of up to 14 degrees, about one whole step in a ring of 26, so the
      // ring doesn't look like a cogwheel.
      const turn = (k / count) * 360 + next() * 14;
      const angle = (turn * Math.PI) / 180;
      // y grows downwards, hence the minus signs: a leaf at the top gets `up` = 1, at the left
      // 0.5, at the right -0.5 and at the bottom -1. That puts the light at the upper left.
      // Turning the leaf by its own angle makes its long axis point away from the centre.
      return `<ellipse rx="${round(size * 1.25)}" ry="${round(size * 0.72)}" fill="${tone(-Math.sin(angle) - Math.cos(angle) * 0.5)}" transform="translate(${round(x + Math.cos(angle) * r)} ${round(y + Math.sin(angle) * r * 0.92)}) rotate(${round(turn)})"/>`;
    });
  const lump = ([x, y, r]: readonly [number, number, number], i: number) => {
    // 1 at the heart of the crown (375, 400), falling to 0 at a distance of 420. The front lump at
    // (375, 360) is 40 away, so `near` is about 0.9 and its share of the heart colour about 0.22.
    const near = 1 - Math.min(1, Math.hypot(x - 375, y - 400) / 420);
    const tone = mix(i < BACK ? under : color, heart, near * (i < BACK ? 0.06 : 0.24));
    const leaf = (up: number) => (up > 0.5 ? lit(tone, 0.42) : up > -0.4 ? lit(tone, 0.12) : shade(tone, 0.2));
    // The outer wreath comes first so that the ball covers its inner half and only the leaf tips
    // stick out. The two smaller wreaths lie on the ball, shifted to the upper left where the
    // light falls.
    return [
      wreath(x, y, r * 0.92, 26, r * 0.15, leaf),
      oval(x, y, r * 0.96, r * 0.89, ball(lit(tone, 0.5), lit(tone, 0.16), tone, shade(tone, 0.24))),
      wreath(x - r * 0.12, y - r * 0.12, r * 0.56, 13, r * 0.12, up => (up > 0 ? lit(tone, 0.4) : lit(tone, 0.1))),
      wreath(x - r * 0.2, y - r * 0.22, r * 0.24, 7, r * 0.1, () => lit(tone, 0.55)),
    ].join('');
  };
  // Only the front lumps carry blossoms, since those on the hinder ones would mostly be covered.
  const flowers = LUMPS.slice(BACK).flatMap(([x, y, r]) =>
    Array.from({ length: 13 }, (_, i) => {
      // The square root spreads the points evenly over the disc; without it they would crowd at
      // the centre.
      const [angle, far] = [next() * Math.PI * 2, Math.sqrt(next()) * r * 0.94];
      return blossom(
        x + Math.cos(angle) * far,
        y + Math.sin(angle) * far * 0.9,
        0.7 + next() * 0.7,
        i % 3 ? '#fff6dc' : '#ffd0dc',
        next() * 72,
      );
    }),
  );
  // The second slice counts from 0 again, so `BACK` is added to its index. Without that, `lump`
  // would paint nearly all the front lumps in the colours of the back.
  return (
    oval(375, 500, 420, 250, glow(heart)) +
    LUMPS.slice(0, BACK).map(lump).join('') +
    LUMPS.slice(BACK)
      .map((spot, i) => lump(spot, i + BACK))
      .join('') +
    flowers.join('')
  );
}

const TRUNK =
  'M286 940C318 900 318 800 304 720C288 640 226 590 150 540L178 524C240 560 290 590 330 612C336 560 330 520 320 470H352C360 520 364 560 376 590C390 560 394 520 404 470H434C424 520 420 560 424 612C464 590 514 560 574 524L602 540C526 590 464 640 448 720C434 800 434 900 466 940C484 956 500 962 516 976H236C252 962 268 956 286 940Z';

/**
 * The stretch is made around x = 375: move the axis to 0, widen by 1.42, move back. The left
 * branch tip at 150 lands at 55.5, while heights stay as they are.
 */
function trunk() {
  const art = [
    oval(380, 968, 270, 34, '#3a1f5c', 0.3),
    shape(TRUNK, across('#f0b08c', '#c98074', '#93566e', '#663f6c')),
    ...[
      'M296 936C340 880 336 780 324 700C314 650 290 620 250 590',
      'M372 960C376 860 372 740 376 630',
      'M452 936C412 880 414 780 426 700C434 656 460 620 500 590',
    ].map((path, i) => line(path, i === 2 ? '#4a2f5c' : '#ffd0a0', 7, 0.4)),
  ].join('');
  return `<g transform="translate(375 0) scale(1.42 1) translate(-375 0)">${art}</g>`;
}

/** Red ribbons with small plaques: the wishes of the townspeople. */
function ribbons() {
  const next = dice(52);
  return times(26, i => {
    // Ribbons hang about 35 apart. Those less than 76 from the axis are dropped to keep the trunk
    // free, but they have already taken two draws by then; a ribbon that hangs takes a third for
    // its tilt.
    const x = -60 + i * 35 + next() * 12;
    const y = 520 + Math.sin(i * 1.3) * 36 - Math.abs(x - 375) * 0.02;
    const long = 56 + next() * 56;
    const tone = i % 4 === 1 ? '#ffb04a' : '#f0505a';
    // The ribbon ends in a notch 8 deep. Every third one carries a plaque, which starts 2 above
    // the ribbon's end so that no gap shows.
    return Math.abs(x - 375) < 76
      ? ''
      : `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(next() * 10 - 5)})">${shape(`M-4 0H4L6 ${round(long)}L0 ${round(long - 8)}L-6 ${round(long)}Z`, down(shade(tone, 0.24), tone, lit(tone, 0.2)))}${i % 3 ? '' : box(-10, long - 2, 20, 30, down('#fff0c8', '#f0bd74'), 4) + line(`M0 ${round(long + 5)}v16`, '#b9603e', 3)}</g>`;
  });
}

const town = (color: string) => {
  const next = dice(12);
  return times(30, i => {
    // Houses stand 35 apart and are at least 36 wide, so the row has no gaps. Width is drawn
    // before height, and swapping them would change the whole row.
    const [x, w, h] = [-130 + i * 35, 36 + next() * 10, 40 + next() * 50];
    const y = 800 - h;
    return (
      box(x, y, w, h + 30, mix(color, '#ff9f8a', (i % 3) * 0.08)) +
      shape(
        `M${round(x - 8)} ${round(y + 2)}Q${round(x + w * 0.3)} ${round(y - 4)} ${round(x + w / 2)} ${round(y - 20)}Q${round(x + w * 0.7)} ${round(y - 4)} ${round(x + w + 8)} ${round(y + 2)}Z`,
        shade(color, 0.25),
      ) +
      [0.22, 0.6].map(k => (next() > 0.25 ? box(x + w * k, y + 12 + next() * 14, 7, 10, '#ffdc82', 2) : '')).join('')
    );
  });
};

/** Sky, town and hill: may stand still behind the tree. */
function wishGround(mood: WishMood = WISH_MOODS.dusk) {
  // Works from far to near: sky, stars, glow on the horizon, pagoda, houses, hill, flowers. The
  // hill must follow the houses because it covers their feet.
  const next = dice(8);
  return [
    box(-125, 0, 1000, 860, down(...mood.sky)),
    times(90, () => {
      const r = 0.8 + next() * 2;
      return oval(next() * 1000 - 125, next() * 420, r, r, '#fff6d0', 0.85);
    }),
    oval(375, 760, 620, 200, glow('#ffd9a0')),
    put(96, 806, 0.9, pagoda(mix(mood.town, '#ffb08a', 0.25), shade(mood.town, 0.3))),
    town(mood.town),
    shape('M-125 840Q120 760 375 762Q630 760 875 840V1060H-125Z', down(...mood.hill)),
    times(70, i => {
      const [x, y] = [next() * 1000 - 125, 800 + next() * 240];
      // Depth on the hill, about 0.17 at y = 800 and 1.17 at y = 1040. It makes near flowers
      // larger, from roughly 0.5 up to 1.2.
      const far = (y - 760) / 240;
      // Leaves out flowers that would float above the slope. The limit is 764 in the middle and
      // 844 at either side, following the curve of the hill.
      return y < 764 + ((x - 375) / 500) ** 2 * 80
        ? ''
        : blossom(x, y, 0.4 + far * 0.7, ['#fff3dc', '#ffb8cc', '#ffe08a'][i % 3]!, x);
    }),
  ].join('');
}

/**
 * The crown has to come after the trunk to hide the ends of the branches, and the ribbons come
 * last to hang in front of the leaves.
 */
export function greatTree(mood: WishMood = WISH_MOODS.dusk) {
  const next = dice(33);
  return [
    trunk(),
    crown(mood),
    times(46, () => {
      // Spreads the lights evenly over an ellipse 860 wide and 400 high; the root does the same
      // work as for the blossoms.
      const [angle, far] = [next() * Math.PI * 2, Math.sqrt(next())];
      const [x, y] = [375 + Math.cos(angle) * far * 430, 350 + Math.sin(angle) * far * 200];
      return oval(x, y, 15, 15, glow('#fff0a0')) + oval(x, y, 3.4, 3.4, '#fffdf0');
    }),
    ribbons(),
  ].join('');
}

/** The stone ring at the foot of the tree, with lights that people brought. */
const wishRing = () =>
  [
    oval(375, 984, 262, 50, '#3a1f5c', 0.28),
    shape('M125 966V984A250 46 0 0 0 625 984V966Z', across('#ffe9d8', '#f0c9c0', '#b08ab0')),
    oval(375, 966, 250, 46, down('#fff6e6', '#f6d6cc')),
    oval(375, 966, 210, 36, glow('#ffe9a0')),
    ...[
      [96, 950, 0.7],
      [654, 950, 0.7],
      [40, 1000, 0.9],
      [710, 1000, 0.9],
    ].map(([x, y, size]) =>
      put(
        x!,
        y!,
        size!,
        oval(0, -26, 80, 70, glow('#ffc765')) + line('M0 0V-66', '#7c4a60', 7) + put(0, -72, 0.82, lantern()),
      ),
    ),
  ].join('');

/** A wish as a ball of glass. Draw its prize between `wishBall` and `wishShine`. */
const wishBall = (color: string, r: number) =>
  oval(0, 0, r * 1.7, r * 1.7, glow(lit(color, 0.5))) +
  shape(`M${-r * 0.08} ${-r * 1.9}H${r * 0.08}V${-r * 0.9}H${-r * 0.08}Z`, '#f0505a') +
  oval(0, 0, r, r, '#ffffff') +
  oval(0, 0, r * 0.95, r * 0.95, ball('#ffffff', lit(color, 0.7), lit(color, 0.25), color));

/**
 * Drawn for a radius of 60 and scaled as a whole, stroke widths included, so `r` = 120 doubles
 * everything. `wishBall` computes its sizes from `r` directly.
 */
const wishShine = (color: string, r: number) =>
  `<g transform="scale(${round(r / 60)})">${shape('M-42 -20Q-34 -46 -6 -50Q-26 -38 -34 -14Z', '#ffffff', 0.85)}${box(-15, -70, 30, 14, down('#ffe9a0', '#f0a840'), 6)}${shape('M0 -70C-26 -92 -34 -66 0 -68C34 -66 26 -92 0 -70Z', down('#ff8a7c', '#e0404e'))}${line('M-44 40Q0 74 44 40', shade(color, 0.1), 2, 0.25)}</g>`;

/**
 * The box leaves 1.7 radii at the sides and below, just enough for the glow, and 1.9 above for the
 * ribbon. For `r` = 60 that is -102, -114, 204, 216.
 */
export const wishBallSvg = (color: string, r: number) =>
  drawing(wishBall(color, r), [-r * 1.7, -r * 1.9, r * 3.4, r * 3.6]);
/**
 * Must keep the same box as `wishBallSvg`, or the shine slips off the ball when the two are
 * stacked with equal `r`.
 */
export const wishShineSvg = (color: string, r: number) =>
  drawing(wishShine(color, r), [-r * 1.7, -r * 1.9, r * 3.4, r * 3.6]);

/**
 * The ring comes last because it covers the foot of the trunk.
 */
export const wishTree = (mood: WishMood = WISH_MOODS.dusk) =>
  drawing(wishGround(mood) + greatTree(mood) + wishRing(), WISH_BOX);
