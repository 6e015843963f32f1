import sharp, { type Sharp, type WebpOptions } from 'sharp';
import { type Made, made } from './made.ts';
import { renderPng } from './rasterThreads.ts';

/** A part of a drawing: x, y, width, height in the units of its viewBox. */
export type Box = readonly [number, number, number, number];

export const viewBox = (svg: string) =>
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

/** Pixels from which on the renderer blurs four times as fast. */
const FAST_BLUR = 2.01;

/** Blurs a little more from top to bottom, where nobody sees it: what is blurred by less than half a pixel stays as it is. */
const swift = (svg: string, scale: number) =>
  svg.replace(/stdDeviation="([\d.]+)"/g, (whole, size: string) => {
    const pixels = Number(size) * scale;
    return pixels > 0.4 && pixels < FAST_BLUR ? `stdDeviation="${size} ${(FAST_BLUR / scale).toFixed(3)}"` : whole;
  });

/**
 * A drawing, `width` pixels wide.
 * The whole drawing is rendered and then cut to `box`: soft edges that reach past a narrowed viewBox can stop the renderer.
 */
function render(svg: string, width: number, box?: Box) {
  const view = viewBox(svg);
  const scale = width / (box ?? view)[2];
  return renderPng(swift(svg, scale), {
    font: { loadSystemFonts: false },
    fitTo: { mode: 'width', value: Math.round(view[2] * scale) },
    ...(box && { crop: crop(view, box, scale) }),
  });
}

/** PNG of a drawing with all its colours, to make other pictures of. */
export const rasterise = (svg: string, width: number, box?: Box) =>
  made(svg, `${width} ${box}`, () => render(svg, width, box));

/** Where edges keep their colours, fewer of the finest shades are needed: as true as quality 90, and a quarter smaller. */
const COMPACT = { quality: 82, smartSubsample: true };
export const COMPACTLY = JSON.stringify(COMPACT);
/** For wide scenes of flat colours, which one sees from afar: a third smaller still. */
export const SCENERY = { quality: 75, alphaQuality: 80, smartSubsample: true, effort: 6 };

/**
 * WebP, for pictures that are loaded one by one: half as large as a PNG of 256 colours, and soft light has no bands.
 * Phones decode it twice as fast as AVIF.
 */
export const compact = (picture: Sharp, how: WebpOptions = COMPACT) => picture.webp(how).toBuffer();

export const compacted = (picture: Made) =>
  made(picture.key, COMPACTLY, async () => compact(sharp(await picture.bytes())));

export const drawCompact = (svg: string, width: number, box?: Box, how: WebpOptions = COMPACT) =>
  made(svg, `${width} ${box} ${JSON.stringify(how)}`, async () => compact(sharp(await render(svg, width, box)), how));

/** What is visible of a picture, as large as fits into a square. */
export const fitted = (picture: Made, size: number) =>
  made(picture.key, `fitted ${size} ${COMPACTLY}`, async () => squared(await picture.bytes(), size));

export async function squared(png: Buffer, size: number) {
  const visible = await sharp(png).trim().toBuffer();
  return compact(sharp(visible).resize(size, size, { fit: 'contain', background: '#0000' }));
}

/** The picture with round corners. */
export const rounded = (picture: Made, radius: number) =>
  made(picture.key, `rounded ${radius} ${COMPACTLY}`, async () => {
    const png = await picture.bytes();
    const { width, height } = await sharp(png).metadata();
    const mask = `<svg width="${width}" height="${height}"><rect width="100%" height="100%" rx="${radius}"/></svg>`;
    return compact(sharp(png).composite([{ input: Buffer.from(mask), blend: 'dest-in' }]));
  });

/** Makes several pictures of one rendering, for that is what takes time. `scale` is pixels a unit of the drawing. */
export function cutter(drawing: () => string, scale: number, how: WebpOptions = COMPACT) {
  let svg: string | undefined;
  let whole: Promise<Uint8Array> | undefined;
  return (width: number, box?: Box) => {
    svg ??= drawing();
    const drawn = svg;
    const view = viewBox(drawn);
    return made(drawn, `${width} ${box} of ${scale} ${JSON.stringify(how)}`, async () => {
      whole ??= render(drawn, view[2] * scale).catch(fault => {
        whole = undefined;
        throw fault;
      });
      const { left, top, right, bottom } = crop(view, box ?? view, scale);
      const part = sharp(await whole).extract({ left, top, width: right - left, height: bottom - top });
      return compact(part.resize(width), how);
    });
  };
}
