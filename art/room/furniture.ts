import { bakery } from './bakery.ts';
import { books } from './books.ts';
import { cinema } from './cinema.ts';
import { clothes } from './clothes.ts';
import { coffee } from './coffee.ts';
import { flowers } from './flowers.ts';
import { jewels } from './jewels.ts';
import { GRADES } from './pieces.ts';
import { restaurant } from './restaurant.ts';

/** In the order of the shops. */
export const SHOPS = [restaurant, bakery, flowers, clothes, books, coffee, jewels, cinema];

/** Every piece of every shop in every grade: "1-1-1" is the first shop's plain counter. */
export const FURNITURE = SHOPS.flatMap((pieces, shop) =>
  pieces.flatMap((draw, place) =>
    GRADES.map((material, grade) => ({
      name: `${shop + 1}-${place + 1}-${grade + 1}`,
      atlas: `furniture${shop + 1}-${grade + 1}`,
      art: draw(material, grade),
    })),
  ),
);
