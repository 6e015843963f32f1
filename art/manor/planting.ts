/*
 * Draws plants, stones and animals as strings of SVG markup around their own 0, 0, with y negative
 * upwards, for land.ts and nature.ts to move and scale. Most share `shadow` for the ground and
 * `cloud` for rounded masses. Parts are joined from back to front: shadow first, then stem, crown
 * and small details. Colours given as parameters let one shape serve as several plants.
 */
import { ball, dice, down, line, lit, oval, round, shade, shape, times } from '../lib/paint.ts';

// What grows and stands in the grounds of the estate. Each stands on the point 0, 0; a tree is about 130 high.

const WOOD = '#9a6450';

/**
 * The shadow leans to the right by 0.22 of its radius: for 50 the centre is at 11 and the height
 * radius is 17.
 */
const shadow = (rx: number) => oval(rx * 0.22, 3, rx, rx * 0.34, '#3f6a4a', 0.26);
/**
 * `flat` is the height radius as a share of the width radius, so smaller values give a flatter
 * mass.
 */
const cloud = (x: number, y: number, rx: number, color: string, flat = 0.84) =>
  oval(x, y, rx, rx * flat, ball(lit(color, 0.5), color, shade(color, 0.2)));

/** A crooked trunk and a crown that is all blossom, or all autumn. */
export const plum = (color = '#ff9dba', petal = '#fff2f4') => {
  // Petals are scattered from a seed made of the colours: the defaults give 7 + 102 = 109. `petal`
  // needs at least four characters, or `charCodeAt(3)` yields NaN. Among colours written with six
  // digits, only the fourth character of `petal` changes the seed.
  const next = dice(color.length + petal.charCodeAt(3));
  return [
    shadow(46),
    line('M0 0C-12 -28 10 -42 -3 -76M-2 -38Q18 -52 32 -80M-2 -52Q-22 -62 -34 -88', WOOD, 10),
    cloud(-36, -92, 26, shade(color, 0.06)),
    cloud(36, -88, 27, shade(color, 0.1)),
    cloud(4, -80, 27, color),
    cloud(0, -114, 34, color),
    times(13, () => oval(next() * 84 - 42, -78 - next() * 56, 3.6, 3.2, petal, 0.95)),
  ].join('');
};

/** Clouds of needles on a bent trunk, as in old paintings. */
export const pine = () => {
  // The dark oval lies 2 to the right and 7 lower, so it shows below the green as the underside of
  // the needles.
  const layer = (x: number, y: number, rx: number) =>
    oval(x + 2, y + 7, rx, rx * 0.34, '#2f7a62') + cloud(x, y, rx, '#56ae7c', 0.4);
  return [
    shadow(52),
    line('M0 0C-22 -40 30 -72 2 -128M4 -54Q-20 -62 -42 -66M10 -80Q30 -86 46 -88', '#a06a52', 11),
    layer(-46, -70, 34),
    layer(48, -94, 36),
    layer(-20, -112, 36),
    layer(8, -140, 32),
  ].join('');
};

const STALKS = [-34, -20, -7, 8, 22, 36];

export const bamboo = () =>
  shadow(50) +
  STALKS.map((x, i) => {
    // One height for each entry of STALKS, by position. A stalk added there without a height here
    // would put NaN into its path.
    const high = [104, 142, 120, 154, 128, 98][i]!;
    // The lean grows with the distance from the middle, so the stalks fan out: the one at -34 has
    // its tip near -42.
    const lean = x * 0.24;
    const stalk = line(`M${x} 0L${round(x + lean)} ${-high}`, i % 2 ? '#8ccb62' : '#6cb254', 6);
    // Rings sit at 0.2, 0.4 and 0.6 of the height, which is 28.4, 56.8 and 85.2 on a stalk of 142.
    const rings = times(3, k =>
      line(`M${round(x + lean * k * 0.26 - 3)} ${-high * (0.2 + k * 0.2)}h6`, '#4c9248', 2.6),
    );
    // Leaves climb from 0.56 of the height to the very tip, in turn to the left and to the right.
    // Multiplying by `way` mirrors the path.
    const leaves = times(5, k => {
      const [a, b] = [round(x + lean), round(-high * (0.56 + k * 0.11))];
      const way = k % 2 ? 1 : -1;
      return shape(
        `M${a} ${b}q${way * 14} -12 ${way * 32} 5q${-way * 20} 4 ${-way * 32} -5Z`,
        k % 3 ? '#5cae52' : '#94d46c',
      );
    });
    return stalk + rings + leaves;
  }).join('');

