import { deep, light } from './colors.ts';
import { round } from './curves.ts';

type Stop = string | [color: string, offset: number];

interface Shading {
  fill?: string;
  /** Drawn over the fill and cut to the outline. */
  inner?: string;
  depth?: number;
  dark?: number;
  light?: number;
  shade?: string;
}

export type { Shading };

const BLURS = [1, 2, 4, 7, 12] as const;
export type Blur = (typeof BLURS)[number];

/** One drawing: collects definitions and gives every part an id of its own. */
export class Pen {
  private count = 0;
  private defs: string;

  /** Drawings that stand in one page need different prefixes. */
  constructor(private prefix: string) {
    const filter = (id: string, size: Blur, room: number) =>
      `<filter id="${prefix}${id}${size}" x="-${room}%" y="-${room}%" width="${100 + 2 * room}%" height="${100 + 2 * room}%" color-interpolation-filters="sRGB"><feGaussianBlur stdDeviation="${size}"/></filter>`;
    this.defs = BLURS.map(size => filter('b', size, 60) + filter('e', size, 20)).join('');
  }

  private define(make: (id: string) => string) {
    const id = this.prefix + this.count++;
    this.defs += make(id);
    return `url(#${id})`;
  }

  blur(size: Blur) {
    return `filter="url(#${this.prefix}b${size})"`;
  }

  /**
   * For what is cut to its outline anyway: room that nobody sees takes most of the time.
   * Blurring is the slowest part of a drawing, so let one group blur all folds of a cloth.
   */
  edgeBlur(size: Blur) {
    return `filter="url(#${this.prefix}e${size})"`;
  }

  /** From top to bottom of the shape, or between two heights of the drawing. */
  gradient(stops: Stop[], heights?: [from: number, to: number]) {
    const marks = stops.map((stop, i) => {
      const [color, offset] = typeof stop === 'string' ? [stop, share(i, stops.length)] : stop;
      return `<stop offset="${offset}" stop-color="${color}"/>`;
    });
    const [from, to] = heights ?? [0, 1];
    const units = heights ? 'gradientUnits="userSpaceOnUse"' : '';
    return this.define(
      id =>
        `<linearGradient id="${id}" x1="0" y1="${from}" x2="0" y2="${to}" ${units}>${marks.join('')}</linearGradient>`,
    );
  }

  /** A ball with its light at the upper left. */
  ball(colors: string[]) {
    const marks = colors.map((color, i) => `<stop offset="${share(i, colors.length)}" stop-color="${color}"/>`);
    return this.define(
      id => `<radialGradient id="${id}" cx="0.4" cy="0.35" r="0.75">${marks.join('')}</radialGradient>`,
    );
  }

  clip(outline: string) {
    return `clip-path="${this.define(id => `<clipPath id="${id}"><path d="${outline}"/></clipPath>`)}"`;
  }

  /** A tile of `width` and `height` that repeats over the whole drawing. */
  pattern(width: number, height: number, tile: string, scale = 1) {
    return this.define(
      id =>
        `<pattern id="${id}" width="${width}" height="${height}" patternUnits="userSpaceOnUse" patternTransform="scale(${scale})">${tile}</pattern>`,
    );
  }

  /** The house look: a filled outline with a soft dark edge below right, and a soft light edge above left. */
  soft(
    outline: string,
    color: string,
    { fill, inner = '', depth = 9, dark = 0.5, light: glow = 0.5, shade }: Shading = {},
  ) {
    const blur = this.edgeBlur(depth > 14 ? 7 : depth > 6 ? 4 : depth > 3 ? 2 : 1);
    const clip = this.clip(outline);
    const body = fill ?? this.gradient([light(color, 0.16), color, deep(color, 0.1)]);
    return `<g ${clip}><path d="${outline}" fill="${body}"/>${inner}<g fill="none" ${blur}>
      <path d="${outline}" stroke="${shade ?? deep(color, 0.38)}" stroke-width="${depth}" opacity="${dark}" transform="translate(${-depth * 0.12},${-depth * 0.16})"/>
      <path d="${outline}" stroke="${light(color, 0.8)}" stroke-width="${depth * 0.55}" opacity="${glow}" transform="translate(${depth * 0.34},${depth * 0.34})"/></g></g>`;
  }

  /** Folds, strands and seams. */
  stroke(path: string, color: string, width = 2, opacity = 0.5, blur?: Blur) {
    return `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}" ${blur ? this.blur(blur) : ''}/>`;
  }

  dot(x: number, y: number, radius: number, color: string, opacity = 1) {
    return `<circle cx="${round(x)}" cy="${round(y)}" r="${radius}" fill="${color}" opacity="${opacity}"/>`;
  }

  svg(art: string, [x, y, width, height]: readonly [number, number, number, number]) {
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}"><defs>${this.defs}</defs>${art}</svg>`;
  }
}

const share = (i: number, count: number) => round((i / (count - 1)) * 100) / 100;
