/*
 * Draws the single things of a town's streets and canal as strings of SVG markup. Pieces are
 * joined in painting order, so what comes later in a string covers what came before, and height
 * runs towards negative y. Things on land begin with the shared shadow, which lies a little to the
 * right. Lists such as goods and load are cycled by index, so they must hold at least one colour:
 * with an empty list the index is NaN and the colour undefined.
 */
import { across, ball, box, down, glow, line, lit, oval, shade, shape, times } from '../../lib/paint.ts';

// What stands in the streets of the town. Each stands on the point 0, 0.

const shadow = (rx: number, ry = rx * 0.32) => oval(rx * 0.26, 2, rx, ry, '#6b3358', 0.2);

/**
 * The halo is painted before the lantern, so it shines out behind it. The lantern reaches from -57
 * to -41 and so hides the end of the post at -42.
 */
export const streetLamp = () =>
  shadow(12) +
  line('M0 0V-42', '#6a5a72', 4.5) +
  oval(0, -48, 26, 24, glow('#ffe08a')) +
  box(-7, -57, 14, 16, '#fff0a8', 5) +
  shape('M-11 -55H11L4 -64H-4Z', '#6a5a72');

/** A barrel in which flowers grow. */
export const barrel = (blossom = '#ff8fa8') =>
  shadow(18) +
  box(-13, -18, 26, 20, across('#e8ae74', '#b9744c'), 5) +
  line('M-13 -12H13M-13 -4H13', '#8f5844', 2.6) +
  [-10, 0, 10].map((x, i) => oval(x, -22 - (i % 2) * 6, 10, 9, i % 2 ? '#84cc6c' : '#64b45e')).join('') +
  [-13, -5, 3, 12].map((x, i) => oval(x, -24 - (i % 2) * 8, 4.4, 4, blossom)).join('');

export const seat = () =>
  shadow(32, 6) +
  line('M-24 -10V0M24 -10V0', '#7c5a56', 4) +
  box(-28, -28, 56, 6, '#f0bc80', 3) +
  box(-28, -20, 56, 6, '#e2a468', 3) +
  box(-30, -12, 60, 7, '#f6cc94', 3);

export const mailbox = () =>
  shadow(15) +
  box(-13, -40, 26, 42, across('#f88c74', '#d8564c'), 8) +
  box(-16, -44, 32, 9, '#e8685a', 5) +
  box(-8, -30, 16, 4, '#7c3a44', 2) +
  box(-7, -20, 14, 10, '#fff4dc', 2);

/** Somebody has left it here for a moment. */
export const bicycle = () =>
  shadow(30, 5) +
  [-17, 17].map(x => `<circle cx="${x}" cy="-12" r="11" fill="none" stroke="#5a5068" stroke-width="3"/>`).join('') +
  line('M-17 -12L-6 -28H10L17 -12M-6 -28L2 -12H-17M2 -12L10 -28M10 -28L8 -36H15M-10 -31H-2', '#f0645a', 3.4) +
  box(10, -36, 15, 11, '#e8b070', 3) +
  oval(14, -38, 5, 4, '#ffffff') +
  oval(21, -38, 5, 4, '#ffc0d0');

/** A market stall under its cloth. */
export const marketStall = (color: string, goods: string[]) =>
  [
    shadow(50, 12),
    line('M-40 -62V0M40 -62V0', '#9a6450', 5),
    box(-42, -26, 84, 25, down('#e8b27a', '#c08256'), 5),
    box(-46, -31, 92, 8, '#f8d29c', 4),
    times(9, i =>
      oval(-36 + i * 9, -35 - (i % 2) * 5, 6.4, 6, ball(lit(goods[i % goods.length]!, 0.5), goods[i % goods.length]!)),
    ),
    times(6, i =>
      shape(
        `M${-36 + i * 12} -84h12L${-48 + (i + 1) * 16} -58a8 7 0 0 1-16 0Z`,
        i % 2 ? '#fffaf0' : i < 3 ? lit(color, 0.15) : color,
      ),
    ),
  ].join('');

