import { NormalClothingRankItemUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingRankItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClothingRankRef } from '../clothingRules';

/** What some places get. */
export class NormalClothingRankItem extends NormalClothingRankItemUI {
  setData({ rank1, rank2, reward }: ClothingRankRef) {
    this.lblRank.text = rank1 === rank2 ? `第${rank1}名` : `${rank1}-${rank2}名`;
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
