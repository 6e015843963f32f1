/*
 * Draws the reward for a span of places: 1 to 1 reads 第1名, 4 to 10 reads 4-10名. A title is shown
 * just for the span that begins at place 1; without it the rank label moves from 12 down to 34.
 */
import { RaceRewardItemUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/RaceRewardItemUI';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What some places of a race get. */
export class RaceRewardItem extends RaceRewardItemUI {
  setData({ rank1, rank2, reward }: Omit<PlaceRef, 'stat'>, isMine: boolean, title = '') {
    this.lblRank.text = rank1 === rank2 ? `第${rank1}名` : `${rank1}-${rank2}名`;
    this.imgTitle.visible = !!title && rank1 === 1;
    this.lblTitle.text = title;
    this.lblRank.y = this.imgTitle.visible ? 12 : 34;
    this.imgCard.skin = isMine ? 'card-hot' : 'card';
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
