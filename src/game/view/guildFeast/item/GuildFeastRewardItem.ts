/*
 * Shows which places earn a reward and what it holds.
 */
import type { GuildFeastRewardRef } from '@gen/refs';
import { GuildFeastRewardItemUI } from '@gen/ui/guildFeast/GuildFeastRewardItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** The reward of a place, or of several. */
export class GuildFeastRewardItem extends GuildFeastRewardItemUI {
  setData({ rank1, rank2, reward }: GuildFeastRewardRef) {
    // 1 and 1 give "1", 2 and 3 give "2~3"; a rank1 with a rank2 of 0 means everybody who came.
    const places = rank1 === rank2 ? `${rank1}` : rank2 ? `${rank1}~${rank2}` : '';
    this.lbRank.text = places ? `第${places}名` : '来的都有';
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
