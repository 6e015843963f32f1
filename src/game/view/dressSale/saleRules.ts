import { net } from '@gen/net';
import { ownsAll } from '@/game/view/item/owned';
import type { DressSaleShopRef } from './DressSaleProxy';

export const isClothes = ({ reward }: { reward: string }) => reward.startsWith(`${net.CmdItemType.clothing}_`);

/** What lies on a shelf for somebody: whoever has all its clothes finds something else before them. */
export function shelfOf(goods: readonly DressSaleShopRef[], tab: number, countOf: (itemId: number) => number) {
  const shelf = goods.filter(row => row.tab === tab);
  const clothes = shelf.filter(isClothes);
  const isComplete = clothes.every(({ reward }) => ownsAll(reward, countOf));
  return isComplete ? [...shelf.filter(row => !isClothes(row)), ...clothes] : clothes;
}
