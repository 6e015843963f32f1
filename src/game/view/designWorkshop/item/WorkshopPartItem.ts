/*
 * Draws one piece for the suit's lists, labelled with the name of its main type and marked while
 * it is chosen.
 */
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingTypeRefMgr } from '@/data/ref/ClothingTypeRefMgr';
import { mainTypeOf } from '@/game/view/dress/dressRules';
import { SuitPartItem } from '@/game/view/dress/item/SuitPartItem';

/** A piece to make, by its type. */
export class WorkshopPartItem extends SuitPartItem {
  show(refId: number, isSelected: boolean) {
    const type = mainTypeOf(ClothingRefMgr.it.getClothingRefById(refId)!);
    this.draw(refId);
    // The changes from here on follow draw, so they stand whatever it sets.
    this.imgPlus.visible = false;
    this.imgName.skin = isSelected ? 'pill-on' : 'plate';
    this.lbName.text = ClothingTypeRefMgr.it.getClothingTypeRefById(type)!.name;
    this.lbName.color = isSelected ? '#FFFFFF' : '';
  }
}
