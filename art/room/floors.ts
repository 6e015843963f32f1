/*
 * Draws eight floor patterns, each a function from the room's colours to one string of art for a
 * square of 348. Counters from `times` become places by remainder and division or by nested loops,
 * and later art lies over earlier art. Sizes, counts and offsets belong together: changing one of
 * them alone leaves gaps or overhang.
 */
import { box, line, shape, times } from '../lib/paint.ts';
import { mix } from '../people/colors.ts';
import { type Layer, ROOM, veins } from './surface.ts';

// Floors as seen from above. Guests stand on them, so they stay pale.

const warm = (color: string, share: number) => mix(color, '#E8AC62', share);

/** Eight-cornered tiles with little ones between them. */
export const octagons: Layer = ({ floor, trim }) => {
  const size = ROOM / 6;
  return (
    line(
      times(5, i => `M${(i + 1) * size},0v348M0,${(i + 1) * size}h348`),
      warm(floor, 0.32),
      2,
    ) +
    times(49, i => {
      const [x, y] = [(i % 7) * size, Math.floor(i / 7) * size];
      // Seven tiles per row is an odd number, so the parity of `i` alone makes neighbours differ.
      return shape(`M${x - 13},${y}l13,-13l13,13l-13,13Z`, i % 2 ? mix(floor, trim, 0.35) : warm(floor, 0.4));
    })
  );
};

/**
 * Eight squares per row is an even number, so the row is added: without it the colours would line
 * up in stripes.
 */
export const checks: Layer = ({ floor, paper }) =>
  times(64, i =>
    (i + Math.floor(i / 8)) % 2
      ? box((i % 8) * 43.5, Math.floor(i / 8) * 43.5, 43.5, 43.5, mix(floor, paper, 0.6))
      : '',
  );

/** Stone slabs, with moss where nobody steps. */
export const slabs: Layer = ({ floor, wood }) => {
  // Every row adds up to 348, such as 70 + 52 + 88 + 60 + 78.
  const widths = [
    [70, 52, 88, 60, 78],
    [48, 82, 58, 92, 68],
    [84, 64, 76, 50, 74],
    [58, 90, 54, 80, 66],
  ];
  const rows = times(7, row => {
    let x = 0;
    return widths[row % 4]!.map((width, i) => {
      const slab = box(x + 1.5, row * 50 + 1.5, width - 3, 47, warm(floor, [0.02, 0.12, 0.07][(row * 2 + i) % 3]!), 7);
      x += width;
      return slab;
    }).join('');
  });
  return box(0, 0, ROOM, ROOM, mix(floor, wood, 0.4)) + rows;
};

export const herringbone: Layer = ({ floor }) => {
  const [width, length] = [14.5, 58];
  const tones = [0.1, 0.2, 0.3].map(share => warm(floor, share));
  const inside = (x: number, y: number) => x > -length && y > -length && x < ROOM && y < ROOM;
  return times(13, strip =>
    times(46, i => {
      // Each step of `i` moves a pair of planks down and right by one width, each strip moves it
      // by one length. Strip 6 with `i` 8 starts at 0, 0 and has its upright plank at 0, 14.5.
      const [x, y] = [(strip - 6) * length + (i - 8) * width, (6 - strip) * length + (i - 8) * width];
      const plank = (left: number, top: number, w: number, d: number, tone: number) =>
        inside(left, top) ? box(left + 0.6, top + 0.6, w - 1.2, d - 1.2, tones[tone % 3]!) : '';
      return plank(x, y, length, width, i + strip) + plank(x, y + width, width, length, i * 2 + strip + 1);
    }),
  );
};

/**
 * Four planks make 464, so even the greatest shift, 97 in row 7, leaves 367 covered.
 */
export const planks: Layer = ({ floor, wood }) =>
  times(12, row =>
    times(4, i =>
      box(
        i * 116 - ((row * 47) % 116) + 1,
        row * 29 + 1,
        114,
        27,
        mix(floor, wood, [0.16, 0.24, 0.1, 0.2][(row * 3 + i) % 4]!),
        1,
      ),
    ),
  );

export const hexagons: Layer = ({ floor, wood }) => {
  const [half, side] = [21.75, 25];
  return times(10, row =>
    times(9, i => {
      const [x, y] = [i * half * 2 + (row % 2) * half, row * side * 1.5];
      // The darker third moves on after every two rows: columns 0, 3 and 6 in rows 0 and 1, then
      // 2, 5 and 8.
      const share = (i + (row % 2) + row * 2) % 3 ? 0.06 : 0.22;
      return shape(
        `M${x},${y - side + 1}l${half - 1},${side / 2}v${side - 2}l${1 - half},${side / 2}l${1 - half},-${side / 2}v${2 - side}Z`,
        mix(floor, wood, share),
      );
    }),
  );
};

export const marble: Layer = ({ floor, wood, trim }) =>
  times(16, i => {
    const [x, y] = [(i % 4) * 87, Math.floor(i / 4) * 87];
    const vein = i % 2 ? `M${x + 4},${y + 60}q26,-4 34,-24t44,-26` : `M${x + 8},${y + 12}q8,30 34,34t36,34`;
    return (
      box(x, y, 87, 87, (i + Math.floor(i / 4)) % 2 ? mix(floor, wood, 0.12) : floor) +
      veins(vein, mix(floor, wood, 0.4))
    );
  }) + line('M14,14H334V334H14ZM24,24H324V324H24Z', trim, 2.5);

export const starCarpet: Layer = ({ floor, wood }) =>
  times(49, i => {
    const [x, y] = [(i % 7) * 50 + (Math.floor(i / 7) % 2) * 25 + 12, Math.floor(i / 7) * 50 + 24];
    const size = i % 3 ? 6 : 10;
    return shape(
      `M${x},${y - size}Q${x},${y} ${x + size},${y}Q${x},${y} ${x},${y + size}Q${x},${y} ${x - size},${y}Q${x},${y} ${x},${y - size}Z`,
      i % 3 ? mix(floor, wood, 0.3) : '#FFF4CF',
    );
  });
