import { writeFileSync } from 'node:fs';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { MODEL, PLACES, type Place, places, visibleParts, WORN } from './layers.ts';

// Writes `layers.json`: to be run with the numbers of clothes that have changed. New ones are measured in any case.

/** Small changes of a drawing stay within it. */
const MARGIN = 3;
const PAGE = 2048;

async function measure(id: string): Promise<Place[]> {
  const options = { smart: true, pot: false, square: false };
  const packer = new MaxRectsPacker<{ x: number; y: number; width: number; height: number; place: Place }>(
    PAGE,
    PAGE,
    2,
    options,
  );
  for (const part of await visibleParts(id)) {
    if (part.width <= 0) continue;
    const x = Math.max(0, part.x - MARGIN);
    const y = Math.max(0, part.y - MARGIN);
    const width = Math.min(MODEL.width, part.x + part.width + MARGIN) - x;
    const height = Math.min(MODEL.height, part.y + part.height + MARGIN) - y;
    packer.add({ x: 0, y: 0, width, height, place: [part.layer, x, y, width, height, 0, 0] });
  }
  return packer.bins[0]!.rects.map(({ x, y, place }) => [...place.slice(0, 5), x, y] as unknown as Place);
}

const changed = process.argv.slice(2);
const rows = await Promise.all(
  Object.keys(WORN).map(async id => {
    const known = changed.includes(id) ? undefined : places[id];
    return `  "${id}": ${JSON.stringify(known ?? (await measure(id)))}`;
  }),
);
writeFileSync(PLACES, `{\n${rows.join(',\n')}\n}\n`);
