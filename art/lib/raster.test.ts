/*
 * Checks the way from SVG text to pixels: a picture nested in another, a box cut out of a larger
 * rendering, and broken SVG. Results are decoded to raw bytes, so colours and sizes are compared,
 * not files.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { cutter, rasterise } from './raster.ts';
import { image, svg } from './svg.ts';

const HALVES =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="-10 0 20 10"><path d="M-10 0h10v10h-10z" fill="#f00"/><path d="M0 0h10v10h-10z" fill="#00f"/></svg>';

const RED = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><path d="M0 0h4v4h-4z" fill="#f00"/></svg>';

test('a drawing shows the pictures within it, and is named by them', async () => {
  const framed = (inner: string) => rasterise(svg([0, 0, 8, 8], image(rasterise(inner, 8))(4, 4, 8)), 8);
  const { data } = await sharp(await framed(RED).bytes())
    .raw()
    .toBuffer({ resolveWithObject: true });
  expect([...data.subarray(0, 3)]).toEqual([255, 0, 0]);
  expect(framed(HALVES).key).not.toBe(framed(RED).key);
});

test('a part cut from a drawing shows what its box holds, and a fault names its cause', async () => {
  // At 4 pixels a unit the whole is 80 wide. The box starts 10 units right of the viewBox's edge,
  // so the cut begins at pixel 40, in the blue half.
  const part = await cutter(() => HALVES, 4)(8, [0, 0, 10, 10]).bytes();
  const { data, info } = await sharp(part).removeAlpha().raw().toBuffer({ resolveWithObject: true });
  const [red, , blue] = data;
  // WebP loses a little, hence limits instead of exactly 0 and 255.
  expect([info.width, info.height, red! < 8, blue! > 247]).toEqual([8, 8, true, true]);
  await expect(rasterise('<svg viewBox="0 0 9 9"', 9).bytes()).rejects.toThrow('SVG');
});
