/*
 * Draws an act of the drama as a card with its number, name and a mark.
 */
import type { DramaActRef } from '@gen/refs';
import { BuildingNewStarActItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarActItemUI';
import { GameUtil } from '@/game/view/common/GameUtil';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** An act: done, on, or still to come. */
export class BuildingNewStarActItem extends BuildingNewStarActItemUI {
  setData({ refId, name }: DramaActRef, index: number, isChosen: boolean, isOpen: boolean) {
    const isDone = BuildingStarNewProxy.re.scoreOf(refId) > 0;
    // Being chosen goes before being open; the mark below takes no notice of the choice.
    this.imgCard.skin = isChosen ? 'card-hot' : isOpen ? 'card' : 'card-off';
    this.lbNumber.text = `第${GameUtil.numberToChinese(index + 1)}幕`;
    this.lbName.text = name;
    // A score above 0 counts as done and goes before the lock. An open act without a score has no
    // mark.
    this.imgMark.skin = isDone ? 'mark-done' : isOpen ? '' : 'icon-lock';
  }
}
