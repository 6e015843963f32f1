/*
 * Shows one gift and whether it is chosen, with the box's own tap for details switched off.
 */
import { ItemChooseGiftItemUI } from '@gen/ui/item/item/ItemChooseGiftItemUI';
import type { ItemVO } from '../ItemVO';

export class ItemChooseGiftItem extends ItemChooseGiftItemUI {
  setData(item: ItemVO, chosen: boolean) {
    this.item.setData(item);
    this.item.showTipsEnable = false;
    this.imgSelect.visible = chosen;
    this.lbName.text = item.itemName;
  }
}
