import { mix } from '../people/colors.ts';

// Colours, soft fills and the frame of a drawing, shared by all scenery.

/** Scenery is drawn for wide stages too: a phone of 750 x 1334 sees the middle. */
export const STAGE = [-125, 0, 1000, 1334] as const;

export { mix };

/** Towards the sun, and towards the plum of all shadows. */
export const lit = (color: string, share: number) => mix(color, '#fff6dc', share);
export const shade = (color: string, share: number) => mix(color, '#5a2350', share);

const name = (kind: string, colors: string[]) => `url(#${kind}-${colors.map(color => color.slice(1)).join('-')})`;

/** Soft fills. Their names say what they hold, and `drawing` defines those that the art uses. */
export const down = (...colors: string[]) => name('down', colors);
export const across = (...colors: string[]) => name('across', colors);
/** Round form, lit from the upper left. */
export const ball = (...colors: string[]) => name('ball', colors);
/** Light that fades out. */
export const glow = (color: string) => name('glow', [color]);
/** A veil that is clear at its top, and one that is clear at its foot. */
export const rising = (color: string) => name('rising', [color]);
export const falling = (color: string) => name('falling', [color]);

const stops = (list: [offset: number, color: string, opacity?: number][]) =>
  list
    .map(([offset, color, opacity = 1]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('');

function define(id: string) {
  const [kind, ...codes] = id.split('-');
  const colors = codes.map(code => `#${code}`);
  const [first = '#ffffff'] = colors;
  const even = stops(colors.map((color, i) => [i / Math.max(1, colors.length - 1), color]));
  switch (kind) {
    case 'across':
      return `<linearGradient id="${id}">${even}</linearGradient>`;
    case 'ball':
      return `<radialGradient id="${id}" cx=".34" cy=".26" r=".85">${even}</radialGradient>`;
    case 'glow':
      return `<radialGradient id="${id}">${stops([
        [0, first, 0.9],
        [0.35, first, 0.42],
        [0.7, first, 0.1],
        [1, first, 0],
      ])}</radialGradient>`;
    case 'rising':
    case 'falling': {
      const [top, foot] = kind === 'rising' ? [0, 1] : [1, 0];
      return `<linearGradient id="${id}" x2="0" y2="1">${stops([
        [0, first, top],
        [1, first, foot],
      ])}</linearGradient>`;
    }
    default:
      return `<linearGradient id="${id}" x2="0" y2="1">${even}</linearGradient>`;
  }
}

/** SVG text of some art, with the soft fills that it uses. */
export function drawing(art: string, box: readonly number[] = STAGE) {
  const ids = new Set(
    [...art.matchAll(/url\(#((?:down|across|ball|glow|rising|falling)-[^)]+)\)/g)].map(([, id]) => id!),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box.join(' ')}"><defs>${[...ids].map(define).join('')}</defs>${art}</svg>`;
}

/** Colours of lit windows: they shine at every hour. */
const LAMPLIGHT = new Set(['fff4c2', 'ffcf6b', 'ffdc82', 'ffe08a', 'ffd27a']);

/** The same art in the light of another hour: every colour but that of lamps is dimmed by `light`. */
export function tinted(art: string, light: string) {
  const tint = [1, 3, 5].map(start => Number.parseInt(light.slice(start, start + 2), 16) / 255);
  const dim = (color: string) =>
    tint
      .map((share, i) => Math.round(Number.parseInt(color.slice(i * 2, i * 2 + 2), 16) * share))
      .map(value => value.toString(16).padStart(2, '0'))
      .join('');
  return art.replace(/url\(#glow-[^)]+\)|(?<=[#-])[0-9a-f]{6}(?=["\-)])/g, found =>
    found.length > 6 || LAMPLIGHT.has(found) ? found : dim(found),
  );
}

/** Puts art that stands on 0, 0 somewhere; a negative `size` mirrors it. */
export const put = (x: number, y: number, size: number, art: string) =>
  `<g transform="translate(${round(x)} ${round(y)}) scale(${round(size)} ${round(Math.abs(size))})">${art}</g>`;

export const turned = (turn: number, art: string) => `<g transform="rotate(${round(turn)})">${art}</g>`;

export const round = (value: number) => Math.round(value * 100) / 100;

export const shape = (path: string, fill: string, opacity = 1) =>
  `<path d="${path}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, opacity = 1) =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
export const box = (x: number, y: number, width: number, height: number, fill: string, radius = 0, opacity = 1) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${radius}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
export const line = (path: string, color: string, width: number, opacity = 1) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** The same numbers from 0 to 1 every time. */
export function dice(seed: number) {
  let state = seed * 7919 + 17;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');
