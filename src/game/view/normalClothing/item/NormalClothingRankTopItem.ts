/*
 * Fills the row of the first place: its label is fixed, so only the reward is taken from the table
 * row and the ranks are not read.
 */
import { NormalClothingRankTopItemUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingRankTopItemUI';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What the winner gets. */
export class NormalClothingRankTopItem extends NormalClothingRankTopItemUI {
  setData({ reward }: PlaceRef) {
    this.lblRank.text = '第1名';
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
