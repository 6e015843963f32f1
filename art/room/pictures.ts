import sharp from 'sharp';
import { svg } from '../city/pictures.ts';
import { cached, hashOf } from '../lib/cache.ts';
import type { Picture, SinglePicture } from '../lib/picture.ts';
import { compactPng, rasterise } from '../lib/raster.ts';
import { FURNITURE } from './furniture.ts';
import { ROOM_BOX, ROOMS, roomArt } from './room.ts';

const DENSITY = 1.5;
const draw = (art: string) => rasterise(svg(ROOM_BOX, art), ROOM_BOX[2] * DENSITY);

/** Furniture as it stands in the room: all pieces and the room itself are laid on the same spot. */
export const furniturePictures = (): Picture[] =>
  FURNITURE.map(({ name, art }) => ({
    name: `furniture/${name}`,
    atlas: 'furniture',
    width: ROOM_BOX[2],
    height: ROOM_BOX[3],
    trim: true,
    draw: () => draw(art),
  }));

/** A piece by itself, as large as fits. */
const alone = (art: string, size: number) =>
  cached(`${hashOf(art, `alone ${size}`)}.png`, async () => {
    const piece = await sharp(await draw(art))
      .trim()
      .toBuffer();
    return compactPng(await sharp(piece).resize(size, size, { fit: 'contain', background: '#0000' }).png().toBuffer());
  });

export const roomPictures = (): SinglePicture[] => [
  ...ROOMS.map((_, kind) => ({
    path: `ui/industry/room/${kind}.png`,
    draw: async () => compactPng(await draw(roomArt(kind))),
  })),
  ...FURNITURE.flatMap(({ name, art }) => [
    { path: `ui/furniture/${name}.png`, draw: () => alone(art, 360) },
    { path: `ui/furniture/icon/${name}.png`, draw: () => alone(art, 128) },
  ]),
];
