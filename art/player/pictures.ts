import { single, skin } from '../lib/picture.ts';
import { flowerBasket, playerRoom, ROOM_SIZE, ROOM_STYLES } from '../scenery/social/playerRoom.ts';

const svg = (width: number, height: number, art: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${art}</svg>`;

const basket = (colors?: string[]) => svg(110, 130, `<g transform="translate(55 122)">${flowerBasket(colors)}</g>`);

export const pictures = () => [
  ...Object.entries(ROOM_STYLES).map(([name, style]) =>
    single(`ui/player/room/${name}.png`, ROOM_SIZE.width, () =>
      svg(ROOM_SIZE.width, ROOM_SIZE.height, playerRoom(style)),
    ),
  ),
  skin('player/basket', [110, 130], () => basket()),
  skin('player/posy', [110, 130], () => basket(['#FFFFFF', '#8CB8F5', '#FFD25A', '#C9A5F5'])),
];
