/*
 * Lists the halls, pedestals and props of the suit show, plus one JPEG background made from the
 * gala hall. Names of files come from the keys of `HALLS` and `PEDESTALS`, so renaming a key
 * renames its pictures.
 */
import sharp from 'sharp';
import { made } from '../lib/made.ts';
import { single, skin } from '../lib/picture.ts';
import { rasterise } from '../lib/raster.ts';
import {
  beam,
  dressForm,
  HALLS,
  type HallTheme,
  PEDESTALS,
  type Pedestal,
  seatPedestal,
  showHall,
} from '../scenery/wardrobe/showHall.ts';

const PREVIEW = 1584;

export const pictures = () => [
  ...Object.entries<HallTheme>(HALLS).map(([name, theme]) =>
    single(`ui/clothingSuitShow/hall-${name}.png`, 1000, () => showHall(theme)),
  ),
  ...Object.entries(PEDESTALS).flatMap(([name, { width, height }]) =>
    [true, false].map(lit =>
      skin(`clothingSuitShow/${name}${lit ? '' : '-dark'}`, [width, height], () => seatPedestal(name as Pedestal, lit)),
    ),
  ),
  skin('clothingSuitShow/beam', [200, 400], beam, { density: 0.5 }),
  skin('clothingSuitShow/bust', [120, 320], dressForm, { grows: true }),
  {
    path: 'ui/bg/fsz_bg_01.jpg',
    draw: () => {
      const hall = rasterise(showHall(HALLS.gala), PREVIEW);
      // The label names the quality set below; change both together. The hall's bytes are asked
      // for only inside the callback.
      return made(hall.key, 'jpeg 82', async () =>
        sharp(await hall.bytes())
          .jpeg({ quality: 82 })
          .toBuffer(),
      );
    },
  },
];
