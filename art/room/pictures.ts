import { type SinglePicture, single, skin } from '../lib/picture.ts';
import { fitted, rasterise } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { FURNITURE } from './furniture.ts';
import { ROOM_BOX, ROOMS, roomArt } from './room.ts';

const DENSITY = 1.5;
const [, , width, height] = ROOM_BOX;

/** A piece by itself, as large as fits. */
const alone = (path: string, size: number, art: string): SinglePicture => ({
  path,
  draw: () => fitted(rasterise(svg(ROOM_BOX, art), width * DENSITY), size),
});

/**
 * Furniture as it stands in the room: all pieces and the room itself are laid on the same spot. A shop mostly has one
 * grade or two, so each has a sheet of its own.
 */
export const pictures = () => [
  ...ROOMS.map((_, kind) =>
    single(`ui/industry/room/${kind}.png`, width * DENSITY, () => svg(ROOM_BOX, roomArt(kind))),
  ),
  ...FURNITURE.flatMap(({ name, atlas, art }) => [
    skin(`furniture/${name}`, [width, height], () => svg(ROOM_BOX, art), { atlas, density: DENSITY, trim: true }),
    alone(`ui/furniture/${name}.png`, 360, art),
    alone(`ui/furniture/icon/${name}.png`, 128, art),
  ]),
];
