/*
 * Hands an item to its inner box and takes the label's text from the same item.
 */
import { CommonRewardItemBoxUI } from '@gen/ui/common/item/CommonRewardItemBoxUI';
import type { ItemVO } from '@/game/view/item/ItemVO';

/** An item with its name below. */
export class CommonRewardItemBox extends CommonRewardItemBoxUI {
  setData(item: ItemVO) {
    this.box.setData(item);
    this.lbName.text = item.itemName;
  }
}
