/*
 * Writes the name of a kind and marks the chosen one with white text and a picture.
 */
import type { ClothingTypeRef } from '@gen/refs';
import { DressShopClothTypeItemUI } from '@gen/ui/dress/item/DressShopClothTypeItemUI';

/** A kind of clothes to choose. */
export class DressShopTypeItem extends DressShopClothTypeItemUI {
  setData({ name }: ClothingTypeRef, isSelected: boolean) {
    this.lbType.text = name;
    this.lbType.color = isSelected ? '#FFFFFF' : '';
    this.imgOn.visible = isSelected;
  }
}
