/*
 * Supplies the colours, shading and larger shapes of hair. hairShading makes the fade from base to
 * tips that the bangs, manes, tails and buns share, and locks turns a list of points into the
 * curved zig-zag used for ragged edges. The shape functions each build a closed outline, add
 * strands and shine as inner art and pass both to pen.soft. Since an outline is assembled from
 * runs going once around, the order and direction of those runs matter, and back is used to
 * reverse one.
 */
import { deep, light, mix } from '../colors.ts';
import { type Bone, back, flip, line, type Point, shape, tube } from '../curves.ts';
import type { Pen, Shading } from '../pen.ts';

// How hair is drawn, in head coordinates.

/** Base colour and the tint of the tips. */
export type HairColor = [base: string, tips: string];

export const HAIR_COLORS: HairColor[] = [
  ['#5b3a34', '#a5684f'],
  ['#3b3145', '#6f5f8c'],
  ['#b9754a', '#f0b57c'],
  ['#f0c27a', '#ffe6b0'],
  ['#f39ab4', '#ffd0d8'],
  ['#8f7fd6', '#d9b7f5'],
  ['#c4523f', '#f39a68'],
  ['#6f8fd0', '#b7dcf5'],
  ['#d9c7d3', '#fff0f0'],
  ['#4c8f88', '#a6dcc4'],
  ['#7d4a3a', '#c98a62'],
  ['#2f2a3c', '#574a6b'],
];

export const lineColor = ([base]: HairColor) => deep(base, 0.45);
export const shineColor = ([, tips]: HairColor) => light(tips, 0.45);

/** Shading of hair that fades into its tips between two heights. */
export function hairShading(pen: Pen, color: HairColor, from: number, to: number, inner = '', depth = 12): Shading {
  const [base, tips] = color;
  const fill = pen.gradient(
    [
      [light(base, 0.12), 0],
      [base, 0.35],
      [mix(base, tips, 0.35), 0.7],
      [tips, 1],
    ],
    [from, to],
  );
  return { fill, shade: lineColor(color), depth, dark: 0.42, light: 0.2, inner };
}

/** Zig-zag of plump locks through the given points. */
export const locks = (points: Point[], bowed = 7): Point[][] =>
  points.slice(1).map((to, i) => {
    const from = points[i]!;
    const length = Math.hypot(from[0] - to[0], from[1] - to[1]);
    // A unit vector at right angles to the run. Two equal neighbours in the list would give a
    // length of 0 and put NaN into the path.
    const across: Point = [(to[1] - from[1]) / length, -(to[0] - from[0]) / length];
    // The sign makes the middle point sink, never rise, whichever way the run goes. From 42,-24 to
    // 30,0 the length is 26.8, the bow 2.1 and the middle moves from 36,-12 to about 37.9,-11. The
    // limit bowed takes effect only on long locks, beyond 87.5 for the default 7.
    const bow = Math.min(bowed, length * 0.08) * (across[1] < 0 ? -1 : 1);
    const middle: Point = [(from[0] + to[0]) / 2 + across[0] * bow, (from[1] + to[1]) / 2 + across[1] * bow];
    return [from, middle, to];
  });

/** Hair hanging behind the shoulders. */
interface Mane {
  /** Below the head's middle. */
  length: number;
  /** Half widths at the ears and at the end. */
  top: number;
  end: number;
  /** How far the waves swing out, and how many there are. */
  swing?: number;
  waves?: number;
  tips?: number;
}

/**
 * Builds the right side from the ears down, mirrors it for the left and joins the two with a crown
 * above and ragged tips below.
 */
export function mane(pen: Pen, color: HairColor, { length, top, end, swing = 0, waves = 2, tips = 5 }: Mane) {
  const steps = 14;
  const side = Array.from({ length: steps + 1 }, (_, i): Point => {
    const k = i / steps;
    // The second factor narrows the hair to 86 percent at the top and lets it reach full width
    // after the first quarter. The crown's end points use the same 0.86 at y -40, so they must
    // change along with it.
    const width = (top + (end - top) * k) * (0.86 + 0.14 * Math.min(1, k * 4));
    // The swing grows from nothing over the first third, which keeps the start in line with the
    // crown. With a whole number of waves it is back at about 0 at the end.
    return [width + swing * Math.sin(k * waves * 6.283) * Math.min(1, k * 3), -40 + (length + 40) * k];
  });
  const ends = Array.from({ length: tips * 2 + 1 }, (_, i): Point => {
    const x = end * (1 - i / tips);
    // Odd points are the tips, even ones the notches between them. The sines just scatter the
    // heights and depend on i alone, so the same mane comes out each time. The last term lifts the
    // outer tips.
    const y = i % 2 ? 22 + 9 * Math.sin(i * 4.3) - Math.abs(x) * 0.14 : 2 + 9 * Math.sin(i * 2.7);
    return [x, length + y];
  });
  const corner = side.at(-1)!;
  // The outermost points are replaced by the real ends of the sides, which may have swung away
  // from end; otherwise the outline would jump there.
  ends[0] = corner;
  ends[tips * 2] = [-corner[0], corner[1]];
  const crown: Point[] = [
    [-top * 0.86, -40],
    [-60, -84],
    [0, -100],
    [60, -84],
    [top * 0.86, -40],
  ];
  // Each strand is the side's curve squeezed towards the middle by k, so it follows the waves. The
  // first three points are skipped, and every third strand, from the second on, is a wide shine.
  const strands = [0.82, 0.6, 0.36, 0.1, -0.14, -0.4, -0.64, -0.84].map((k, i) => {
    const path = line(side.slice(3).map(([x, y]) => [x * k, y]));
    return i % 3 === 1
      ? pen.stroke(path, shineColor(color), 5, 0.28, 2)
      : pen.stroke(path, lineColor(color), 2.4, 0.32);
  });
  const nape = `<path d="M-70,40H70V150Q0,190 -70,150Z" fill="${lineColor(color)}" opacity=".4" ${pen.blur(12)}/>`;
  const inner = strands.join('') + nape;
  const outline = shape(crown, side, ...locks(ends, 9), back(flip(side)));
  return pen.soft(outline, color[0], hairShading(pen, color, -60, length + 20, inner, 14));
}

