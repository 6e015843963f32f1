import type { SinglePicture } from '../lib/picture.ts';
import { type Box, cutter, rounded } from '../lib/raster.ts';

/** Each with its width in pixels, the part of the scene that it shows, and how round its corners are. */
const CUTS: Record<string, [width: number, box: Box, radius: number]> = {
  wide: [642, [-35, 226, 820, 324], 16],
  card: [408, [95, 262, 560, 300], 22],
  thumb: [116, [195, 264, 360, 360], 24],
};

/**
 * How the city announces an activity: alone on top of the list, among others, and in the carousel. `scene` is drawn like
 * a feast's, 1000 x 640 from (-125, 0); `name` is what the activity's plan calls its `feast`.
 */
export function announcement(name: string, scene: () => string): SinglePicture[] {
  const cut = cutter(scene, 1);
  return Object.entries(CUTS).map(([part, [width, box, radius]]) => ({
    path: `ui/activity/${name}/${part}.png`,
    draw: () => rounded(cut(width, box), radius),
  }));
}
