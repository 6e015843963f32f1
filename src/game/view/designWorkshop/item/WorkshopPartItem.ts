import type { ClothingRef } from '@gen/refs';
import { SuitPartItemUI } from '@gen/ui/dress/suit/SuitPartItemUI';
import { PathUtil } from '@/boot/PathUtil';
import { ClothingTypeRefMgr } from '@/data/ref/ClothingTypeRefMgr';
import { mainTypeOf } from '@/game/view/dress/dressRules';
import { ItemVO } from '@/game/view/item/ItemVO';

/** A piece to make, by its type; a missing one is a shade. */
export class WorkshopPartItem extends SuitPartItemUI {
  setData(piece: ClothingRef, isSelected: boolean) {
    const item = new ItemVO(piece.refId);
    const has = item.getBagCount() > 0;
    this.imgQuality.skin = has ? PathUtil.getItemQualityBg(item.order) : 'item-empty';
    this.imgIcon.skin = item.getItemIcon();
    this.imgIcon.gray = !has;
    this.imgIcon.alpha = has ? 1 : 0.5;
    this.imgTick.visible = has;
    this.imgPlus.visible = false;
    this.imgName.skin = isSelected ? 'pill-on' : 'plate';
    this.lbName.text = ClothingTypeRefMgr.it.getClothingTypeRefById(mainTypeOf(piece))!.name;
    this.lbName.color = isSelected ? '#FFFFFF' : '';
  }
}
