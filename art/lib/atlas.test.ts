/*
 * Packs sprites of one plain colour with `atlasPictures` and reads the sheets and pages back, to
 * check margins, the small atlas and the limits of a page. A last test checks how `skinsIn` finds
 * names in scenes and code.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { atlasPictures, type Sprite } from './atlas.ts';
import { made } from './made.ts';
import { skinsIn } from './scan.ts';

/**
 * Width and height are given in pixels of the large atlas; the sprite itself holds design pixels,
 * which are half as many.
 */
const sprite = (name: string, width: number, height: number, background: string) => ({
  name,
  width: width / 2,
  height: height / 2,
  // Red of 40 by 20 is drawn so at density 2, and 20 by 10 at density 1. Colour and density belong
  // in the key, or the cache would return one picture for another.
  draw: (density: number) =>
    made(name, `${background} ${density}`, () =>
      sharp({ create: { width: (width * density) / 2, height: (height * density) / 2, channels: 4, background } })
        .png()
        .toBuffer(),
    ),
});

/**
 * The buffers come in the order large sheet, large page, small sheet, small page.
 */
const packed = (...sprites: Sprite[]) => Promise.all(atlasPictures('test', sprites).map(({ draw }) => draw().bytes()));

test('a packed picture keeps its pixels, and its edge goes on around it', async () => {
  const [sheet, png] = await packed(sprite('red', 40, 20, '#f00'), sprite('blue', 30, 50, '#00f'));
  const { frames, meta } = JSON.parse(`${sheet}`);
  const { data, info } = await sharp(png).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const at = (x: number, y: number) => [...data.subarray((y * info.width + x) * 4, (y * info.width + x) * 4 + 4)];
  for (const [name, color] of [
    ['red', [255, 0, 0, 255]],
    ['blue', [0, 0, 255, 255]],
  ] as const) {
    // The frame leaves out the margin, so a pixel just outside it must repeat the nearest colour
    // of the picture.
    const { x, y, w, h } = frames[name].frame;
    for (const corner of [at(x - 1, y - 1), at(x, y), at(x + w - 1, y + h - 1), at(x + w, y + h)]) {
      expect(corner).toEqual(color);
    }
  }
  expect(meta.scale).toBe('2');
});

test('in the small atlas pictures have half as many pixels across, except what some screen enlarges', async () => {
  const [large, , small] = await packed(sprite('red', 40, 20, '#f00'), {
    ...sprite('blue', 30, 50, '#00f'),
    grows: true,
  });
  const sizes = (sheet: Buffer) => {
    const { red, blue } = JSON.parse(`${sheet}`).frames;
    return [red, blue].map(({ frame, spriteSourceSize }) => [frame.w, frame.h, spriteSourceSize.w, spriteSourceSize.h]);
  };
  expect(sizes(large!)).toEqual([
    [40, 20, 40, 20],
    [30, 50, 30, 50],
  ]);
  // Red is stored at half its size, but its source size stays 40 by 20, so it is shown as large as
  // before. Blue `grows` and keeps its pixels.
  expect(sizes(small!)).toEqual([
    [20, 10, 40, 20],
    [30, 50, 30, 50],
  ]);
});

test('a picture larger than a page is refused by name, and so is an atlas with too many', async () => {
  // With its margins the wall is 3004 pixels wide, and a page has 2048.
  await expect(packed(sprite('wall', 3000, 8, '#fff'))).rejects.toThrow('"wall"');
  // Each floor fits alone as 2004 by 904, but two stacked take 1808 of the 2048 rows and leave no
  // room for a third.
  const floors = ['a', 'b', 'c'].map(name => sprite(name, 2000, 900, '#fff'));
  await expect(packed(...floors)).rejects.toThrow('"test" is full');
});

test('skins are found wherever files name them', () => {
  const scene = '{ "skin": "btn-yellow", "props": { "barSkin": "bar-green" }, "text": "icon" }';
  const code = "this.ui.imgGift.skin = 'icon/wrapped-gift'; const shop = 'shop/0-1';";
  expect(skinsIn(scene)).toEqual(['btn-yellow', 'bar-green']);
  expect([...new Set(skinsIn(code))]).toEqual(['icon/wrapped-gift', 'shop/0-1']);
});
