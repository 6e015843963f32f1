/*
 * Lists the pictures for dressing up: skins, worn clothes, suits, gardens and rooms, and the small
 * item pictures of garments, suits and rooms. Drawings are handed over as functions, not as
 * finished art. Suits and rooms go through `withIcon`, which uses one drawing for both sizes.
 */
import type { Picture, SinglePicture } from '../lib/picture.ts';
import { single } from '../lib/picture.ts';
import { drawCompact, fitted } from '../lib/raster.ts';
import { modelSvg } from '../people/model.ts';
import { GARMENTS, SUITS, suitModel } from '../people/wardrobe.ts';
import { dressingRoom, ROOM, ROOM_THEMES, type RoomTheme } from '../scenery/wardrobe/dressingRoom.ts';
import { GARDEN, GARDENS, suitGarden } from '../scenery/wardrobe/suitGarden.ts';
import { garmentIcon, ICON } from './icons.ts';
import { layerPicture, WORN } from './layers.ts';
import { skins } from './skins.ts';

/** A picture, and the small one that stands for it among items. */
function withIcon(folder: string, name: string | number, width: number, drawing: () => string): SinglePicture[] {
  // The item's path leaves out `folder`, and garments write to the same place, so ids of garments,
  // suits and rooms must differ from one another.
  return [
    single(`ui/dress/${folder}/${name}.png`, width, drawing),
    { path: `ui/item/dress/${name}.png`, draw: () => fitted(drawCompact(drawing(), width), ICON) },
  ];
}

/**
 * Two rooms come from one theme: `x` stays as it is, and `x-evening` is a copy with its `time`
 * replaced.
 */
const rooms = Object.entries<RoomTheme>(ROOM_THEMES).flatMap(([name, theme]): [string, RoomTheme][] => [
  [name, theme],
  [`${name}-evening`, { ...theme, time: 'evening' }],
]);

export const pictures = (): Picture[] => [
  ...skins(),
  ...Object.keys(WORN).map(id => ({ path: `ui/dress/worn/${id}.png`, draw: () => layerPicture(id) })),
  ...GARMENTS.map(garment => ({ path: `ui/item/dress/${garment.id}.png`, draw: () => garmentIcon(garment) })),
  ...SUITS.flatMap(suit => withIcon('suit', suit.id, 240, () => modelSvg(suitModel(suit)))),
  ...Object.entries(GARDENS).map(([name, theme]) =>
    single(`ui/dress/garden/${name}.png`, GARDEN.width * 1.2, () => suitGarden(theme)),
  ),
  ...rooms.flatMap(([name, theme]) => withIcon('room', name, ROOM.width * 1.2, () => dressingRoom(theme))),
];
