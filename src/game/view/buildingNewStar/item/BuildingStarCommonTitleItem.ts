/*
 * Shows the player's own level on its plate, with the amount of ZI_MING held against the amount
 * needed; a click opens the status view. setData works out both numbers and leaves the plate
 * itself to drawTitle. Without a main VO the level counts as 0.
 */
import { BuildingStarCommonTitleItemUI } from '@gen/ui/buildingNewStar/item/BuildingStarCommonTitleItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';
import { drawTitle, openStarStatus } from '../starTitle';

/** The player's 咖位, and how far it is to the next one. */
export class BuildingStarCommonTitleItem extends BuildingStarCommonTitleItemUI {
  constructor() {
    super();
    this.onClick(() => openStarStatus());
  }

  setData() {
    const level = BuildingStarNewProxy.re.getBuildingNewStarMainVO()?.popularityLevel ?? 0;
    const rowOf = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById;
    // A highest level has no row after it, so its own needCount stands in; with neither row, 0.
    const needed = (rowOf(level + 1) ?? rowOf(level))?.needCount ?? 0;
    drawTitle(this, level, ref => [ref.imgBG1, ref.imgItem1, ref.labStrokeColor1]);
    this.lbFame.text = `${ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.ZI_MING)}/${needed}`;
  }
}
