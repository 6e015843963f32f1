/*
 * Shows a piece with its quality and picture, how many copies can be spared, and whether it is
 * chosen to be taken apart.
 */
import type { ClothingRef } from '@gen/refs';
import { DressDecomposeItemUI } from '@gen/ui/dress/item/DressDecomposeItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { DressHelper } from '../DressHelper';

/** A piece of which there are copies to take apart. */
export class DressDecomposeItem extends DressDecomposeItemUI {
  setData({ refId, name }: ClothingRef, isChosen: boolean) {
    const item = new ItemVO(refId);
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    DressHelper.putClothes(refId, this.boxCloth);
    // One copy is kept, so three in the bag read `多2件`.
    this.lbCount.text = `多${item.getBagCount() - 1}件`;
    this.imgWorn.visible = this.imgTick.visible = isChosen;
    this.lbName.text = name;
  }
}
