import { tint } from './tint.ts';

/** The city's ground repeats every so many design pixels: one plot in the middle, and a quarter of another in each corner. */
export const GROUND = { width: 456, height: 228 };

const EDGES: [halfHeight: number, color: string][] = [
  [97.5, '#FBEFD3'],
  [90.4, '#86C45A'],
  [88.5, '#9BD66B'],
];

/** A plot of grass with its kerb. */
function plot(x: number, y: number, grass: string) {
  const layers: [number, string][] = [...EDGES, [84.75, grass]];
  return layers
    .map(
      ([h, color]) => `<path d="M${x} ${y - h}L${x + 2 * h} ${y}L${x} ${y + h}L${x - 2 * h} ${y}Z" fill="${color}"/>`,
    )
    .join('');
}

/** The broken line in the middle of the four roads around the plot, clear of the crossings. */
function roadMarks() {
  const { width, height } = GROUND;
  return [-1, 1]
    .flatMap(side => [-1, 1].map(down => [side, down] as const))
    .flatMap(([side, down]) =>
      Array.from({ length: 5 }, (_, i) => {
        const from = 31 + 38 * i;
        const point = (x: number) => `${width / 2 + side * x} ${height / 2 + down * (height / 2 - x / 2)}`;
        return `<path d="M${point(from)}L${point(from + 13.5)}" stroke="#FFF6DF" stroke-width="4" stroke-linecap="round"/>`;
      }),
    )
    .join('');
}

export function ground() {
  const { width, height } = GROUND;
  const corners = [0, width].flatMap(x => [0, height].map(y => plot(x, y, '#A6DE74')));
  return `<rect width="${width}" height="${height}" fill="#E3CFAB"/>${corners.join('')}${plot(width / 2, height / 2, '#AFE27C')}${roadMarks()}`;
}

const pool = (x: number, y: number, rx: number, ry: number, color: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"/>`;

/** The fountain of the square; its basin stands around 0, 0. */
export const fountain = () =>
  `${pool(0, 0, 62, 31, '#E9DCC0')}${pool(0, -3, 50, 25, '#7FD0F0')}${pool(-8, -7, 26, 10, '#B9ECFF')}
  <path d="M-7-34h14v25a7 7 0 0 1-14 0Z" fill="#F3E6CC"/>
  ${pool(0, -36, 22, 9, tint('#E9DCC0', -0.04))}${pool(0, -39, 17, 6, '#8FDCF7')}
  <path d="M0-57v17M0-40c-2-16-16-18-18-4M0-40c2-16 16-18 18-4" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>`;

/** What lies under whoever stands on the ground. */
export const shadow = () => '<ellipse cx="0" cy="0" rx="16" ry="6" fill="#5A3220" opacity=".22"/>';
