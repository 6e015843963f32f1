const channels = (color: string) => [1, 3, 5].map(i => Number.parseInt(color.slice(i, i + 2), 16));

export function mix(a: string, b: string, share: number) {
  const to = channels(b);
  const mixed = channels(a).map((from, i) => Math.round(from + (to[i]! - from) * share));
  return `#${mixed.map(value => value.toString(16).padStart(2, '0')).join('')}`;
}

/** Lighter towards warm white. */
export const light = (color: string, share: number) => mix(color, '#fffaf2', share);

/** Darker towards plum: shadows never turn grey. */
export const deep = (color: string, share: number) => mix(color, '#4a1f52', share);

export interface Palette {
  name: string;
  base: string;
  second: string;
  accent: string;
  metal: string;
  /** What rich pieces fade into. */
  fade: string;
}

const COLORS: [name: string, base: string, second: string, accent: string, fade: string][] = [
  ['blush', '#ff9fb6', '#fff3ee', '#ff5f8a', '#c9b2ff'],
  ['sky', '#8ccbff', '#ffffff', '#4f8df5', '#c3b0fb'],
  ['butter', '#ffd873', '#fffaf0', '#ff9a4d', '#ff9f8a'],
  ['mint', '#8fe0c3', '#fffdf5', '#35b394', '#8cc9f7'],
  ['lilac', '#c5a8f8', '#fff6ff', '#8a63e0', '#9ad8f7'],
  ['cream', '#fbeede', '#ffffff', '#e2a06c', '#ffbfc6'],
  ['cherry', '#ee4f62', '#fff0ea', '#ffd166', '#ffb35c'],
  ['navy', '#4a62ad', '#f4f6ff', '#ffcf6b', '#b79cf0'],
  ['coral', '#ff8f73', '#fff3e6', '#ffcf5c', '#ffd47a'],
  ['cocoa', '#b58062', '#fff1df', '#f2b46e', '#f6cf9a'],
  ['night', '#5b4b86', '#efe6ff', '#f6c667', '#e98ab8'],
  ['pearl', '#f6f1fb', '#ffd9e6', '#b79cf0', '#cdb8fa'],
  ['teal', '#3fb0b5', '#f0fffb', '#ffb35c', '#a4e6c4'],
  ['rose', '#d9668f', '#ffe9ef', '#ffd28a', '#b79cf0'],
  ['denim', '#7397cf', '#eef5ff', '#f2a65a', '#c9e6fa'],
  ['ink', '#54506a', '#f5f1f7', '#ff8fab', '#d68ab0'],
];

/** Cloth colours. New ones go at the end and only with new ids: a longer list changes the looks of known ones. */
export const PALETTES: Palette[] = COLORS.map(([name, base, second, accent, fade]) => ({
  name,
  base,
  second,
  accent,
  metal: '#f7c65b',
  fade,
}));
