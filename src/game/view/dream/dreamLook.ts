import { eShopId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { isMaleLook } from '@/game/view/dress/dressRules';
import { guestLook } from '@/game/view/dress/guestLook';

/** What the visitor dreams of: a whole suit of the pavilion that he has not got yet. Whoever has them all wears his own. */
export function dreamLook(): readonly number[] {
  const { shownLook, myClothes } = DressProxy.re;
  const owned = new Set(myClothes.map(({ refId }) => refId));
  const sold = new Set(ShopItemRefMgr.it.getShopItemRefs(eShopId.ColouredGlaze).map(({ item }) => item.split('_')[1]));
  const isMale = isMaleLook(shownLook);
  const dream = ClothingSuitRefMgr.it
    .getRefs()
    .filter(({ male }) => !!male === isMale)
    .map(suit => ClothingSuitRefMgr.it.getPieces(suit))
    .find(pieces => pieces.every(refId => sold.has(`${refId}`)) && pieces.some(refId => !owned.has(refId)));
  return dream ? guestLook(dream) : shownLook;
}
