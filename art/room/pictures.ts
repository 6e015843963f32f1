import { type SinglePicture, single, skin } from '../lib/picture.ts';
import { type Box, fitted, rasterise } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { FURNITURE } from './furniture.ts';
import { ROOM_BOX, ROOMS, roomArt } from './room.ts';
import { STREET_BOX, streetArt } from './street.ts';

const DENSITY = 1.5;
const [, , width, height] = ROOM_BOX;

/** A piece by itself, as large as fits. */
const alone = (path: string, size: number, art: string, box: Box): SinglePicture => ({
  path,
  draw: () => fitted(rasterise(svg(ROOM_BOX, art), box[2] * 2.5, box), size),
});

/**
 * Furniture as it stands in the room: all pieces and the room itself are laid on the same spot. A shop mostly has one
 * grade or two, so each has a sheet of its own.
 */
export const pictures = () => [
  ...ROOMS.flatMap((_, kind) => [
    single(`ui/industry/room/${kind}.png`, width * DENSITY, () => svg(ROOM_BOX, roomArt(kind))),
    single(`ui/industry/street/${kind}.png`, width, () => svg(STREET_BOX, streetArt(kind))),
  ]),
  ...FURNITURE.flatMap(({ name, atlas, art, box }) => [
    skin(`furniture/${name}`, [width, height], () => svg(ROOM_BOX, art), { atlas, density: DENSITY, trim: true }),
    alone(`ui/furniture/${name}.png`, 360, art, box),
    alone(`ui/furniture/icon/${name}.png`, 128, art, box),
  ]),
];
