/*
 * Writes SVG pieces as plain strings. A `Brush` gathers gradients and clip paths while the art is
 * being composed: each call stores a definition and hands back the reference to put into the art,
 * and `svg` finally wraps both together. The flower helpers below it need no brush, since they use
 * flat colours and place themselves through `put`.
 */
import { light, mix } from '../people/colors.ts';

// Tools of rooms and halls. Light comes from the upper left, shadows go towards plum.

export { light, mix };
export const deep = (color: string, share: number) => mix(color, '#5a2350', share);

/**
 * A bare colour counts as fully opaque.
 */
type Stop = string | [color: string, opacity: number];

/** Collects the gradients of one drawing. Drawings in one page need different prefixes. */
export class Brush {
  /**
   * Goes up with each definition and is never set back, which keeps the ids within one brush
   * distinct.
   */
  private count = 0;
  private defs = '';

  /**
   * Ids hold for the whole page. If two drawings both used `a`, each would define `a0`, and
   * references in the second could pick up the gradient of the first.
   */
  constructor(private prefix: string) {}

  /**
   * The id is fixed before `make` runs, so definition and reference agree. With prefix `a` the
   * first call stores `a0` and returns `url(#a0)`. Equal gradients are stored again rather than
   * shared.
   */
  private add(make: (id: string) => string) {
    const id = `${this.prefix}${this.count++}`;
    this.defs += make(id);
    return `url(#${id})`;
  }

  /**
   * Spreads the colours evenly: three of them sit at 0.000, 0.500 and 1.000. At least two are
   * needed, since a single one divides 0 by 0 and writes NaN as its offset.
   */
  private stops = (stops: Stop[]) =>
    stops
      .map((stop, i) => {
        const [color, opacity] = typeof stop === 'string' ? [stop, 1] : stop;
        return `<stop offset="${(i / (stops.length - 1)).toFixed(3)}" stop-color="${color}" stop-opacity="${opacity}"/>`;
      })
      .join('');

  down(...stops: Stop[]) {
    return this.add(
      id => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${this.stops(stops)}</linearGradient>`,
    );
  }

  /**
   * Without coordinates an SVG gradient runs from left to right across the shape it fills.
   */
  across(...stops: Stop[]) {
    return this.add(id => `<linearGradient id="${id}">${this.stops(stops)}</linearGradient>`);
  }

  slant(...stops: Stop[]) {
    return this.add(
      id => `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1">${this.stops(stops)}</linearGradient>`,
    );
  }

  /** A ball with its light at the upper left. */
  ball(...stops: Stop[]) {
    return this.add(id => `<radialGradient id="${id}" cx=".38" cy=".32" r=".78">${this.stops(stops)}</radialGradient>`);
  }

  /**
   * Falls to 45 percent of the opacity halfway out and to nothing at the rim, so no edge shows.
   */
  glow(color: string, opacity = 1) {
    return this.add(
      id =>
        `<radialGradient id="${id}">${this.stops([
          [color, opacity],
          [color, opacity * 0.45],
          [color, 0],
        ])}</radialGradient>`,
    );
  }

  /**
   * The reference belongs in a `clip-path` attribute, not in a fill.
   */
  clip(path: string) {
    return this.add(id => `<clipPath id="${id}"><path d="${path}"/></clipPath>`);
  }

  /**
   * Call it after the art is finished, because it writes only the definitions gathered so far. It
   * doesn't empty them, so a second drawing from the same brush carries the first one's too.
   */
  svg(art: string, width: number, height: number) {
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs>${this.defs}</defs>${art}</svg>`;
  }
}

/**
 * SVG applies these from right to left: scale, then turn, then move, so `x` and `y` are not
 * scaled. The size follows the art here, while `put` from `lib/paint.ts` takes it before.
 */
export const put = (x: number, y: number, art: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${art}</g>`;

/**
 * `x` is the axis of the mirror: with 100, a point at 30 appears again at 170.
 */
export const mirrored = (x: number, art: string) => `${art}<g transform="translate(${2 * x} 0) scale(-1 1)">${art}</g>`;

export const shadow = (x: number, y: number, rx: number, ry = rx * 0.2, opacity = 0.2) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#7a3350" opacity="${opacity}"/>`;

/**
 * The petal grows upwards from the origin. `half` is where the curve is pulled to, and the edge
 * reaches three quarters of it, so `petal(25, 12)` is 18 wide. Both numbers must be positive, as
 * the minus signs are written in front of them.
 */
const petal = (length: number, half: number) =>
  `M0 0C-${half} -${length * 0.3} -${half} -${length} 0 -${length}C${half} -${length} ${half} -${length * 0.3} 0 0Z`;
/**
 * Turns the path around the origin, so its root has to lie there. `from` shifts the ring so that
 * its petals show between those of the ring below.
 */
const ring = (count: number, path: string, fill: string, from = 0) =>
  Array.from(
    { length: count },
    (_, i) => `<path d="${path}" fill="${fill}" transform="rotate(${from + (i * 360) / count})"/>`,
  ).join('');

/** A full flower, about 48 across. */
export const peony = (x: number, y: number, size: number, color: string, turn = 0) =>
  put(
    x,
    y,
    `${ring(8, petal(25, 12), light(color, 0.28))}${ring(7, petal(19, 10), mix(color, '#ffffff', 0.08), 22)}${ring(6, petal(13, 7), deep(color, 0.1))}${ring(5, petal(8, 4.5), light(color, 0.5), 30)}<circle r="3.2" fill="#ffd76a"/>`,
    size,
    turn,
  );

const LEAF = 'M0 0C10 -12 30 -14 42 0C30 10 10 10 0 0Z';
/**
 * The leaf lies to the right of its root, so a turn of 0 points right and -90 points up.
 */
export const leaf = (x: number, y: number, size: number, turn: number, color = '#7cc48d') =>
  put(
    x,
    y,
    `<path d="${LEAF}" fill="${color}"/><path d="M4 -1Q20 -5 38 0" stroke="${light(color, 0.45)}" stroke-width="2" fill="none" opacity=".7"/>`,
    size,
    turn,
  );

/** A loose bunch of flowers around a point. */
export function bunch(x: number, y: number, size: number, colors: string[]) {
  // Offset and size of each flower. The large one in the middle stands last so that it overlaps
  // the others.
  const places = [
    [-34, 2, 0.9],
    [34, 0, 0.92],
    [-18, -30, 0.95],
    [20, -32, 0.9],
    [0, -58, 0.8],
    [0, -6, 1.2],
  ];
  const leaves = [-160, -130, -95, -62, -25, 5, 175].map((turn, i) =>
    leaf(0, -14, 1.45 + (i % 2) * 0.3, turn, i % 2 ? '#8fd09a' : '#6db887'),
  );
  // Leaves go under the flowers. Colours are used in turn, so `colors` needs at least one entry;
  // the growing turn keeps the flowers from looking alike.
  return put(
    x,
    y,
    leaves.join('') + places.map(([px, py, s], i) => peony(px!, py!, s!, colors[i % colors.length]!, i * 31)).join(''),
    size,
  );
}
