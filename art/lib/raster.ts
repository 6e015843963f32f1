import sharp from 'sharp';
import { cached, hashOf } from './cache.ts';
import { paint } from './painters.ts';

/** A part of a drawing: x, y, width, height in the units of its viewBox. */
export type Box = readonly [number, number, number, number];

const viewBox = (svg: string) =>
  svg
    .match(/viewBox="([^"]+)"/)![1]!
    .split(' ')
    .map(Number) as unknown as Box;

function crop([left, top]: Box, box: Box, scale: number) {
  const px = (units: number) => Math.round(units * scale);
  const x = px(box[0] - left);
  const y = px(box[1] - top);
  return { left: x, top: y, right: x + px(box[2]), bottom: y + px(box[3]) };
}

/**
 * PNG of a drawing, `width` pixels wide.
 * The whole drawing is rendered and then cut to `box`: soft edges that reach past a narrowed viewBox can stop the renderer.
 */
export function rasterise(svg: string, width: number, box?: Box) {
  return cached(`${hashOf(svg, `${width} ${box}`)}.png`, () => {
    const view = viewBox(svg);
    const scale = width / (box ?? view)[2];
    return paint(svg, {
      font: { loadSystemFonts: false },
      fitTo: { mode: 'width', value: Math.round(view[2] * scale) },
      ...(box && { crop: crop(view, box, scale) }),
    });
  });
}

/** What is visible of a picture, as large as fits into a square. */
export async function fitted(drawing: Promise<Buffer>, size: number) {
  const png = await drawing;
  return cached(`${hashOf(png, `fitted ${size}`)}.png`, async () =>
    sharp(await sharp(png).trim().toBuffer())
      .resize(size, size, { fit: 'contain', background: '#0000' })
      .png()
      .toBuffer(),
  );
}

/**
 * The same picture in its own 256 colours, a third of the size: for pictures that are loaded one by one.
 * Phones decode it twice as fast as WebP and five times as fast as AVIF; half the dithering hides all bands.
 */
export const compactPng = (png: Buffer) =>
  cached(`${hashOf(png, 'compact')}.png`, () =>
    sharp(png).png({ palette: true, quality: 95, effort: 7, dither: 0.5 }).toBuffer(),
  );
