import { BuildingStarStarItemUI } from '@gen/ui/buildingNewStar/item/BuildingStarStarItemUI';

/** A star that an act has won, or not. */
export class BuildingStarStarItem extends BuildingStarStarItemUI {
  setData(isWon: boolean) {
    this.gray = !isWon;
  }
}
