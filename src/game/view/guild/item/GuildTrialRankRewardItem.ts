/*
 * Shows the reward for a span of ranks. Equal ends make a single place, so 3 and 3 give 第3名, while
 * 4 and 10 give 4-10名.
 */
import type { GuildTrialRankRef } from '@gen/refs';
import { GuildTrialRankRewardItemUI } from '@gen/ui/guild/item/GuildTrialRankRewardItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What a place brings. */
export class GuildTrialRankRewardItem extends GuildTrialRankRewardItemUI {
  setData({ rank1, rank2, reward }: GuildTrialRankRef) {
    this.lbRank.text = rank1 === rank2 ? `第${rank1}名` : `${rank1}-${rank2}名`;
    this.list.array = ItemUtils.design2itemList(reward);
  }
}
