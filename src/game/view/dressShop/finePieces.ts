import { net } from '@gen/net';
import type { ShopItemRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE, eShopId } from '@/data/constants';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';

/** A whole suit. Clothes raise what all shops earn, so diamonds buy no more of them in a day. */
const FINE_A_DAY = 7;
const FINE_PRICE = `${net.CmdItemType.item}_${eCURRENCY_INITIAL_TYPE.DIAMONDS}_`;

const isFine = ({ shopId, price }: ShopItemRef) => shopId === eShopId.ClothesShop && price.startsWith(FINE_PRICE);

/** How many pieces for diamonds the clothes shop still sells today, by what is bought of its goods. Others have no end. */
export function finePiecesLeft(goods: ShopItemRef, stockOf: () => readonly net.ICmdShopItemVO[]) {
  if (!isFine(goods)) return Number.POSITIVE_INFINITY;
  const bought = stockOf()
    .filter(({ shopItemRefId }) => isFine(ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)!))
    .reduce((sum, { purchaseTimes }) => sum + purchaseTimes, 0);
  return Math.max(FINE_A_DAY - bought, 0);
}
