/*
 * Fills a row with a range of places and its rewards; a range of one is written as a single place,
 * so 4 to 4 gives 第4名 and 4 to 10 gives 4-10名.
 */
import { NormalClothingRankItemUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingRankItemUI';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What some places get. */
export class NormalClothingRankItem extends NormalClothingRankItemUI {
  setData({ rank1, rank2, reward }: PlaceRef) {
    this.lblRank.text = rank1 === rank2 ? `第${rank1}名` : `${rank1}-${rank2}名`;
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
