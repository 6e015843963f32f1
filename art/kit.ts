import { readFileSync } from 'node:fs';
import { SCALE } from './lib/atlas.ts';
import type { Picture, Slice } from './lib/picture.ts';
import { rasterise } from './lib/raster.ts';

const SKINS = new URL('./skins/', import.meta.url);

/** Pixels a design pixel for skins of soft light, which nobody sees sharp. */
const SOFT: Record<string, number> = { rays: 0.5 };

/** What the login screen shows is apart from the rest, so that it need not wait for all. */
const FIRST = ['btn-yellow', 'counter', 'icon-base', 'check-off', 'check-on', 'bar-back', 'bar-green'];

/** Windows, buttons, frames: one file a skin in `skins/`, its size and slices in `slices.json`. */
export function kitPictures(): Picture[] {
  const sheet: Record<string, { size: [number, number]; slice: Slice }> = JSON.parse(
    readFileSync(new URL('slices.json', SKINS), 'utf8'),
  );
  return Object.entries(sheet).map(([name, { size, slice }]) => ({
    name,
    atlas: FIRST.includes(name) ? 'start' : 'kit',
    width: size[0],
    height: size[1],
    ...(slice.some(edge => edge > 0) && { slice }),
    draw: () => rasterise(readFileSync(new URL(`${name}.svg`, SKINS), 'utf8'), size[0] * (SOFT[name] ?? SCALE)),
  }));
}
