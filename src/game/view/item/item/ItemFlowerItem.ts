/*
 * Shows one flower with the amount in the bag, which has to be written after `setData` puts the
 * item's `count` there.
 */
import { ItemFlowerItemUI } from '@gen/ui/item/item/ItemFlowerItemUI';
import type { ItemVO } from '../ItemVO';

export class ItemFlowerItem extends ItemFlowerItemUI {
  setData(flower: ItemVO, chosen: boolean) {
    this.item.setData(flower);
    this.item.setLabNum(flower.getBriefBagCount());
    this.item.showTipsEnable = false;
    this.imgSelect.visible = chosen;
    this.lbName.text = flower.itemName;
  }
}
