export type Point = [x: number, y: number];

/** A point of a limb or a lock of hair, with its half thickness. */
export type Bone = [x: number, y: number, radius: number];

/** A value along an edge: always the same, or following from the share of the way (0 to 1). */
export type Ease = number | ((share: number) => number);

export const easeAt = (ease: Ease, share: number) => (typeof ease === 'function' ? ease(share) : ease);

export const round = (value: number) => Math.round(value * 10) / 10;
const text = ([x, y]: Point) => `${round(x)},${round(y)}`;

/** A smooth curve through the points, as path commands that start at the first one. */
function curve(points: Point[]) {
  let path = '';
  for (let i = 0; i < points.length - 1; i++) {
    const from = points[i]!;
    const to = points[i + 1]!;
    const before = points[i - 1] ?? from;
    const after = points[i + 2] ?? to;
    const leave: Point = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const arrive: Point = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    path += `C${text(leave)} ${text(arrive)} ${text(to)}`;
  }
  return path;
}

/** Closed outline: each argument is one smooth run of points, with a corner between runs. */
export const shape = (...runs: Point[][]) =>
  `${runs.map((run, i) => (i ? 'L' : 'M') + text(run[0]!) + curve(run)).join('')}Z`;

export const line = (points: Point[]) => `M${text(points[0]!)}${curve(points)}`;

export const flip = (points: Point[]): Point[] => points.map(([x, y]) => [-x, y]);
export const back = <T>(points: readonly T[]) => [...points].reverse();

/** The value of a table of [key, value] rows at a key, smoothly interpolated. */
export function valueAt(table: readonly Point[], key: number) {
  const next = table.findIndex(([at]) => at > key);
  if (next < 0) return table.at(-1)![1];
  if (!next) return table[0]![1];
  const slope = (i: number) =>
    i <= 0 || i >= table.length - 1 ? 0 : (table[i + 1]![1] - table[i - 1]![1]) / (table[i + 1]![0] - table[i - 1]![0]);
  const [from, to] = [table[next - 1]!, table[next]!];
  const step = to[0] - from[0];
  const t = (key - from[0]) / step;
  const t2 = t * t;
  const t3 = t2 * t;
  return (
    (2 * t3 - 3 * t2 + 1) * from[1] +
    (t3 - 2 * t2 + t) * step * slope(next - 1) +
    (3 * t2 - 2 * t3) * to[1] +
    (t3 - t2) * step * slope(next)
  );
}

export interface Tube {
  left: Point[];
  right: Point[];
  /** The middle line: x, y, direction in degrees, half width. */
  middle: [x: number, y: number, angle: number, half: number][];
}

function along(bone: readonly Bone[], position: number) {
  const i = Math.min(bone.length - 2, Math.max(0, Math.floor(position)));
  const t = position - i;
  const from = bone[i]!;
  const to = bone[i + 1]!;
  const before = bone[i - 1] ?? from;
  const after = bone[i + 2] ?? to;
  return [0, 1, 2].map(k => {
    const [a, b, c, d] = [before[k]!, from[k]!, to[k]!, after[k]!];
    return 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t ** 3);
  }) as Bone;
}

/** The two edges along a bone between two of its points (fractions allowed), widened by `ease`. */
export function tube(bone: readonly Bone[], start: number, end: number, ease: Ease = 0, steps = 8): Tube {
  const edges: Tube = { left: [], right: [], middle: [] };
  for (let i = 0; i <= steps; i++) {
    const share = i / steps;
    const position = start + (end - start) * share;
    const [x, y, radius] = along(bone, position);
    const ahead = along(bone, position + 0.02);
    const behind = along(bone, position - 0.02);
    const dx = ahead[0] - behind[0];
    const dy = ahead[1] - behind[1];
    const length = Math.hypot(dx, dy) || 1;
    const half = radius + easeAt(ease, share);
    edges.left.push([x + (dy / length) * half, y - (dx / length) * half]);
    edges.right.push([x - (dy / length) * half, y + (dx / length) * half]);
    edges.middle.push([x, y, (Math.atan2(dy, dx) * 180) / Math.PI, half]);
  }
  return edges;
}

export const lengthOf = (points: Point[]) =>
  points.slice(1).reduce((sum, [x, y], i) => sum + Math.hypot(x - points[i]![0], y - points[i]![1]), 0);

/** Writes a run of points as "x,y x,y". */
export const points = (text: string) => text.split(' ').map(point => point.split(',').map(Number) as Point);

/** The same for bones: "x,y,radius x,y,radius". */
export const bones = (text: string) => text.split(' ').map(bone => bone.split(',').map(Number) as Bone);
