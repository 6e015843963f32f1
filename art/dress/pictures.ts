import type { SinglePicture } from '../lib/picture.ts';
import { cutter } from '../lib/raster.ts';
import { modelSvg } from '../people/model.ts';
import { GARMENTS, SUITS, suitModel } from '../people/wardrobe.ts';
import { garmentIcon } from './icons.ts';
import { layerPicture, WORN } from './layers.ts';
import { unlessChanged } from './unlessChanged.ts';

const picture = (path: string, draw: () => Promise<Buffer>): SinglePicture => ({
  path,
  draw: () => unlessChanged(path, draw),
});

export const pictures = () => [
  ...Object.keys(WORN).map(id => picture(`ui/dress/worn/${id}.png`, () => layerPicture(id))),
  ...GARMENTS.map(garment => picture(`ui/item/dress/${garment.id}.png`, () => garmentIcon(garment))),
  ...SUITS.flatMap(suit => {
    const cut = cutter(() => modelSvg(suitModel(suit)), 1);
    return [
      picture(`ui/dress/suit/${suit.id}.png`, () => cut(240)),
      picture(`ui/dress/model/${suit.id}.png`, () => cut(450)),
    ];
  }),
];
