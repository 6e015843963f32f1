/*
 * Paints the plate of any level it is given. setData only looks up the player's own, 0 without a
 * main VO, and passes it to setOtherData. A click opens the same status view whichever level is
 * shown.
 */
import { BuildingStarCommonTwoTitleItemUI } from '@gen/ui/buildingNewStar/item/BuildingStarCommonTwoTitleItemUI';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';
import { drawTitle, openStarStatus } from '../starTitle';

/** Somebody's 咖位. */
export class BuildingStarCommonTwoTitleItem extends BuildingStarCommonTwoTitleItemUI {
  constructor() {
    super();
    this.onClick(() => openStarStatus());
  }

  /** The player's own. */
  setData() {
    this.setOtherData(BuildingStarNewProxy.re.getBuildingNewStarMainVO()?.popularityLevel ?? 0);
  }

  setOtherData(level: number) {
    drawTitle(this, level, ref => [ref.imgBG, ref.imgItem, ref.labStrokeColor]);
  }
}
