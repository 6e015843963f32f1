/*
 * Shows a single piece of clothing in its box, given nothing but the id and leaving the drawing to
 * DressHelper.
 */
import { BuildingNewStarSchemePreClothingItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarSchemePreClothingItemUI';
import { DressHelper } from '@/game/view/dress/DressHelper';

/** A piece that somebody wears. */
export class BuildingNewStarSchemePreClothingItem extends BuildingNewStarSchemePreClothingItemUI {
  setData(clothingRefId: number) {
    DressHelper.putClothes(clothingRefId, this.boxPiece);
  }
}