/** A loose tail along a bone; `wave` lets its width swing. */
export function tail(pen: Pen, color: HairColor, bone: Bone[], wave = 0) {
  // The tube's extra width swings with the sine of k * 9, so a wave of 0 leaves the bone's own
  // radii.
  const { left, right, middle } = tube(bone, 0, bone.length - 1, k => wave * Math.sin(k * 9), 16);
  const [x, y] = middle.at(-1)!;
  const tip: Point = [x, y + 14];
  // Blends the two sides point by point: 1 gives the left edge, 0 the right one, 0.5 the middle,
  // where the shine goes.
  const strand = (share: number) =>
    line(left.map(([lx, ly], i) => [lx * share + right[i]![0] * (1 - share), ly * share + right[i]![1] * (1 - share)]));
  const inner =
    pen.stroke(strand(0.28), lineColor(color), 2.2, 0.38) +
    pen.stroke(strand(0.72), lineColor(color), 2.2, 0.38) +
    pen.stroke(strand(0.5), shineColor(color), 6, 0.35, 2);
  const outline = shape(left, [left.at(-1)!, tip], [tip, right.at(-1)!], back(right));
  return pen.soft(outline, color[0], hairShading(pen, color, bone[0]![1], y, inner));
}

/** The same tail on both sides, given for the viewer's right. */
export const tails = (pen: Pen, color: HairColor, bone: Bone[], wave = 0) =>
  [1, -1]
    .map(side =>
      tail(
        pen,
        color,
        bone.map(([x, y, radius]) => [x * side, y, radius]),
        wave,
      ),
    )
    .join('');

export function bun(pen: Pen, color: HairColor, x: number, y: number, radius: number) {
  const point = (dx: number, dy: number) => `${x + radius * dx},${y + radius * dy}`;
  // Thirteen points in steps of 30 degrees; the last repeats the first and closes the ring, which
  // is slightly flatter than a circle.
  const ring = Array.from({ length: 13 }, (_, i): Point => {
    const angle = (i / 6) * Math.PI;
    return [x + radius * Math.cos(angle), y + radius * 0.94 * Math.sin(angle)];
  });
  const turns = `M${point(-0.7, 0.3)}Q${point(-0.2, -0.8)} ${point(0.6, -0.4)}M${point(-0.2, 0.7)}Q${point(0, -0.1)} ${point(0.8, 0)}`;
  const shine = `M${point(-0.5, -0.35)}Q${point(-0.1, -0.75)} ${point(0.3, -0.65)}`;
  const inner = pen.stroke(turns, lineColor(color), 2, 0.45) + pen.stroke(shine, shineColor(color), 5, 0.5, 1);
  // The fade ends at 1.6 radii below the middle, past the bun's lower edge at 0.94, so the bun
  // stops about three quarters of the way to the tips' colour.
  return pen.soft(shape(ring), color[0], hairShading(pen, color, y - radius, y + radius * 1.6, inner, 8));
}

export function braid(pen: Pen, color: HairColor, points: Point[], radius: number) {
  const r = radius;
  // Each minus sign is written in front of the number, so the radius must be positive; a negative
  // one would print a double minus and spoil the path.
  const knot = `M-${r},-6C-${r + 3},6 -${r * 0.4},16 0,18C${r * 0.4},16 ${r + 3},6 ${r},-6C${r * 0.6},-12 ${r * 0.2},-6 0,0C-${r * 0.2},-6 -${r * 0.6},-12 -${r},-6Z`;
  const bone = points.map(([x, y]): Bone => [x, y, radius]);
  const knots = tube(bone, 0, points.length - 1, 0, 8).middle.map(([x, y, angle], i) => {
    // The flat fill comes after the spread to replace the gradient. It moves towards the tips knot
    // by knot: knot 4 takes a third of their colour and is drawn at 0.78 of full size.
    const look = { ...hairShading(pen, color, -20, 50, '', 6), fill: mix(color[0], color[1], i / 12) };
    return `<g transform="translate(${x},${y}) rotate(${angle - 90}) scale(${1 - i * 0.055})">${pen.soft(knot, color[0], look)}</g>`;
  });
  // Reversed so that the first knot is painted last and each one overlaps the knot after it.
  return back(knots).join('');
}

/** Short hair behind the neck. */
export function nape(pen: Pen, color: HairColor, y = 46, width = 78) {
  const outline = shape(
    [
      [-width, -50],
      [-40, -96],
      [40, -96],
      [width, -50],
    ],
    [
      [width, -50],
      [width, 0],
      [width * 0.72, y],
    ],
    [
      [width * 0.72, y],
      [0, y + 16],
      [-width * 0.72, y],
    ],
    [
      [-width * 0.72, y],
      [-width, 0],
      [-width, -50],
    ],
  );
  // No fill from hairShading here: one darker tone of the base and no light, which sets this hair
  // back behind the neck.
  return pen.soft(outline, deep(color[0], 0.18), { shade: lineColor(color), light: 0 });
}
