import { readFileSync } from 'node:fs';
import sharp from 'sharp';
import { made } from '../lib/made.ts';
import { COMPACTLY, compact } from '../lib/raster.ts';
import { renderPng } from '../lib/rasterThreads.ts';
import type { Layer } from '../people/layers.ts';
import { bodyLayers, CANVAS, pieceLayers } from '../people/model.ts';
import { GARMENTS, garmentLook } from '../people/wardrobe.ts';

/**
 * What is laid over each other to dress a model, by number; `f` and `m` are the models themselves.
 * The layers of one thing share a picture. `layers.json` tells where on it each one is, and where on the model.
 */
export const WORN: Record<string, () => Partial<Record<Layer | 'armsGrip', string>>> = {
  f: () => bodyLayers('f'),
  m: () => bodyLayers('m'),
  ...Object.fromEntries(GARMENTS.map(garment => [garment.id, () => pieceLayers(garmentLook(garment), garment.sex)])),
};

/** Pixels of the canvas that the running game dresses its models on: as large as they are ever shown. */
const WIDTH = 450;
export const MODEL = { width: WIDTH, height: (CANVAS[3] * WIDTH) / CANVAS[2] };

/** Pixels: place on the canvas of models, size, place on the picture. */
export type Place = [layer: string, x: number, y: number, width: number, height: number, left: number, top: number];

export const PLACES = new URL('layers.json', import.meta.url);
export const places: Record<string, Place[]> = JSON.parse(readFileSync(PLACES, 'utf8'));

/** The pixels of a drawing, one number each. */
async function pixelsOf(drawing: string) {
  const png = await renderPng(drawing, { font: { loadSystemFonts: false }, fitTo: { mode: 'width', value: WIDTH } });
  const { buffer, byteOffset, length } = await sharp(png).ensureAlpha().raw().toBuffer();
  return new Uint32Array(buffer, byteOffset, length / 4);
}

/** Fainter than this, nobody sees it. */
const FAINT = 8;

/** The part of the canvas on which something is visible. */
function visibleBox(pixels: Uint32Array) {
  let [left, top, right, bottom] = [MODEL.width, MODEL.height, 0, 0];
  for (let at = 0; at < pixels.length; at++) {
    if (pixels[at]! >>> 24 < FAINT) continue;
    const x = at % WIDTH;
    const y = (at - x) / WIDTH;
    left = Math.min(left, x);
    right = Math.max(right, x + 1);
    top = Math.min(top, y);
    bottom = y + 1;
  }
  return { x: left, y: top, width: right - left, height: bottom - top };
}

export const visibleParts = (id: string) =>
  Promise.all(
    Object.entries(WORN[id]!()).map(async ([layer, drawing]) => {
      const pixels = await pixelsOf(drawing);
      return { layer, pixels, ...visibleBox(pixels) };
    }),
  );

/** All layers of one thing on one picture. */
export const layerPicture = (id: string) =>
  made(JSON.stringify([WORN[id]!(), places[id]]), `layers ${COMPACTLY}`, async () => {
    const listed = places[id] ?? [];
    const parts = (await visibleParts(id)).filter(({ width }) => width > 0);
    const width = Math.max(...listed.map(([, , , width, , left]) => left + width));
    const height = Math.max(...listed.map(([, , , , height, , top]) => top + height));
    const picture = new Uint32Array(width * height);
    for (const part of parts) {
      const place = listed.find(([layer]) => layer === part.layer);
      if (!place || !fits(part, place)) {
        throw new Error(`art/dress/layers.json: ${id} is new or has changed, run npx tsx art/dress/measure.ts ${id}`);
      }
      const [, x, y, across, down, left, top] = place;
      for (let row = 0; row < down; row++) {
        const from = (y + row) * WIDTH + x;
        picture.set(part.pixels.subarray(from, from + across), (top + row) * width + left);
      }
    }
    const raw = { width, height, channels: 4 } as const;
    return compact(sharp(new Uint8Array(picture.buffer), { raw }));
  });

const fits = (part: Awaited<ReturnType<typeof visibleParts>>[number], [, x, y, width, height]: Place) =>
  part.x >= x && part.y >= y && part.x + part.width <= x + width && part.y + part.height <= y + height;
