import { dice, line, oval, round, shape, times } from '../../lib/paint.ts';

// The ground of the player's town, in the plane in which its streets run: `u` to the lower right, `v` to the lower left.

/** The crossing behind the third shop, from which all is measured. */
const ORIGIN = { x: 375, y: 393 };
/** From plot to plot. */
export const PITCH = 228;
export const at = (u: number, v: number, z = 0) =>
  [round(ORIGIN.x + u - v), round(ORIGIN.y + (u + v) / 2 - z)] as const;
/** The middle of a plot. */
export const middle = (i: number, j: number) => at((i + 0.5) * PITCH, (j + 0.5) * PITCH);

/** Flat art is drawn in the plane. */
export const onGround = (art: string) => `<g transform="matrix(1 .5 -1 .5 ${ORIGIN.x} ${ORIGIN.y})">${art}</g>`;
export const field = (u: number, v: number, width: number, depth: number, fill: string, radius = 0) =>
  `<rect x="${u}" y="${v}" width="${width}" height="${depth}" rx="${radius}" fill="${fill}"/>`;

/** Where the town ends at the canal, and how far it is to the other bank. */
export const QUAY = 3 * PITCH + 40;
export const CANAL = 142;
const FAR = 1500;
const DROP = 20;

const STREET = '#efdab2';
const SLABS = '#f7e8c9';

/** Streets are paved in two courses, and have no end. */
function streets() {
  const course = (path: string, offset: number) =>
    `<path d="${path}" stroke="${SLABS}" stroke-width="15" stroke-dasharray="27 3" stroke-dashoffset="${offset}"/>`;
  return times(7, i => {
    const way = (i - 3) * PITCH;
    return [-8.5, 8.5]
      .map(
        (side, k) =>
          course(`M${way + side} ${-FAR}V${QUAY - 12}`, k * 15) + course(`M${-FAR} ${way + side}H${QUAY - 12}`, k * 15),
      )
      .join('');
  });
}

/** The town's ground down to the edge of the quay. */
export const pavement = () =>
  onGround(field(-FAR, -FAR, FAR + QUAY, FAR + QUAY, STREET) + streets()) +
  line(`M${at(-FAR, QUAY - 4)}L${at(QUAY - 4, QUAY - 4)}L${at(QUAY - 4, -FAR)}`, '#fffaf0', 9);

/** Meadows beyond the canal, the canal, and the wall of the quay over it. */
export function canal() {
  const next = dice(12);
  const far = QUAY + CANAL;
  const wall = (from: readonly number[], to: readonly number[], color: string) =>
    shape(`M${from}L${to}v${DROP}L${from[0]} ${from[1]! + DROP}Z`, color);
  const [left, front, right] = [at(-FAR, QUAY), at(QUAY, QUAY), at(QUAY, -FAR)];
  const ripples = times(48, i => {
    const along = QUAY + 80 - next() * 900;
    const across = QUAY + 44 + next() * (CANAL - 60);
    const [x, y] = i % 2 ? at(along, across) : at(across, along);
    return line(`M${x} ${y}h${round(12 + next() * 26)}`, i % 3 ? '#c8f0f6' : '#ffffff', 3, 0.75);
  });
  return [
    onGround(
      field(-FAR, -FAR, FAR * 2.4, FAR * 2.4, '#a9dd7c') +
        field(-FAR, -FAR, FAR + far + 40, FAR + far + 40, '#f4e2bc') +
        field(-FAR, -FAR, FAR + far + 6, FAR + far + 6, '#fff6e0') +
        field(-FAR, -FAR, FAR + far, FAR + far, '#79cfe6') +
        field(-FAR, -FAR, FAR + far - 34, FAR + far - 34, '#68c2e0'),
    ),
    ripples,
    wall(left, front, '#e2c79c') + wall(right, front, '#c6a48c'),
    line(
      `M${left[0]} ${left[1] + DROP}L${front[0]} ${front[1] + DROP}L${right[0]} ${right[1] + DROP}`,
      '#4aa6cc',
      4,
      0.6,
    ),
  ].join('');
}

const PLOT = 190;
const RIM = 5;

/** A plot with its kerb, lit at the upper left. */
export function plot(i: number, j: number, fill: string, art = '') {
  const [u, v] = [i * PITCH + 19, j * PITCH + 19];
  return onGround(
    field(u + 3, v + 3, PLOT + 4, PLOT + 4, '#cfb084', 16) +
      field(u, v, PLOT, PLOT, '#fffaec', 14) +
      field(u + RIM, v + RIM, PLOT - RIM * 2, PLOT - RIM * 2, fill, 11) +
      `<g transform="translate(${u + PLOT / 2} ${v + PLOT / 2})">${art}</g>`,
  );
}

/** A floor of slabs around the middle of a plot. */
export const slabs = (half: number) =>
  field(-half, -half, half * 2, half * 2, '#f7e6c6', 7) +
  line(
    [-0.5, 0, 0.5].map(k => `M${-half + 4} ${half * k}H${half - 4}M${half * k} ${-half + 4}V${half - 4}`).join(''),
    '#ecd4a8',
    2.6,
  );

/** Flowers in a row along the back edges of a plot. */
export function beds(colors: string[], seed: number) {
  const next = dice(seed + 5);
  const flower = (along: number, side: number, i: number) => {
    const [a, b] = [along + next() * 4, -78 + next() * 6];
    return `<circle cx="${round(side ? a : b)}" cy="${round(side ? b : a)}" r="4.6" fill="${colors[i % colors.length]}"/>`;
  };
  return (
    field(-86, -86, 172, 18, '#6fbd62', 8) +
    field(-86, -86, 18, 172, '#84cc6c', 8) +
    times(12, i => flower(-62 + i * 12, 1, i) + flower(-62 + i * 12, 0, i + 1))
  );
}

/** Tufts on a lawn. */
export const tufts = (seed: number) => {
  const next = dice(seed + 40);
  return times(5, () => {
    const [a, b] = [next() * 110 - 55, next() * 110 - 55];
    return `<g transform="translate(${round(a)} ${round(b)}) rotate(-45)">${oval(0, 0, 16, 10, '#c9f0a0', 0.7)}</g>`;
  });
};
