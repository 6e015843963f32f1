import { writeFileSync } from 'node:fs';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { CANVAS } from '../people/model.ts';
import { PLACES, type Place, visibleParts, WORN } from './layers.ts';

// Writes `layers.json`: to be run when clothes were added or have grown.

/** Small changes of a drawing stay within it. */
const MARGIN = 4;
const PAGE = 2048;

async function measure(id: string): Promise<Place[]> {
  const packer = new MaxRectsPacker<{ x: number; y: number; width: number; height: number; place: Place }>(
    PAGE,
    PAGE,
    2,
    {
      smart: true,
      pot: false,
      square: false,
    },
  );
  for (const part of await visibleParts(id)) {
    const x = Math.max(0, part.x - MARGIN);
    const y = Math.max(0, part.y - MARGIN);
    const width = Math.min(CANVAS[2], part.x + part.width + MARGIN) - x;
    const height = Math.min(CANVAS[3], part.y + part.height + MARGIN) - y;
    packer.add({ x: 0, y: 0, width, height, place: [part.layer, x, y, width, height, 0, 0] });
  }
  if (packer.bins.length > 1) throw new Error(`${id} is too large for one picture`);
  return packer.bins[0]!.rects.map(({ x, y, place }) => [...place.slice(0, 5), x, y] as unknown as Place);
}

const rows = [];
for (const id of Object.keys(WORN)) rows.push(`  "${id}": ${JSON.stringify(await measure(id))}`);
writeFileSync(PLACES, `{\n${rows.join(',\n')}\n}\n`);
