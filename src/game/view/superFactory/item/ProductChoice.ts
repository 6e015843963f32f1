/*
 * Draws one product tile, open or locked by comparing the product's level with the player's.
 */
import type { SuperFactoryProductRef } from '@gen/refs';
import { ProductChoiceUI } from '@gen/ui/superFactory/item/ProductChoiceUI';
import { GlobalData } from '@/data/GlobalData';
import { PathUtil } from '@/data/PathUtil';

/** Something that the workshops can make; locked until the player has its level. */
export class ProductChoice extends ProductChoiceUI {
  show({ icon, level, name, rewardRefId }: SuperFactoryProductRef, isChosen: boolean) {
    const isOpen = level <= GlobalData.player.level;
    // Frame 0 stands for a locked product; an open one is shifted by one, so a rewardRefId of 2
    // gives item-q3.
    this.imgFrame.skin = `item-q${isOpen ? rewardRefId + 1 : 0}`;
    this.imgIcon.skin = PathUtil.getItem(icon);
    this.imgIcon.gray = !isOpen;
    this.imgLock.visible = !isOpen;
    this.imgChosen.visible = isChosen;
    this.lbName.text = isOpen ? name : `${level}级开启`;
  }
}
