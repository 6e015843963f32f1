import type { SinglePicture } from '../lib/picture.ts';
import { type Box, cutter, rounded, viewBox } from '../lib/raster.ts';

/** What is shown of a drawing: its middle, and how wide a card shows it. */
export interface View {
  svg: () => string;
  at: readonly [x: number, y: number, width: number];
}

/** Each with its width and height in pixels, how much wider than a card it looks, and how round its corners are. */
const CUTS: Record<string, [width: number, height: number, wider: number, radius: number]> = {
  wide: [642, 254, 1.46, 16],
  card: [408, 218, 1, 22],
  thumb: [116, 116, 0.64, 24],
};

/** How the city announces an activity: alone on top of the list, among others, and in the carousel. */
export function announcement(name: string, { svg, at: [x, y, across] }: View): SinglePicture[] {
  let drawn: string | undefined;
  const once = () => {
    drawn ??= svg();
    return drawn;
  };
  const cut = cutter(once, Math.max(CUTS.card![0] / across, 0.7));
  return Object.entries(CUTS).map(([part, [width, height, wider, radius]]) => ({
    path: `ui/activity/${name}/${part}.png`,
    draw: () => rounded(cut(width, within(viewBox(once()), x, y, across * wider, height / width)), radius),
  }));
}

/** So much of a drawing around a point as there is. */
function within([left, top, wide, high]: Box, x: number, y: number, across: number, ratio: number): Box {
  const width = Math.min(across, wide, high / ratio);
  const height = width * ratio;
  const start = (middle: number, size: number, from: number, room: number) =>
    Math.round(Math.min(Math.max(middle - size / 2, from), from + room - size));
  return [start(x, width, left, wide), start(y, height, top, high), Math.floor(width), Math.floor(height)];
}
