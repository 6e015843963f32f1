import { readFileSync } from 'node:fs';
import { iconPng } from '../icons.ts';
import { SCALE } from '../lib/atlas.ts';
import type { Picture, SinglePicture } from '../lib/picture.ts';
import { type Box, compactPng, rasterise } from '../lib/raster.ts';
import { CAST } from './cast.ts';
import { FEATURES } from './features.ts';
import { figureSvg, portraitSvg } from './folk.ts';
import { fountain, GROUND, ground, shadow } from './ground.ts';
import { bush, lamp, tree } from './plants.ts';
import { type Icon, lockedShopArt, SHOP_BOX, SHOP_SIZE, type Shop, type Stage, shopArt } from './shops.ts';
import { SHOPS } from './streets.ts';

export const svg = (box: Box, art: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box.join(' ')}">${art}</svg>`;

export const image = (png: Buffer): Icon => {
  const address = `data:image/png;base64,${png.toString('base64')}`;
  return (x, y, size) =>
    `<image href="${address}" x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"/>`;
};

export async function shopSvg(shop: Shop, stage: Stage) {
  return svg(SHOP_BOX, shopArt(shop, stage, image(await iconPng(shop.goods, 256))));
}

function lockedShopSvg() {
  const lock = readFileSync(new URL('../skins/icon-lock.svg', import.meta.url), 'utf8');
  const placed = lock.replace('<svg', '<svg x="90" y="84"').replace('width="48" height="56"', 'width="60" height="76"');
  return svg(SHOP_BOX, lockedShopArt() + placed);
}

/** Small things on the map, each drawn around the point it stands on. */
const THINGS: Record<string, [box: Box, art: string]> = {
  tree: [[-30, -78, 62, 90], tree()],
  'bush-red': [[-25, -28, 50, 38], bush('#FF9DB0')],
  'bush-yellow': [[-25, -28, 50, 38], bush('#FFE27A')],
  lamp: [[-10, -68, 20, 73], lamp()],
  fountain: [[-64, -62, 128, 95], fountain()],
  shadow: [[-17, -7, 34, 14], shadow()],
  ground: [[0, 0, GROUND.width, GROUND.height], ground()],
};

/** Pixels a design pixel for shops: the largest pictures of the map, and without fine lines. */
const SHOP_DENSITY = 1.5;

type Drawing = () => string | Promise<string>;

const picture = (name: string, width: number, height: number, drawing: Drawing, density = SCALE): Picture => ({
  name,
  atlas: 'city',
  width,
  height,
  draw: async () => rasterise(await drawing(), width * density),
});

/** Everything on the city map. */
export const cityPictures = (): Picture[] => [
  ...Object.entries(THINGS).map(([name, [box, art]]) => picture(`city/${name}`, box[2], box[3], () => svg(box, art))),
  ...SHOPS.flatMap((shop, kind) =>
    ([1, 2, 3] as const).map(stage =>
      picture(`shop/${kind}-${stage}`, SHOP_SIZE.width, SHOP_SIZE.height, () => shopSvg(shop, stage), SHOP_DENSITY),
    ),
  ),
  picture('shop/locked', SHOP_SIZE.width, SHOP_SIZE.height, lockedShopSvg, SHOP_DENSITY),
  ...Object.entries(CAST).flatMap(([name, look]) => [
    picture(`folk/${name}`, 120, 186, () => figureSvg(look)),
    picture(`folk/${name}-b`, 96, 96, () => portraitSvg(look)),
  ]),
];

/** The same shops by themselves, larger: for the dialogs about them. */
export const shopPictures = (): SinglePicture[] => [
  ...SHOPS.flatMap((shop, kind) => ([1, 2, 3] as const).map(stage => single(`${kind}-${stage}`, shop, stage))),
  ...Object.entries(FEATURES).map(([name, shop]) => single(name, shop, 2)),
];

const single = (name: string, shop: Shop, stage: Stage): SinglePicture => ({
  path: `ui/building/${name}.png`,
  draw: async () => compactPng(await rasterise(await shopSvg(shop, stage), 500)),
});
