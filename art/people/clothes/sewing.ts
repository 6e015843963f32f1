import type { Body } from '../body.ts';
import { deep, light, type Palette } from '../colors.ts';
import { type Bone, back, lengthOf, type Point, points, round, shape, tube } from '../curves.ts';
import type { Fabric } from '../fabrics.ts';
import type { Layers } from '../layers.ts';
import type { Blur, Pen } from '../pen.ts';
import type { Trim } from '../trims.ts';

interface Cloth extends Palette {
  /** Rich pieces fade into it. */
  tip?: string;
  sparkle?: boolean;
}

/** One piece to be drawn. */
export interface Job {
  pen: Pen;
  body: Body;
  cloth: Cloth;
  fabric: Fabric;
  trim: Trim;
}

/** New pieces go at the end of their list and only with new ids: a longer list changes the looks of known ones. */
export interface Piece {
  name: string;
  draw: (job: Job) => Layers;
}

export const fold = (pen: Pen, color: string, path: string, width = 5, opacity = 0.35, blur: Blur | undefined = 2) =>
  pen.stroke(path, deep(color, 0.4), width, opacity, blur);

export const seam = (pen: Pen, color: string, path: string, width: number, opacity: number) =>
  pen.stroke(path, deep(color, 0.4), width, opacity);

export const glow = (pen: Pen, color: string, path: string, width = 6, opacity = 0.4, blur: Blur = 2) =>
  pen.stroke(path, light(color, 0.7), width, opacity, blur);

const thread = (edge: Point[]) => edge.map(([x, y]): Bone => [x, y, 0]);

/** Gathered strip along a top edge. */
export function frill(pen: Pen, edge: Point[], depth: number, color: string, step = 15) {
  const count = Math.max(2, Math.round(lengthOf(edge) / step));
  const { middle } = tube(thread(edge), 0, edge.length - 1, 0, count);
  const upper = middle.map(([x, y]): Point => [x, y]);
  const lower = middle.map(([x, y, angle], i): Point => {
    const direction = angle / 57.296;
    const drop = depth * (i % 2 ? 1.12 : 0.86);
    return [x - Math.sin(direction) * drop, y + Math.cos(direction) * drop];
  });
  const folds = upper.map((point, i) => (i % 2 ? '' : fold(pen, color, `M${point}L${lower[i]}`, 2, 0.35, 1)));
  return pen.soft(shape(upper, back(lower)), color, { depth: 4, dark: 0.35, inner: folds.join('') });
}

/** Scalloped lace edge. */
export function lace(edge: Point[], radius: number, color: string) {
  const count = Math.round(lengthOf(edge) / radius / 1.7);
  return tube(thread(edge), 0, edge.length - 1, 0, count)
    .middle.map(
      ([x, y]) =>
        `<circle cx="${round(x)}" cy="${round(y)}" r="${radius}" fill="${color}"/>
        <circle cx="${round(x)}" cy="${round(y + radius * 0.25)}" r="${round(radius * 0.28)}" fill="#d9a9b8" opacity=".55"/>`,
    )
    .join('');
}

/** Points that are given from the bust line. */
export const fromBust = ({ bust }: Body, text: string) => points(text).map(([x, y]): Point => [x, bust + y]);

/** A wide frill that leaves the shoulders free. */
export const ruffle = ({ pen, body }: Job, edge: string, depth: number, color: string, step: number) =>
  frill(pen, fromBust(body, edge), depth, color, step);
