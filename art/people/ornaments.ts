/*
 * Builds small ornaments as SVG strings. Most are drawn around 0, 0 and then moved, turned and
 * scaled by `place`, while pearls are computed right at their points. Bows and blossoms shade
 * their parts with the pen and so add definitions to its drawing; the others are flat shapes that
 * need no pen.
 */
import { deep, light } from './colors.ts';
import { type Point, round } from './curves.ts';
import type { Pen } from './pen.ts';

// Small things that clothes and hair share, each around its own middle.

export const place = (x: number, y: number, art: string, { turn = 0, scale = 1, flip = false } = {}) => {
  // SVG applies the last transform to the art first: it is flipped and scaled, then turned, then
  // moved. So `x` and `y` are not scaled, and a flip doesn't reverse the direction of the turn.
  const parts = [`translate(${round(x)},${round(y)})`];
  if (turn) parts.push(`rotate(${turn})`);
  if (scale !== 1 || flip) parts.push(`scale(${flip ? -scale : scale},${scale})`);
  return `<g transform="${parts.join(' ')}">${art}</g>`;
};

/** Draws a thing for the viewer's right and once more mirrored. */
export const both = (art: string) => `${art}<g transform="scale(-1,1)">${art}</g>`;

export function bow(pen: Pen, x: number, y: number, scale: number, color: string, turn = 0) {
  const end = deep(color, 0.06);
  // Painted from back to front: two hanging ends, two loops, then the knot that hides where they
  // meet.
  const art = [
    pen.soft('M-2,3C-8,14 -14,24 -19,28L-9,30L-5,36C0,24 2,12 2,3Z', end, { depth: 4 }),
    pen.soft('M2,3C8,14 14,24 19,28L9,30L5,36C0,24 -2,12 -2,3Z', end, { depth: 4 }),
    pen.soft('M0,0C-8,-14 -24,-18 -29,-12C-33,-4 -32,8 -27,12C-20,15 -8,8 0,0Z', color, { depth: 6 }),
    pen.soft('M0,0C8,-14 24,-18 29,-12C33,-4 32,8 27,12C20,15 8,8 0,0Z', color, { depth: 6 }),
    pen.soft('M-6,-6Q0,-9 6,-6Q8,0 6,6Q0,9 -6,6Q-8,0 -6,-6Z', light(color, 0.15), { depth: 3 }),
  ];
  return place(x, y, art.join(''), { turn, scale });
}

export function blossom(pen: Pen, x: number, y: number, scale: number, color: string) {
  const petals = [0, 72, 144, 216, 288].map(angle => {
    // The base of the petal lies at 0, 0, the centre of the rotation, so five turns of 72 degrees
    // close the flower. Each petal adds a clip and a gradient of its own to the pen.
    const petal = pen.soft('M0,0C-9,-4 -10,-16 -3,-18Q0,-15 3,-18C10,-16 9,-4 0,0Z', color, { depth: 3, dark: 0.35 });
    return `<g transform="rotate(${angle})">${petal}</g>`;
  });
  return place(x, y, petals.join('') + pen.dot(0, 0, 4.5, '#ffd75e'), { scale });
}

export const gem = (x: number, y: number, scale: number, color: string) =>
  place(
    x,
    y,
    `<path d="M0,-8L7,-2L0,9L-7,-2Z" fill="${color}"/><path d="M0,-8L7,-2L0,-1L-7,-2Z" fill="${light(color, 0.65)}"/>
    <path d="M0,-1L7,-2L0,9Z" fill="${deep(color, 0.2)}"/>`,
    { scale },
  );

/**
 * The stroke in the fill colour rounds the points and makes the star 1.5 units larger all round,
 * before scaling.
 */
export const star = (x: number, y: number, scale: number, color: string) =>
  place(
    x,
    y,
    `<path d="M0,-10L3,-3.5L10,-3L4.5,1.8L6.3,9L0,5L-6.3,9L-4.5,1.8L-10,-3L-3,-3.5Z" fill="${color}" stroke="${color}" stroke-width="3" stroke-linejoin="round"/>`,
    { scale },
  );

export function pearls(places: Point[], radius = 2.6) {
  // `size` is a share of the radius: 0.6 of radius 4 gives a circle of 2.4.
  const spot = (x: number, y: number, size: number, color: string, opacity = 1) =>
    `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius * size)}" fill="${color}" opacity="${opacity}"/>`;
  // The shade lies to the lower right and the glint to the upper left. The shade's offset of about
  // 0.39 radius plus its own 0.6 stays just inside the pearl; a larger one would stick out.
  return places
    .map(
      ([x, y]) =>
        spot(x, y, 1, '#fff7f0') +
        spot(x + radius * 0.25, y + radius * 0.3, 0.6, '#e9d3dc', 0.7) +
        spot(x - radius * 0.3, y - radius * 0.3, 0.35, '#fff'),
    )
    .join('');
}