/** Round crowns and slender ones: no two kinds have the same shape. */
export const lime = (color = '#86cc6a') =>
  [
    shadow(38),
    line('M0 0V-44M0 -28L14 -46', '#a8705a', 8),
    oval(18, -58, 26, 24, shade(color, 0.16)),
    oval(-18, -60, 27, 25, color),
    oval(2, -82, 30, 28, ball(lit(color, 0.5), color, shade(color, 0.1))),
  ].join('');

export const cypress = (color = '#4fa47c') =>
  shadow(20) +
  line('M0 0V-14', '#a8705a', 7) +
  shape('M0 -118C26 -70 22 -12 0 -10C-22 -12 -26 -70 0 -118Z', across(lit(color, 0.35), color, shade(color, 0.2)));

/**
 * The six white dots are placed by hand so that each lies on one of the three blossom ovals;
 * moving an oval means moving its dots.
 */
export const cherry = () =>
  [
    shadow(40),
    line('M0 0C-8 -22 8 -30 -2 -56M0 -30Q14 -40 24 -54', '#94606a', 8),
    oval(28, -62, 25, 20, '#f490ae'),
    oval(-26, -66, 27, 22, '#ffa9c0'),
    oval(2, -84, 31, 25, ball('#ffe2ea', '#ffb4c8', '#fb9db8')),
    [
      [-30, -70],
      [-8, -94],
      [12, -80],
      [30, -66],
      [-14, -72],
      [20, -98],
    ]
      .map(([x, y]) => oval(x!, y!, 3.6, 3.2, '#ffffff'))
      .join(''),
  ].join('');

/** Its strands touch the water. */
export const weeping = () =>
  shadow(40) +
  line('M0 0Q-8 -40 2 -84', '#9a705a', 10) +
  oval(0, -88, 44, 26, '#7cc468') +
  times(11, i => {
    const x = -45 + i * 9;
    // A strand starts at 0.8 of x, bows out to the side and ends at 1.14 of x, so the outer ones
    // spread furthest and the middle one hangs straight. (i * 7) % 5 makes the lengths uneven
    // without chance: i = 1 gives 2 and ends at -36, i = 2 gives 4 and ends at -46.
    return line(
      `M${x * 0.8} -90Q${x * 1.2} -70 ${x * 1.14} ${-26 - ((i * 7) % 5) * 5}`,
      i % 3 ? '#86cc6c' : '#b0e284',
      7,
    );
  }) +
  oval(-10, -98, 26, 12, '#b4e48a');

/** It climbs over the canal along `v`, from its upper end; so long and so high. */
export function archedBridge(length: number, high: number) {
  // The far end lies to the left, and half as far down as across: a length of 100 gives x = -100
  // and y = 50.
  const [x, y] = [-length, length / 2];
  const wide = 34;
  // One long edge of the arch. The control point lies twice `high` above the middle of the
  // straight line between the ends, because a quadratic curve rises only half as far as its
  // control point.
  const arc = (dx: number, dy: number, lift = 0) =>
    `${dx} ${dy - lift}Q${dx + x / 2} ${dy + y / 2 - high * 2 - lift} ${dx + x} ${dy + y - lift}`;
  const rail = (dx: number, dy: number, color: string) =>
    times(7, i => {
      const k = i / 6;
      // The curve of arc worked out at k: the straight line less 4 * high * k * (1 - k), which is
      // 0 at both ends and `high` in the middle. With length 100 and high 20, k = 0.5 gives 50 to
      // the left and 25 - 20 = 5 down. Change both together, or the posts leave the handrail.
      const [px, py] = [dx + x * k, dy + y * k - high * 4 * k * (1 - k)];
      return line(`M${px} ${py}v-18`, color, 5) + oval(px, py - 20, 4, 4, '#ffd76a');
    }) + line(`M${arc(dx, dy, 14)}`, color, 5);
  // Painted from back to front: the patch on the water, the far rail, the deck with its planks,
  // the side facing the viewer, the near rail.
  return [
    shape(`M${arc(wide, wide / 2 + 26)}L${x} ${y + 26}L0 26Z`, '#2f7a9c', 0.25),
    rail(0, 0, '#d8604e'),
    shape(
      `M${arc(0, 0)}L${x + wide} ${y + wide / 2}Q${wide + x / 2} ${wide / 2 + y / 2 - high * 2} ${wide} ${wide / 2}Z`,
      '#fbe6c0',
    ),
    times(9, i => {
      // The half step keeps the nine planks clear of both ends: the first lies at 1/18 of the way,
      // the last at 17/18.
      const k = (i + 0.5) / 9;
      return line(`M${x * k} ${y * k - high * 4 * k * (1 - k)}l${wide} ${wide / 2}`, '#e4c494', 2.6);
    }),
    shape(
      `M${arc(wide, wide / 2)}v22Q${wide + x / 2 - 4} ${wide / 2 + y / 2 - high * 1.5 + 8} ${wide} ${wide / 2 + 24}Z`,
      down('#e8c8a4', '#c49c88'),
    ),
    rail(wide, wide / 2, '#f47c62'),
  ].join('');
}

