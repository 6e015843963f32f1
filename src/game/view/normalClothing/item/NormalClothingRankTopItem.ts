import { NormalClothingRankTopItemUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingRankTopItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClothingRankRef } from '../clothingRules';

/** What the winner gets. */
export class NormalClothingRankTopItem extends NormalClothingRankTopItemUI {
  setData({ reward }: ClothingRankRef) {
    this.lblRank.text = '第1名';
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
