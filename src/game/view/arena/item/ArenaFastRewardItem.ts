import { ArenaFastRewardItemUI } from '@gen/ui/arena/item/ArenaFastRewardItemUI';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** What one sweep has brought, or all of them together. */
export class ArenaFastRewardItem extends ArenaFastRewardItemUI {
  setData(items: ItemVO[], index: number, label: string) {
    this.imgCard.skin = label ? 'card-hot' : 'card';
    this.lbTitle.text = label || `第${index + 1}场`;
    this.listReward.array = items;
  }
}
