import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';

/** The suit that is worn as a whole, if one is. */
export function wornSuit(look: readonly number[]) {
  const ids = new Set(look.map(refId => ClothingRefMgr.it.getClothingRefById(refId)?.suitRefId ?? 0));
  const { it } = ClothingSuitRefMgr;
  const suits = [...ids].flatMap(id => it.getClothingSuitRefById(id) ?? []);
  return suits.find(suit => it.getPieces(suit).every(refId => look.includes(refId)));
}
