/*
 * Fills one suit entry in a single call: the suit's row gives the name and the stars, its pieces
 * become item objects, and those found in the bag decide the count and the grey cells.
 */
import { WishSuitItemUI } from '@gen/ui/wishtree/item/WishSuitItemUI';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { DressSuitUpgradeView } from '@/game/view/dress/DressSuitUpgradeView';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { ItemVO } from '@/game/view/item/ItemVO';

/** A suit and its pieces; those that the player lacks are grey. A tap shows how it is worn. */
export class WishSuitItem extends WishSuitItemUI {
  setData(suitId: number) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)!;
    const pieces = ClothingSuitRefMgr.it.getPieces(suit).map(refId => new ItemVO(refId));
    const held = pieces.filter(piece => piece.getBagCount() > 0);
    this.lbName.text = suit.name;
    DressUtil.setStarByCount(this.imgStars, suit.star);
    // With 3 of 5 pieces in the bag this reads 3/5.
    this.lbCount.text = `${held.length}/${pieces.length}`;
    this.list.renderHandler = (cell, _, piece) => {
      cell.setData(piece);
      // Compares objects, which works because held was filtered from the very array that the list
      // shows.
      cell.gray = !held.includes(piece);
    };
    this.list.array = pieces;
    bindView(this, DressSuitUpgradeView, () => suitId);
  }
}
