/*
 * Spends each currency in the shops that take it, after clothes have had first call on gold and
 * diamonds. buyClothes reports whether a wanted piece for gold is still missing; if so, LAST_SHOP
 * is left out, so that its goods don't eat up the savings. Prices and items are strings joined by
 * underscores, taken apart here as they are needed.
 */
import { completeSuits } from '@server/features/suit';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import type { Hand } from './rounds.ts';

const {
  ARENA_CURR,
  COLOURED_GLAZE,
  DIAMONDS,
  DOLLAR,
  FASHION_SHOW_ITEM,
  GOLD,
  GUILD_CONTRIBUTION,
  SILK_ROAD_COIN,
  STALL_ITEM,
  ZI_MING,
} = eCURRENCY_INITIAL_TYPE;
const DRESS_SHOP = 2;
const BROCADE = 209002;
/** Shops by what one pays with there. */
const SHOPS: [currency: number, shopId: number][] = [
  [ARENA_CURR, 21],
  [GUILD_CONTRIBUTION, 22],
  [ZI_MING, 26],
  [STALL_ITEM, 24],
  [SILK_ROAD_COIN, 25],
  [FASHION_SHOW_ITEM, 27],
  [COLOURED_GLAZE, 5],
  [COLOURED_GLAZE, 27],
  [BROCADE, 27],
  [GOLD, 7],
  [DOLLAR, 1],
];
/** For whoever has all clothes that gold buys. */
const LAST_SHOP: (typeof SHOPS)[number] = [GOLD, 1];
/** What makes partners and clothes better. */
const USEFUL = [
  ...['金元宝', '招募券', '一袋铜钱', '星屑', '笔筒', '账谱', '秘籍', '药膳方', '宝典'],
  ...['针线', '布料', '织锦图样', '云锦'],
];
/** Diamonds that are kept for partners. */
const KEPT = 1200;

/** The next piece of a suit first, then what makes partners stronger. */
export function goShopping(me: Player, { tries }: Hand) {
  const isSaving = buyClothes(me, tries);
  for (const [currency, shopId] of isSaving ? SHOPS : [...SHOPS, LAST_SHOP]) {
    for (const { refId, item, price, amount } of ShopItemRefMgr.it.getShopItemRefs(shopId)) {
      const [, paid, cost] = price.split('_').map(Number);
      const [type, itemId] = item.split('_').map(Number);
      if (paid !== currency) continue;
      // Goods of type 1 are bought again and again, but only under a name in USEFUL; anything else
      // only while he has none of it.
      if (type === 1 && !USEFUL.includes(ItemRefMgr.it.getItemRef(itemId!)!.name)) continue;
      if (type !== 1 && me.count(itemId!)) continue;
      // As many as he can pay for, up to the amount on offer: 250 at a cost of 100 gives 2, or 1
      // if the amount is 1.
      const count = Math.min(Math.floor(me.count(currency) / cost!), amount);
      if (count < 1) continue;
      // If the server won't sell that many, a single piece may still be allowed.
      if (!tries('ShopPurchaseItem', { shopId, shopItemRefId: refId, count }))
        tries('ShopPurchaseItem', { shopId, shopItemRefId: refId, count: 1 });
    }
  }
}

/** Whether there is more that he would like to have for his gold. */
function buyClothes(me: Player, tries: Hand['tries']) {
  const complete = new Set(completeSuits(me).map(({ refId }) => refId));
  // The refId of an offer in this shop is also the id of the piece of clothing, so it serves for
  // the bag and for the suit alike.
  const wanted = ShopItemRefMgr.it
    .getShopItemRefs(DRESS_SHOP)
    .filter(({ refId }) => !me.count(refId) && !complete.has(ClothingRefMgr.it.getClothingRefById(refId)!.suitRefId));
  for (const currency of [GOLD, DIAMONDS]) {
    for (const { refId, price } of wanted) {
      const [, paid, cost] = price.split('_').map(Number);
      if (paid !== currency) continue;
      // Stops at the first piece he can't afford instead of passing on to a cheaper one, so that
      // he saves for it. Of 1500 diamonds only 300 may be spent: a price of 300 is paid, 301 ends
      // the loop.
      if (me.count(currency) - (currency === DIAMONDS ? KEPT : 0) < cost!) break;
      if (!tries('ShopPurchaseItem', { shopId: DRESS_SHOP, shopItemRefId: refId, count: 1 })) break;
    }
  }
  // The list was drawn up before the purchases, so each piece is counted once more.
  return wanted.some(({ refId, price }) => price.startsWith(`1_${GOLD}_`) && !me.count(refId));
}
