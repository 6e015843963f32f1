/*
 * Fills one cell from a clothing row: an ItemVO built from the row's id supplies icon, quality and
 * bag count, while the name comes from the row itself.
 */
import type { ClothingRef } from '@gen/refs';
import { DressPieceItemUI } from '@gen/ui/dress/item/DressPieceItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { DressUtil } from '../DressUtil';

/** A piece with its name; grey while the player does not have it. */
export class DressPieceItem extends DressPieceItemUI {
  setData({ refId, name }: ClothingRef) {
    const item = new ItemVO(refId);
    const count = item.getBagCount();
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgIcon.skin = item.getItemIcon();
    DressUtil.setStarByCount(this.imgStars, item.order);
    this.lbName.text = name;
    // A single copy shows no number, 2 shows ×2, and 0 leaves the label empty while the next line
    // greys the cell.
    this.lbCount.text = count > 1 ? `×${count}` : '';
    this.gray = !count;
  }
}
