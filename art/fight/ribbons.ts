import type { Box } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';

// The slanted ribbons of a battle. All of them reach over the sides of the stage, which is 750 wide.

const paint = (id: string, ...colors: string[]) =>
  `<linearGradient id="${id}">${colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('')}</linearGradient>`;

/** Behind the names: the own side coral, the other violet. Above 0 is what phones with a camera at the top show besides. */
export const header = () =>
  svg(
    [-125, -120, 1000, 254],
    `<defs>${paint('own', '#F7694A', '#FF8E66')}${paint('rival', '#A78BF0', '#7C5CD6')}</defs>
    <rect x="-125" y="-120" width="1000" height="246" fill="url(#own)"/><path d="M473 -120H875V126H352Z" fill="url(#rival)"/>
    <path d="M466 -120h10L357 126h-10Z" fill="#FFF6DC"/><path d="M-125 124H875v9H-125Z" fill="#FFF6DC"/><path d="M-125 130H875v4H-125Z" fill="#C98A5A"/>`,
  );

const BAND = 'M0 47L1000 0V153L0 200Z';
const COLORS = { own: ['#F7694A', '#FF9A3C', '#FFC04A'], rival: ['#7C5CD6', '#A78BF0', '#C9A6F7'] };

/** Slides in behind whoever shows his skill. */
export function band(side: keyof typeof COLORS) {
  const streaks = [
    [560, 60, 120],
    [700, 96, 190],
    [430, 150, 90],
    [820, 44, 130],
  ].map(([x, y, length]) => `<path d="M${x} ${y! + 8}l${length} ${(-length! * 0.047).toFixed(1)}"/>`);
  return svg(
    [0, 0, 1000, 200],
    `<defs>${paint('band', ...COLORS[side])}</defs><path d="${BAND}" fill="#FFF6DC"/><path d="M0 56L1000 9V144L0 191Z" fill="url(#band)"/>
    <g stroke="#FFF6DC" stroke-width="5" stroke-linecap="round" opacity=".5">${streaks.join('')}</g>`,
  );
}

/** The end of a band with the face in it. */
export const CUT = {
  box: [0, 0, 380, 200] as Box,
  ground: `<defs>${paint('card', '#FFD27A', '#FFF0C4')}<clipPath id="cut"><path d="M0 56L356 39L328 175L0 191Z"/></clipPath></defs>
    <path d="M0 56L356 39L328 175L0 191Z" fill="url(#card)"/>`,
  edge: '<path d="M352 36h12L334 178h-12Z" fill="#FFF6DC"/>',
};
