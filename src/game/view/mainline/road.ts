// The road of the map: every landscape shares it, so the steps stay where they are.

/** Where the seven step stones lie, and how large things are there. */
export const STONES = [
  { x: 150, y: 958, size: 1.06 },
  { x: 366, y: 906, size: 0.98 },
  { x: 574, y: 850, size: 0.9 },
  { x: 384, y: 752, size: 0.8 },
  { x: 192, y: 694, size: 0.73 },
  { x: 282, y: 619, size: 0.65 },
  { x: 548, y: 560, size: 0.58 },
] as const;

/** The road's middle line: it comes from the left, and beyond the last stone it leaves to the right. */
export const LINE = [
  [-190, 1010],
  [-40, 998],
  [150, 958],
  [366, 906],
  [574, 850],
  [636, 802],
  [560, 770],
  [384, 752],
  [192, 694],
  [136, 656],
  [206, 628],
  [372, 608],
  [548, 560],
  [660, 538],
  [790, 528],
  [920, 522],
  [1010, 518],
] as const;

/** Points along a smooth line through the given ones. */
export function curve(points: readonly (readonly [number, number])[], steps = 12) {
  const result: [number, number][] = [];
  for (let i = 1; i < points.length - 2; i++) {
    const [a, b, c, d] = [points[i - 1]!, points[i]!, points[i + 1]!, points[i + 2]!];
    for (let step = 0; step < steps; step++) {
      const t = step / steps;
      const axis = (n: 0 | 1) =>
        0.5 *
        (2 * b[n] +
          (c[n] - a[n]) * t +
          (2 * a[n] - 5 * b[n] + 4 * c[n] - d[n]) * t * t +
          (3 * b[n] - a[n] - 3 * c[n] + d[n]) * t ** 3);
      result.push([axis(0), axis(1)]);
    }
  }
  return result;
}

/** Points that somebody passes who walks from one stone to the next, counted from 0. */
export function walk(from: number) {
  const line = curve(LINE);
  const nearest = (step: number) => {
    const { x, y } = STONES[step]!;
    const ways = line.map(point => Math.hypot(point[0] - x, (point[1] - y) * 2));
    return ways.indexOf(Math.min(...ways));
  };
  return line.slice(nearest(from), nearest(from + 1) + 1);
}
