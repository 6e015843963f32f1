import { readFileSync } from 'node:fs';
import sharp from 'sharp';
import { at } from '../city/iso.ts';
import { image, svg } from '../city/pictures.ts';
import { iconPng } from '../icons.ts';
import type { Picture, SinglePicture } from '../lib/picture.ts';
import { compactPng, rasterise } from '../lib/raster.ts';
import { AREA_BOX, areaArt, GROUNDS } from './areas.ts';
import { CELL } from './cell.ts';
import { KINDS } from './furniture.ts';
import { MATERIALS } from './materials.ts';

const DENSITY = 1.5;
const ICON = 128;
/** Room above the ground for what is tall, and around all. */
const HEAD = 150;
const MARGIN = 8;

type Row = Record<string, string | number>;

function table(name: string): Row[] {
  const { columns, rows } = JSON.parse(readFileSync(`ref/${name}.json`, 'utf8')) as {
    columns: string[];
    rows: (string | number)[][];
  };
  return rows.map(row => Object.fromEntries(columns.map((column, i) => [column, row[i]!])));
}

/** `manor/310001`: a furniture on its cells. The lower edge lies MARGIN below the front corner. */
export function manorPictures(): Picture[] {
  const icons = new Map(table('ItemRef').map(({ refId, icon }) => [refId, icon as string]));
  return table('ManorFurnitureRef').map(({ refId, kind, suitId, width, depth }) => {
    const [w, d] = [Number(width) * CELL, Number(depth) * CELL];
    const [x, y] = at(0, 0);
    const box = [x - d - MARGIN, y - HEAD, w + d + MARGIN * 2, (w + d) / 2 + HEAD + MARGIN] as const;
    return {
      name: `manor/${refId}`,
      atlas: 'manor',
      width: box[2],
      height: box[3],
      trim: true,
      async draw() {
        const icon = image(await iconPng(icons.get(refId!)!, 256));
        const material = MATERIALS[Number(suitId) - 1] ?? MATERIALS[0]!;
        return rasterise(svg(box, KINDS[kind!]!({ ...material, width: w, depth: d, icon })), box[2] * DENSITY);
      },
    };
  });
}

/** `ui/item/manor/310001.png`: the same furniture as an item. */
export const manorIcons = (): SinglePicture[] =>
  manorPictures().map(({ name, draw }) => ({
    path: `ui/item/${name}.png`,
    draw: async () => {
      const size = { width: ICON, height: ICON, fit: 'contain', background: '#0000' } as const;
      return compactPng(
        await sharp(await draw())
          .trim()
          .resize(size)
          .png()
          .toBuffer(),
      );
    },
  }));

/** `ui/manor/grass.png`: the floors of the areas. */
export const manorAreas = (): SinglePicture[] =>
  Object.entries(GROUNDS).map(([name, ground]) => ({
    path: `ui/manor/${name}.png`,
    draw: async () => compactPng(await rasterise(svg(AREA_BOX, areaArt(ground)), AREA_BOX[2] * DENSITY)),
  }));
