import type { Box } from '../lib/raster.ts';
import { bakery } from './bakery.ts';
import { books } from './books.ts';
import { cinema } from './cinema.ts';
import { clothes } from './clothes.ts';
import { coffee } from './coffee.ts';
import { flowers } from './flowers.ts';
import { jewels } from './jewels.ts';
import { GRADES } from './pieces.ts';
import { restaurant } from './restaurant.ts';
import { ROOM_BOX } from './room.ts';

/** In the order of the shops. */
export const SHOPS = [restaurant, bakery, flowers, clothes, books, coffee, jewels, cinema];

/** Where a piece is shown alone, one table with its seats stands for both, and one plant for three. */
const ONE_OF_THEM: Record<number, Box> = { 2: [178, 200, 178, 165], 5: [60, 340, 120, 150] };

/** Every piece of every shop in every grade: "1-1-1" is the first shop's plain counter. */
export const FURNITURE = SHOPS.flatMap((pieces, shop) =>
  pieces.flatMap((draw, place) =>
    GRADES.map((material, grade) => ({
      name: `${shop + 1}-${place + 1}-${grade + 1}`,
      atlas: `furniture${shop + 1}-${grade + 1}`,
      art: draw(material, grade),
      box: ONE_OF_THEM[place] ?? ROOM_BOX,
    })),
  ),
);