/** A flat boat with what it brings to the market. */
export const barge = (load: string[]) =>
  [
    oval(2, 5, 62, 9, '#2a6a8c', 0.28),
    times(8, i => oval(-32 + i * 8, -16 - (i % 2) * 6, 7.6, 7, load[i % load.length]!)),
    shape('M-64 -18Q0 4 66 -20Q56 5 36 6H-36Q-54 5 -64 -18Z', down('#d08a5c', '#94564a')),
    line('M-63 -17Q0 5 65 -19', '#f7d29c', 4.5),
    line('M46 -20L62 -58', '#a8705a', 3.6),
  ].join('');

export const duck = () =>
  oval(0, 1, 13, 4, '#3a90b4', 0.35) +
  oval(0, -4, 11, 6, '#ffffff') +
  oval(9, -12, 5, 5, '#ffffff') +
  shape('M13 -13l7 2l-7 2Z', '#f2a03c');

/** Tea is served here, under a parasol. */
export const teaTable = (color = '#f4705a') =>
  [
    shadow(44, 12),
    [-34, 34].map(x => box(x - 9, -13, 18, 13, down('#e8b27a', '#b87a58'), 5)).join(''),
    line('M0 -18V0', '#8f5844', 6) + oval(0, -20, 24, 9, '#fbe0b4') + oval(0, -22, 24, 9, '#fff4dc'),
    oval(-8, -25, 5, 4, '#6aaed0') + oval(8, -24, 4, 3, '#ffffff'),
    line('M0 -24V-78', '#a8705a', 4),
    shape('M-52 -56Q-40 -88 0 -94Q40 -88 52 -56Q26 -46 0 -46Q-26 -46 -52 -56Z', down(lit(color, 0.3), color)),
    shape('M-20 -48Q-18 -78 0 -94Q18 -78 20 -48Q0 -44 -20 -48Z', '#fffaf0'),
  ].join('');

/** He has all day; his line hangs in the water to the left. */
export const angler = () =>
  [
    shadow(20, 6),
    shape('M-14 0Q-17 -30 0 -32Q17 -30 14 0Z', down('#5a9ad0', '#3f78b0')),
    oval(0, -40, 13, 12, '#ffe2c8'),
    shape('M-23 -42Q0 -70 23 -42Q0 -36 -23 -42Z', down('#ffe6a4', '#e2b460')),
    line('M-6 -16L-66 -58', '#94604a', 3) + line('M-66 -58Q-70 -20 -72 2', '#ffffff', 1.6, 0.9),
    oval(-72, 2, 4, 3, '#f4574f'),
    shape('M17 0V-14H33V0Z', '#8fb4c4') + oval(25, -14, 8, 3, '#c8e8f0'),
  ].join('');

/**
 * The flower is painted after its three leaves, so its foot covers the place where they meet.
 */
export const lotus = () =>
  [
    [-20, 3, 15],
    [6, 7, 17],
    [22, -3, 12],
  ]
    .map(([x, y, r]) => oval(x!, y!, r!, r! * 0.46, '#5cb48a') + oval(x! - 2, y! - 1.5, r! * 0.74, r! * 0.3, '#84d09c'))
    .join('') + shape('M-6 2Q-18 -8 -12 -14Q-6 -12 -4 -6Q-4 -18 2 -20Q8 -18 7 -6Q10 -13 16 -13Q20 -6 9 2Z', '#ffb0cc');
