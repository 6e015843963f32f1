import designs from '../DesignWorkshopRef.gen.ts';
import mainline from '../MainlineRewardClothesRef.gen.ts';
import goods from '../ShopItemRef.clothes.gen.ts';
import shopItems from '../ShopItemRef.json' with { type: 'json' };
import { FEAST_SUITS, STAR_SUITS } from './feastSuits.ts';
import { PIECES } from './wardrobe.ts';
import { WISH_SUITS } from './wishSuits.ts';

const MAINLINE = 291;
const WORKSHOP = 277;
const WISH_TREE = 73;
/** Ways to the shops that sell single pieces. */
const SHOPS: Record<number, number> = { 2: 41, 3: 75, 5: 112 };
/** The show's own shop, which sells suits. */
const SHOW_SHOP = 122;
const SUIT = 20;

const ways = new Map<number, Set<number>>();
const add = (suitId: number, way: number) => ways.set(suitId, (ways.get(suitId) ?? new Set()).add(way));

for (const [, suitId] of mainline.rows) add(Number(suitId), MAINLINE);
for (const [suitId] of designs.rows) add(Number(suitId), WORKSHOP);
const suitOf = new Map(PIECES.map(({ id, suit }) => [id, suit]));
for (const [, shopId, item] of goods.rows) add(suitOf.get(Number(String(item).split('_')[1]))!, SHOPS[Number(shopId)]!);
for (const [, , item] of shopItems.rows) {
  const [type, id] = String(item).split('_').map(Number);
  if (type === SUIT) add(id!, SHOW_SHOP);
}
for (const [way, suits] of Object.entries({ ...FEAST_SUITS, ...STAR_SUITS }))
  for (const suitId of suits) add(suitId, Number(way));
for (const { great, fine } of WISH_SUITS) for (const suitId of [...great, fine]) add(suitId, WISH_TREE);

/** Where a suit and its pieces come from, as the column `obtain` of items lists it. */
export const waysOf = (suitId: number) => [...ways.get(suitId)!].join(',');
