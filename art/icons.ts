import { existsSync, readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import sharp from 'sharp';
import { SCALE } from './lib/atlas.ts';
import { type Made, made } from './lib/made.ts';
import type { SinglePicture, SkinPicture } from './lib/picture.ts';
import { compacted, rasterise } from './lib/raster.ts';
import { featureOf, type Wants } from './lib/scan.ts';

const require = createRequire(import.meta.url);
const { version } = require('@iconify-json/fluent-emoji/package.json');

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases: Record<string, { parent: string }>;
}

// A hundred megabytes: read only when a picture is not in the cache.
let set: Promise<IconSet> | undefined;

/** A Fluent Emoji as part of a drawing: 32 units wide and high. */
async function iconBody(name: string) {
  set ??= readFile(require.resolve('@iconify-json/fluent-emoji/icons.json'), 'utf8').then(JSON.parse);
  const { icons, aliases } = await set;
  const icon = icons[name] ?? icons[aliases[name]?.parent ?? ''];
  if (!icon) throw new Error(`There is no Fluent Emoji "${name}"`);
  return icon.body;
}

/** PNG of a Fluent Emoji. It is drawn large and scaled down: drawn small, its soft edges fray. */
export const iconPng = (name: string, pixels: number) =>
  made(`${name} ${version}`, `${pixels}`, async () => {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32">${await iconBody(name)}</svg>`;
    return sharp(await rasterise(svg, Math.max(pixels, 256)).bytes())
      .resize(pixels)
      .png()
      .toBuffer();
  });

/** An icon's width and height when the layout gives none. */
const SIZE = 64;
/** Below this width phones with few pixels have always drawn the copy of half the size. */
const LARGE = 90;

export const iconPicture = (name: string, atlas: string, icon: string, files: string[]): SkinPicture => ({
  name,
  atlas,
  width: SIZE,
  height: SIZE,
  isShaded: true,
  draw: density => iconFor(files, icon, density),
});

/** `icon/wrapped-gift` and the like, in the atlas of the one feature that uses it or in `common`. */
export const iconPictures = ({ skins, widths }: Wants): SkinPicture[] =>
  [...skins]
    .filter(([skin]) => skin.startsWith('icon/'))
    .map(([name, files]) => {
      const features = new Set(files.map(featureOf));
      const atlas = features.size === 1 ? [...features][0]! : 'common';
      const picture = iconPicture(name, atlas, name.slice('icon/'.length), files);
      return { ...picture, grows: (widths.get(name) ?? 0) >= LARGE };
    });

/** `ui/item/<icon>.png` for every icon that a table or the code names. */
export function itemIcons({ itemIcons, skins }: Wants): SinglePicture[] {
  const wanted = new Map(itemIcons);
  for (const [skin, files] of skins) {
    const icon = skin.match(/^ui\/item\/([\w-]+)\.png$/)?.[1];
    if (icon && !wanted.has(icon)) wanted.set(icon, files);
  }
  return [...wanted].map(([icon, files]) => ({
    path: `ui/item/${icon}.png`,
    draw: () => compacted(iconFor(files, icon)),
  }));
}

/** A Fluent Emoji, or a drawing of the kit: there is no emoji of a gold ingot. */
function iconFor(files: string[], icon: string, density = SCALE): Made {
  const own = `art/skins/${icon}.svg`;
  if (existsSync(own)) return rasterise(readFileSync(own, 'utf8'), SIZE * density);
  const png = iconPng(icon, SIZE * density);
  const blame = (fault: Error) => {
    throw new Error(`${files.join(', ')}: ${fault.message}`);
  };
  return { ...png, bytes: () => png.bytes().catch(blame) };
}