/** Its strands hang over the water. */
export const willow = () => {
  const strand = (i: number) => {
    const x = -64 + i * 10.6;
    // The sine makes the ends uneven without dice, between -26 and -56. Strand 0 ends at -26, as
    // its sine is 0.
    const foot = -26 - Math.abs(Math.sin(i * 2.1)) * 30;
    return line(
      `M${round(x * 0.55)} -122Q${round(x * 1.12)} -116 ${round(x * 1.1)} ${round(foot)}`,
      i % 3 ? '#84c864' : '#a8dc7c',
      8,
    );
  };
  // The strands go between the two clouds, so that they come out from under the upper one.
  return [
    shadow(60),
    line('M2 0C-10 -40 14 -70 0 -120', WOOD, 14),
    cloud(0, -118, 50, '#74bc5c', 0.62),
    times(13, strand),
    cloud(-8, -132, 36, '#98d474', 0.5),
  ].join('');
};

export const banana = () => {
  // The thin bright line runs over the broad one on the same path and becomes the rib, so it has
  // to come second.
  const leaf = (path: string, color: string) => line(path, color, 19) + line(path, lit(color, 0.5), 3);
  return [
    shadow(40),
    line('M0 0Q4 -30 0 -52', '#b4b45c', 13),
    leaf('M0 -48Q-26 -74 -54 -50', '#5eb468'),
    leaf('M0 -48Q30 -78 58 -48', '#4ca460'),
    leaf('M0 -48Q-24 -104 -46 -102', '#7ccc74'),
    leaf('M0 -48Q18 -106 42 -104', '#6cc06c'),
    leaf('M0 -48Q-4 -100 0 -126', '#94d87c'),
  ].join('');
};

/**
 * The blossoms have five fixed spots, so bushes differ in their colours only.
 */
export const bush = (blossom = '#ffffff', color = '#6cc070') =>
  [
    shadow(28),
    cloud(-15, -10, 15, shade(color, 0.08)),
    cloud(15, -10, 15, shade(color, 0.12)),
    cloud(0, -18, 18, color),
    [
      [-16, -15],
      [-5, -24],
      [8, -20],
      [17, -12],
      [-2, -10],
    ]
      .map(([x, y]) => oval(x!, y!, 4, 3.6, blossom))
      .join(''),
  ].join('');

/** A stone from the lake, worn full of holes: the more, the dearer. */
export const lakeStone = () =>
  [
    shadow(48),
    shape(
      'M-40 2Q-50 -34 -30 -52Q-38 -92 -8 -104Q16 -112 20 -80Q42 -66 36 -40Q48 -16 38 2Q0 16 -40 2Z',
      down('#eef0f2', '#a9b2c4'),
    ),
    shape('M12 -104Q20 -96 20 -80Q42 -66 36 -40Q48 -16 38 2Q24 8 10 9Q24 -30 8 -56Q18 -80 12 -104Z', '#98a2b8'),
    oval(-14, -40, 8, 12, '#77809c') + oval(6, -76, 6, 8, '#77809c') + oval(16, -24, 6, 9, '#77809c'),
    oval(-34, 0, 13, 9, '#6cc070') + oval(30, 4, 16, 9, '#58ac64'),
  ].join('');

/**
 * A closed lotus leaves `false` in the list. The filter takes it out, as `join` would write it
 * into the markup as a word.
 */
export const lotus = (open = true) =>
  [
    oval(0, 0, 27, 13, '#4fae7a') + oval(-2, -2, 23, 10, '#7ccf8a') + line('M-2 -2L18 -6M-2 -2L-18 2', '#4fae7a', 2),
    open &&
      shape('M-4 -6Q-22 -10 -18 -24Q-8 -22 -4 -14Q-8 -30 4 -38Q16 -30 12 -14Q16 -22 26 -24Q30 -10 12 -6Z', '#ff9dbe') +
        shape('M4 -6Q-8 -18 4 -34Q16 -18 4 -6Z', '#ffd6e4'),
  ]
    .filter(Boolean)
    .join('');

/**
 * The tail is at the right end, so the fish faces left.
 */
export const koi = (color = '#ff7c4c') =>
  shape('M-20 0Q-4 -9 12 -2L24 -9L21 1L26 8L12 4Q-6 9 -20 0Z', color) + oval(-4, -1, 6, 3, '#ffffff');

/** It stands on one leg and owns the lake. */
export const crane = () =>
  [
    oval(0, 2, 16, 5, '#3a88a8', 0.3),
    line('M0 0V-26', '#5a4a5c', 3),
    oval(4, -34, 21, 11, down('#ffffff', '#e4ecf4')) + shape('M14 -40Q34 -36 34 -24Q20 -22 10 -30Z', '#4a4258'),
    line('M-12 -38Q-24 -50 -16 -66', '#ffffff', 6) + line('M-14 -42Q-20 -50 -17 -58', '#4a4258', 3),
    oval(-17, -68, 7, 6, '#ffffff') + oval(-17, -73, 5, 3, '#ee5a48') + line('M-23 -67L-36 -64', '#c8a05c', 3),
  ].join('');
