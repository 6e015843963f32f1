/*
 * Wraps art as SVG text and lets one drawing hold another by its address. Pictures are centred:
 * size 8 at 4, 4 covers 0 to 8.
 */
import { addressOf, type Made } from './made.ts';
import type { Box } from './raster.ts';

export const svg = (box: Box, art: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box.join(' ')}">${art}</svg>`;

/** Draws a picture around a point. */
export type Icon = (x: number, y: number, size: number) => string;

export const image = (picture: Made): Icon => {
  const address = addressOf(picture);
  return (x, y, size) =>
    `<image href="${address}" x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"/>`;
};
