/*
 * Fills the cell of one piece with its quality, icon and stars, and marks it as worn or new by
 * what DressProxy says at that moment.
 */
import type { ClothingRef } from '@gen/refs';
import { DressClothesSelectItemUI } from '@gen/ui/dress/item/DressClothesSelectItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { DressProxy } from '../DressProxy';
import { DressUtil } from '../DressUtil';

/** A piece to put on. */
export class DressClothesSelectItem extends DressClothesSelectItemUI {
  setData({ refId }: ClothingRef) {
    const item = new ItemVO(refId);
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgIcon.skin = item.getItemIcon();
    DressUtil.setStarByCount(this.imgStars, item.order);
    this.imgWorn.visible = this.imgTick.visible = DressProxy.re.isDressClothes(refId);
    // A piece that is worn is not marked as new, even if it was never seen.
    this.boxNew.visible = !this.imgWorn.visible && DressProxy.re.isNew(refId);
  }
}
