import { mix } from '../people/colors.ts';

/** In shade, which stays warm. */
export const dim = (color: string, share: number) => mix(color, '#94452F', share);

/** A row of beads along a path: icing, lace, pearls, leaves. */
export const beads = (d: string, color: string, size: number, gap = size) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${size}" stroke-linecap="round" stroke-dasharray=".1 ${gap}"/>`;
