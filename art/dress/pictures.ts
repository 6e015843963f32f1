import type { SinglePicture } from '../lib/picture.ts';
import { single } from '../lib/picture.ts';
import { modelSvg } from '../people/model.ts';
import { GARMENTS, SUITS, suitModel } from '../people/wardrobe.ts';
import { garmentIcon } from './icons.ts';
import { layerPicture, WORN } from './layers.ts';

export const pictures = (): SinglePicture[] => [
  ...Object.keys(WORN).map(id => ({ path: `ui/dress/worn/${id}.png`, draw: () => layerPicture(id) })),
  ...GARMENTS.map(garment => ({ path: `ui/item/dress/${garment.id}.png`, draw: () => garmentIcon(garment) })),
  ...SUITS.map(suit => single(`ui/dress/suit/${suit.id}.png`, 240, () => modelSvg(suitModel(suit)))),
];
