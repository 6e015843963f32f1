/*
 * Paints the coverings of one wall as SVG markup, from the colours of the room. Each is a Layer
 * that strings flat shapes together, and what comes later in the string lies on top, so the order
 * of the parts matters. Uneven looks come from remainders of the index, not from chance: the same
 * colours give the same wall. Many patterns fill ROOM exactly, with 12 × 29, 6 × 58 or 4 × 87, so
 * a new length or step needs new counts.
 */
import { tint } from '../city/tint.ts';
import { line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { mix } from '../people/colors.ts';
import { along, band, blossom, dot, HEIGHT, type Layer, LEAVES, leaf, ROOM, veins } from './surface.ts';

// What covers the walls of a room: papers, panels, and what runs along below the ceiling.

export const stripes: Layer = ({ paper }) => times(12, i => band(i * 29 + 9, 0, 11, HEIGHT, tint(paper, -0.035)));

/** Wooden panels up to the height of a table. */
export const panels: Layer = ({ wood }) =>
  along(0, 65, wood) +
  times(6, i => band(i * 58 + 9, 12, 40, 36, tint(wood, -0.1), 3) + band(i * 58 + 13, 12, 36, 32, tint(wood, 0.1), 3)) +
  along(0, 7, tint(wood, -0.2)) +
  along(57, 8, tint(wood, -0.18)) +
  along(63, 3, tint(wood, 0.25));

/** Posts, and between them a lattice below the beam. */
export const timber: Layer = ({ wood }) => {
  // The end posts, at -4 and 340, reach 4 past both ends of the wall. Posts come last because they
  // cover the beams and the lattice.
  const post = (x: number) => band(x, 0, 12, HEIGHT, wood) + band(x, 0, 4, HEIGHT, tint(wood, 0.18));
  return (
    line(
      times(12, i => `M${i * 29 + 3},-194h20v-9h-11v4`),
      tint(wood, 0.25),
      2.5,
    ) +
    along(189, 3, tint(wood, 0.1)) +
    along(206, 9, tint(wood, -0.1)) +
    [-4, 165, 340].map(post).join('')
  );
};

/** Icing runs down from the cornice. */
export const icing: Layer = ({ trim }) => {
  const drops = [16, 30, 12, 24, 38, 14, 22, 34, 12, 26, 18, 32];
  // Each drop goes down, round its tip and back up to the ceiling. The curve adds 13: the first
  // drop, 16 long, ends 29 below the ceiling. Twelve drops of 29 make up the wall's 348.
  const run = (lower: number) =>
    `M0,-${HEIGHT}${drops.map(drop => `v${drop + lower}a14.5,13 0 0 0 29,0v-${drop + lower}`).join('')}Z`;
  const sprinkles = times(18, i =>
    band(i * 19 + 8, 196 - ((i * 7) % 12), 8, 3.4, ['#FFB92E', '#7CCB8B', '#8DBBF2', trim][i % 4]!, 1.7),
  );
  // The shadow is the same outline with drops 3 longer, so it must lie below the white and shows
  // along the tips.
  return shape(run(3), '#B8506A', 0.16) + shape(run(0), '#FFFAF4') + sprinkles;
};

/**
 * Odd rows start half a step further left, so tiles run past the ends of the wall. A remainder of
 * 0 picks a coloured one: in row 1 that is i = 4, as (4 + 3) % 7 is 0.
 */
export const glazedTiles: Layer = ({ paper, trim }) =>
  along(0, 76, tint(paper, -0.1)) +
  times(4, row =>
    times(10, i =>
      band(i * 38 - (row % 2) * 19 + 1.5, row * 17 + 8, 35, 14.5, (i + row * 3) % 7 ? '#FFF6F2' : tint(paper, 0.25), 3),
    ),
  ) +
  along(0, 8, trim) +
  along(75, 7, trim) +
  along(79, 3, tint(trim, 0.35));

export const boards: Layer = ({ paper }) =>
  times(12, i => band(i * 29, 0, 2.5, HEIGHT, tint(paper, -0.08)) + band(i * 29 + 2.5, 0, 2, HEIGHT, tint(paper, 0.3)));

/** A white trellis, and above it what climbs. */
export const trellis: Layer = ({ paper, wood }) =>
  along(0, 66, tint(paper, -0.12)) +
  line(
    times(13, i => `M${i * 29 - 29},-8l56,-56m0,56l-56,-56`),
    '#FFFDF3',
    3.5,
  ) +
  along(0, 9, '#FFFDF3') +
  along(62, 7, '#FFFDF3') +
  along(60, 2, tint(wood, -0.1));

export const garland: Layer = ({ trim }) => {
  // The string hangs in four arcs of 87: at 0 and 87 it is at y = -212, in the middle, at 43.5, at
  // -190. Leaves and blossoms both ask here and so follow one curve.
  const sag = (x: number) => -HEIGHT + 3 + 22 * Math.sin(((x % 87) / 87) * Math.PI);
  const leaves = times(58, i => leaf(i * 6, sag(i * 6), 100 + ((i * 67) % 160), 0.8, LEAVES[i % 3]!));
  return leaves + times(12, i => blossom(i * 29 + 14, sag(i * 29 + 14) + 2, 4.2, i % 3 ? trim : '#FFFDF3'));
};

/** Fields in moulded frames with a bow above each. */
export const boiserie: Layer = ({ paper, trim }) => {
  // Three fields laid over each other make the moulding: the light one stays visible on the left
  // and above, the dark one on the right and below.
  const frame = (x: number, z: number, width: number, height: number) =>
    band(x, z, width, height, tint(paper, 0.55), 4) +
    band(x + 4, z, width - 4, height - 4, tint(paper, -0.1), 3) +
    band(x + 4, z + 4, width - 8, height - 8, tint(paper, 0.12), 2);
  const bow = (x: number) =>
    shape(`M${x},-194q-14,-12 -16,-2t16,2q14,-12 16,-2t-16,2l-8,14m8,-14l8,14l-8,-12l-8,12Z`, tint(trim, 0.45)) +
    dot(x, -194, 3, tint(trim, 0.2));
  return (
    times(3, i => frame(i * 114 + 12, 74, 96, 120) + frame(i * 114 + 12, 16, 96, 36) + bow(i * 114 + 60)) +
    along(58, 8, tint(paper, 0.55)) +
    along(56, 2, '#EBC77B') +
    along(0, 9, tint(paper, 0.55)) +
    along(9, 2, '#EBC77B') +
    along(208, 7, tint(paper, 0.55))
  );
};

/** Ink mountains on rice paper. */
export const mountains: Layer = ({ paper, trim }) =>
  shape(
    'M0,-92Q30,-150 58,-128T110,-142Q140,-176 170,-130T230,-122Q268,-164 296,-132T348,-120V0H0Z',
    mix(paper, trim, 0.13),
  ) + shape('M0,-70Q40,-116 84,-88T170,-96Q206,-128 240,-92T348,-94V0H0Z', mix(paper, trim, 0.24));

/** Below the ceiling is room for what nobody has asked for in years. */
export const highShelf: Layer = ({ paper, wood }) => {
  const book = (i: number) => {
    const color = mix(['#5E8FC0', '#D98A5B', '#7CAE86', '#C9696B', '#E2B45C'][(i * 3 + (i % 4)) % 5]!, paper, 0.2);
    const height = 17 + ((i * 5) % 7);
    // Of nine places one stays empty, and the next book leans to the left into that gap, turning
    // around its lower left corner.
    if (i % 9 === 5) return put(i * 9, -190, 1, turned(-20, band(0, 0, 7.5, 19, color, 1)));
    return i % 9 === 4 ? '' : band(i * 9 + 1, 190, 7.5, height, color, 1) + band(i * 9 + 1, 194, 7.5, 2, '#FFF6DF');
  };
  return along(190, 25, tint(wood, 0.42)) + times(39, book) + along(185, 6, wood) + along(182, 3, tint(wood, -0.2));
};

/** Narrow boards with a rail to put things on. */
export const wainscot: Layer = ({ wood }) =>
  along(0, 60, wood) +
  times(16, i => band(i * 22, 0, 2, 60, tint(wood, -0.16)) + band(i * 22 + 2, 0, 2, 60, tint(wood, 0.14))) +
  along(0, 8, tint(wood, -0.2)) +
  along(58, 7, tint(wood, 0.22)) +
  along(55, 3, tint(wood, -0.22));

/** Bare bricks below, and where the plaster has come off. */
export const bricks: Layer = ({ paper, trim }) => {
  const brick = (x: number, row: number, i: number) =>
    band(x + 1, row * 12 + 1, 27, 10, mix(paper, trim, 0.42 + ((i * 5 + row * 3) % 4) * 0.09), 1.5);
  const holes = [
    [6, 0, 3],
    [7, 0, 2],
    [8, 0, 1],
    [14, 6, 3],
    [15, 5, 4],
    [16, 6, 3],
    [6, 10, 3],
    [7, 10, 3],
    [8, 11, 2],
  ];
  // Odd rows start half a brick to the left and need the thirteenth brick to reach the right end.
  // The holes use the same shift to stay in line.
  const wall = times(5, row => times(13, i => brick(i * 29 - (row % 2) * 14.5, row, i)));
  return (
    along(0, 61, mix(paper, trim, 0.2)) +
    wall +
    holes.map(([row, from, count]) => times(count!, i => brick((from! + i) * 29 - (row! % 2) * 14.5, row!, i))).join('')
  );
};

export const rail: Layer = ({ wood }) =>
  along(0, 8, wood) + along(61, 8, wood) + along(67, 3, tint(wood, 0.3)) + along(58, 3, tint(wood, -0.3));

/** Padded satin with a button in every corner. */
export const satin: Layer = ({ paper, trim }) => {
  const size = ROOM / 7;
  // `x` moves the seams and also picks their colour: 0 gives the dark lines, 2 the light ones
  // beside them. They end 65 above the floor.
  const seams = (x: number) =>
    line(
      times(11, i => `M${(i - 2) * size + x},-${HEIGHT}l75,150m0,-150l-75,150`),
      x ? tint(paper, 0.5) : tint(paper, -0.09),
      2,
    );
  return (
    seams(0) + seams(2) + times(4, row => times(8, i => dot((i - (row % 2) / 2) * size, row * size - HEIGHT, 3, trim)))
  );
};

export const marblePanels: Layer = ({ floor, wood, trim }) =>
  along(0, 70, floor) +
  times(
    4,
    i =>
      band(i * 87 + 7, 17, 73, 42, tint(wood, 0.55), 2) +
      veins(`M${i * 87 + 14},-22q18,-10 22,-22t26,-14m-18,34q10,-2 16,-12`, tint(wood, 0.8)),
  ) +
  along(0, 9, tint(wood, 0.1)) +
  along(9, 3, trim) +
  along(66, 5, trim) +
  along(69, 2, tint(trim, 0.5));

/** Cloth in folds keeps the room silent. */
export const folds: Layer = ({ paper }) =>
  times(15, i => band(i * 24, 0, 9, HEIGHT, tint(paper, -0.07)) + band(i * 24 + 14, 0, 5, HEIGHT, tint(paper, 0.28)));

export const valance: Layer = ({ trim }) => {
  // `depth` is where the curve is pulled to; the cloth sags half as far, so 44 ends 14 + 22 = 36
  // below the ceiling. Layers go from deep to shallow, else the first would hide the others.
  const swag = (i: number, depth: number) => `M${i * 58},-${HEIGHT}h58v14q-29,${depth} -58,0Z`;
  return (
    times(
      6,
      i =>
        shape(swag(i, 44), tint(trim, -0.12)) +
        shape(swag(i, 34), trim) +
        shape(swag(i, 12), tint(trim, 0.14)) +
        dot(i * 58, -196, 4, '#FFD36B'),
    ) + dot(348, -196, 4, '#FFD36B')
  );
};

export const stepLights: Layer = ({ wood }) =>
  along(0, 26, wood) +
  along(24, 4, tint(wood, 0.3)) +
  times(6, i => oval(i * 58 + 29, -12, 17, 9, '#FFE7A8', 0.35) + band(i * 58 + 20, 9, 18, 6, '#FFF0BE', 3));
