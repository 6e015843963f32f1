import { readFileSync } from 'node:fs';
import { SHOPS } from '../city/streets.ts';
import { iconPng } from '../icons.ts';
import { ball, box, down, glow, line, oval, put, shape, times } from '../lib/paint.ts';
import { image } from '../lib/svg.ts';

export const LOGO = [75, 84, 600, 302] as const;

/** The game's name as outlines: the only words that are part of a picture. */
const words = () => readFileSync(new URL('words.svg', import.meta.url), 'utf8').replace(/<\/?svg[^>]*>/g, '');

const point = (radius: number, turn: number) =>
  `${(radius * Math.sin(turn)).toFixed(1)} ${(-radius * Math.cos(turn)).toFixed(1)}`;

/** The star of the city around 0, 0, lit from the upper left: each of its points has a bright and a shaded side. */
export function cityStar(size: number) {
  const tip = (i: number) => point(50, (i * Math.PI) / 2.5);
  const notch = (i: number) => point(25, ((i + 0.5) * Math.PI) / 2.5);
  const outline = `M${[0, 1, 2, 3, 4].map(i => `${tip(i)}L${notch(i)}`).join('L')}Z`;
  const round = (color: string, width: number) =>
    `<path d="${outline}" fill="${color}" stroke="${color}" stroke-width="${width}" stroke-linejoin="round"/>`;
  const facets = times(5, i => shape(`M0 0L${tip(i)}L${notch(i)}Z`, '#f08a2c', 0.34));
  return put(
    0,
    0,
    size / 100,
    round('#a8461e', 22) + round('#fff3b8', 15) + round('#ffc93c', 8) + facets + oval(-13, -15, 9, 6, '#ffffff', 0.85),
  );
}

/** The lanterns of the eight trades, along the foot of the sign. */
const trades = () =>
  SHOPS.map(({ goods }, i) => {
    const x = i < 4 ? 118 + i * 39 : 515 + (i - 4) * 39;
    return put(
      x,
      364,
      1,
      line('M0 -26V-14', '#8a3a2a', 3) +
        oval(0, 0, 18.5, 18.5, '#a8461e') +
        oval(0, 0, 16.5, 16.5, ball('#ffffff', '#fff0bc', '#ffc46a')) +
        image(iconPng(goods, 128))(0, 0, 22),
    );
  }).join('');

/** The game's name on the sign of its street, with the star of the city over it. */
export function logo() {
  return [
    trades(),
    box(112, 170, 526, 180, '#7a2030', 40),
    box(112, 160, 526, 182, down('#fff0b0', '#f6b948', '#d98a34'), 40),
    box(123, 171, 504, 160, '#9c2c34', 31),
    box(126, 175, 498, 153, down('#f9705a', '#e84a4a', '#c8344a'), 28),
    oval(375, 252, 270, 92, glow('#ffc45c'), 0.75),
    box(255, 335, 240, 49, '#9c5630', 20),
    box(255, 331, 240, 50, '#fffdf6', 20),
    box(258, 334, 234, 44, '#ffefcf', 17),
    words(),
    put(375, 142, 1, oval(0, 0, 92, 58, glow('#ffe08a')) + cityStar(92)),
  ].join('');
}
