import type { Body } from './body.ts';
import { mix } from './colors.ts';
import type { Pen } from './pen.ts';

// Coordinates of the head: 0, 0 is its middle, the chin is at y = 80 and the crown at y = -90.

export const HEAD =
  'M0,80C17,80 42,68 58,42C69,24 75,2 74,-24C72,-68 40,-90 0,-90C-40,-90 -72,-68 -74,-24C-75,2 -69,24 -58,42C-42,68 -17,80 0,80Z';

/** Puts art in head coordinates on the body. */
export const onHead = ({ head }: Body, art: string) =>
  art && `<g transform="translate(${head.x},${head.y}) scale(${head.scale})">${art}</g>`;

export function drawHead(pen: Pen, skin: string) {
  const shade = mix(skin, '#d96a5e', 0.5);
  const ear = (side: number) => {
    const outline = 'M-6,-15C4,-20 12,-14 11,-3C10,8 3,18 -5,16Z';
    const art =
      pen.soft(outline, skin, { shade, depth: 4, fill: skin }) + pen.stroke('M2,-9Q7,-3 1,6', shade, 1.5, 0.6);
    return `<g transform="translate(${side * 73},12) scale(${side},1)">${art}</g>`;
  };
  return (
    ear(-1) +
    ear(1) +
    pen.soft(HEAD, skin, { shade, depth: 12, dark: 0.34, light: 0.3, fill: skin }) +
    pen.stroke('M-2.5,39Q0,43 3,40', shade, 2, 1)
  );
}
