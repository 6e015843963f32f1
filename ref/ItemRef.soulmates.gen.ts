/*
 * Builds item rows for common gifts, dearest gifts and soulmate clothing, then hands the joined
 * list to itemTable. Both kinds of gifts pass through `gift`, which looks into ShopItemRef to
 * decide whether the shop is named among their ways.
 */
import { itemTable } from './itemTable.ts';
import goods from './ShopItemRef.json' with { type: 'json' };
import clothes from './SoulmateClothingRef.gen.ts';
import { COMMON_GIFTS, DEAREST_GIFTS, DEAREST_ORDER } from './soulmates/gifts.ts';

enum Type {
  soulmateClothing = 7,
  gift = 23,
}
/** 缘由天定, and the shop for what it sells. */
const [MEETINGS, SHOP] = ['39', '213'];
/**
 * The underscores on both sides make the id match whole: 21000 is not found in `1_210001_1`.
 */
const isSold = (refId: number) => goods.rows.some(([, , item]) => `${item}`.includes(`_${refId}_`));
/** Is given to a soulmate. */
const GIVE = 9;
const CLOTHING_ORDER = 4;

const gift = (refId: number, name: string, icon: string, order: number, desc: string) => ({
  refId,
  name,
  icon,
  type: Type.gift,
  order,
  obtain: isSold(refId) ? `${MEETINGS},${SHOP}` : MEETINGS,
  useType: GIVE,
  desc,
});

/**
 * Clothing bypasses `gift`, so it has neither `obtain` nor `useType`.
 */
const rows = [
  ...COMMON_GIFTS.map(([id, name, icon, order, , desc]) => gift(id, name, icon, order, desc)),
  ...Object.entries(DEAREST_GIFTS).map(([name, [id, icon, desc]]) => gift(id, name, icon, DEAREST_ORDER, desc)),
  ...clothes.rows.map(([refId, , name, , desc]) => ({
    refId: refId!,
    name: name!,
    icon: `soulmate/${refId}`,
    type: Type.soulmateClothing,
    order: CLOTHING_ORDER,
    desc: desc!,
  })),
];

/** Gifts for soulmates, and what they wear. */
export default itemTable(rows);
