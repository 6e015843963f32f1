import { readFileSync } from 'node:fs';
import { type Slice, skin } from '../lib/picture.ts';

const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8');

/** Pixels a design pixel for skins of soft light, which nobody sees sharp. */
const SOFT: Record<string, number> = { rays: 0.5 };

/** What the login screen shows is apart from the rest, so that it need not wait for all. */
const FIRST = ['btn-yellow', 'counter', 'icon-base', 'check-off', 'check-on', 'bar-back', 'bar-green'];

/** Windows, buttons, frames: one file a skin beside this one, its size and slices in `slices.json`. */
export function pictures() {
  const sheet: Record<string, { size: [number, number]; slice: Slice }> = JSON.parse(read('slices.json'));
  return Object.entries(sheet).map(([name, { size, slice }]) =>
    skin(name, size, () => read(`${name}.svg`), {
      atlas: FIRST.includes(name) ? 'start' : 'kit',
      density: SOFT[name],
      ...(slice.some(edge => edge > 0) ? { slice } : { grows: true }),
    }),
  );
}
