/*
 * Lists what surrounds a player: rooms and their frames, flower baskets, head frames, titles, and
 * the same frames, bubbles and titles again as square items. Styles and looks come from objects in
 * the scenery, while numbered frames and titles come from table rows that pick a look or a color
 * by key. The drawing itself waits in functions handed to `single` and `skin`.
 */
import { single, skin } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { BUBBLE, CHAT_SKINS, chatBubble, HEAD_FRAME, headFrame } from '../scenery/social/chatSkins.ts';
import {
  FRAME_SIZE,
  flowerBasket,
  playerRoom,
  portraitFrame,
  ROOM_SIZE,
  ROOM_STYLES,
} from '../scenery/social/playerRoom.ts';
import { designationPlate, TITLE_COLORS } from '../scenery/social/socialPlates.ts';

const svg = (width: number, height: number, art: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${art}</svg>`;

/**
 * The basket is drawn around its own origin, which lands in the middle of the width (55 of 110)
 * and 8 units above the lower edge.
 */
const basket = (colors?: string[]) => svg(110, 130, `<g transform="translate(55 122)">${flowerBasket(colors)}</g>`);

/** Things that players wear, as items: everything in a square. */
const asItem = (name: string, [width, height]: readonly [number, number], draw: () => string) =>
  single(`ui/item/personality/${name}.png`, 164, () =>
    svg(width, width, `<g transform="translate(0 ${(width - height) / 2})">${draw()}</g>`),
  );

/**
 * Far wider than high, so `asItem` moves it down by (320 - 96) / 2 = 112 units to centre it in its
 * square.
 */
const PLATE = [320, 96] as const;
const looks = Object.keys(CHAT_SKINS);
const frameOf = (id: number) => `ui/player/frame/${id}.png`;

/**
 * Rows of `AvatarFrameRef` without a `look` get no picture here. A `color` in `DesignationRef` has
 * to be a key of `TITLE_COLORS`, since the plate is drawn from whatever that lookup finds.
 */
export const pictures = () => [
  ...Object.entries(ROOM_STYLES).flatMap(([name, style]) => [
    single(`ui/player/room/${name}.png`, ROOM_SIZE.width, () =>
      svg(ROOM_SIZE.width, ROOM_SIZE.height, playerRoom(style)),
    ),
    single(`ui/player/room/${name}-frame.png`, FRAME_SIZE.width, () =>
      svg(FRAME_SIZE.width, FRAME_SIZE.height, portraitFrame(style)),
    ),
  ]),
  skin('player/basket', [110, 130], () => basket()),
  skin('player/posy', [110, 130], () => basket(['#FFFFFF', '#8CB8F5', '#FFD25A', '#C9A5F5'])),
  ...table('AvatarFrameRef')
    .filter(({ look }) => look)
    .map(({ avatarFrameRefId, look }) => single(frameOf(Number(avatarFrameRefId)), 200, () => headFrame(String(look)))),
  ...table('DesignationRef').map(({ designationRefId, color }) =>
    single(`ui/title/${designationRefId}.png`, 480, () => designationPlate(TITLE_COLORS[color!]!)),
  ),
  ...looks.map(look => asItem(`frame-${look}`, HEAD_FRAME.size, () => headFrame(look))),
  ...looks.map(look => asItem(`bubble-${look}`, BUBBLE.size, () => chatBubble(look))),
  ...Object.entries(TITLE_COLORS).map(([color, shades]) =>
    asItem(`title-${color}`, PLATE, () => designationPlate(shades)),
  ),
];
