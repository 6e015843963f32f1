/*
 * Shows one record in one of two forms: done, with a coloured icon and its description, or not yet
 * done, greyed and with the way to reach it.
 */
import type { BuildingStarRecordRef } from '@gen/refs';
import { BuildingStarRecordItemUI } from '@gen/ui/buildingNewStar/item/BuildingStarRecordItemUI';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** Something an actor can look back on, or how to get there. */
export class BuildingStarRecordItem extends BuildingStarRecordItemUI {
  setData({ refId, name, desc, how }: BuildingStarRecordRef) {
    // Needs a loaded main VO, whose records hold the refIds of what is done.
    const isDone = BuildingStarNewProxy.re.getBuildingNewStarMainVO()!.records.includes(refId);
    this.imgCard.skin = isDone ? 'card-hot' : 'card-off';
    this.imgIcon.gray = !isDone;
    this.lbName.text = name;
    this.lbDesc.text = isDone ? desc : how;
  }
}
