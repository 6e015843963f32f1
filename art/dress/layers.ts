import { readFileSync } from 'node:fs';
import sharp from 'sharp';
import { compactPng, rasterise } from '../lib/raster.ts';
import type { Layer } from '../people/layers.ts';
import { bodyLayers, CANVAS, pieceLayers } from '../people/model.ts';
import { GARMENTS, garmentLook, suitOf } from '../people/wardrobe.ts';

/**
 * What is laid over each other to dress a model, by number; `f` and `m` are the models themselves.
 * The layers of one thing share a picture. `layers.json` tells where on it each one is, and where on the model.
 */
export const WORN: Record<string, () => Partial<Record<Layer | 'armsGrip', string>>> = {
  f: () => bodyLayers('f'),
  m: () => bodyLayers('m'),
  ...Object.fromEntries(
    GARMENTS.map(garment => [garment.id, () => pieceLayers(garmentLook(garment), suitOf(garment).sex)]),
  ),
};

/** Pixels: place on the canvas of models, size, place on the picture. */
export type Place = [layer: string, x: number, y: number, width: number, height: number, left: number, top: number];

export const PLACES = new URL('layers.json', import.meta.url);
const places = (): Record<string, Place[]> => JSON.parse(readFileSync(PLACES, 'utf8'));

export interface Part {
  layer: string;
  whole: Buffer;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Draws the layers, a pixel a unit, and finds what is visible of each. */
export const visibleParts = (id: string): Promise<Part[]> =>
  Promise.all(
    Object.entries(WORN[id]!()).map(async ([layer, drawing]) => {
      const whole = await rasterise(drawing, CANVAS[2]);
      const { info } = await sharp(whole).trim({ background: '#0000' }).toBuffer({ resolveWithObject: true });
      const { width, height, trimOffsetLeft = 0, trimOffsetTop = 0 } = info;
      return { layer, whole, x: -trimOffsetLeft, y: -trimOffsetTop, width, height };
    }),
  );

/** All layers of one thing on one picture. */
export async function layerPicture(id: string) {
  const parts = new Map((await visibleParts(id)).map(part => [part.layer, part]));
  const listed = places()[id] ?? [];
  const layers = await Promise.all(
    listed.map(async ([layer, x, y, width, height, left, top]) => {
      const part = parts.get(layer);
      const fits =
        part && part.x >= x && part.y >= y && part.x + part.width <= x + width && part.y + part.height <= y + height;
      if (!fits) throw new Error(`art/dress/layers.json: ${id} has changed, run npx tsx art/dress/measure.ts`);
      const input = await sharp(part.whole).extract({ left: x, top: y, width, height }).png().toBuffer();
      return { input, left, top };
    }),
  );
  if (layers.length !== parts.size)
    throw new Error(`art/dress/layers.json: ${id} is new, run npx tsx art/dress/measure.ts`);
  const width = Math.max(...listed.map(([, , , width, , left]) => left + width));
  const height = Math.max(...listed.map(([, , , , height, , top]) => top + height));
  const page = sharp({ create: { width, height, channels: 4, background: '#0000' } }).composite(layers);
  return compactPng(await page.png().toBuffer());
}
