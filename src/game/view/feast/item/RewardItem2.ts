/*
 * Draws the reward for a span of places and marks the player's own.
 */
import { RewardItem2UI } from '@gen/ui/feast/RewardItem2UI';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What some places get when the feast is over. */
export class RewardItem2 extends RewardItem2UI {
  setData({ rank1, rank2, reward }: PlaceRef, isMine: boolean) {
    // From 1 to 1 gives 第1名, from 4 to 10 gives 4-10名.
    this.lbPlaces.text = rank1 === rank2 ? `第${rank1}名` : `${rank1}-${rank2}名`;
    this.imgCard.skin = isMine ? 'card-hot' : 'card';
    this.list.array = ItemUtils.design2itemList(reward);
  }
}
