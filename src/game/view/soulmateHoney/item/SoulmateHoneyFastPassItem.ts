/*
 * Draws one passed date with its stars and the clears left today; at 0 left the card, the text and
 * the button all change.
 */
import type { SoulmateStageRef } from '@gen/refs';
import { SoulmateHoneyFastPassItemUI } from '@gen/ui/soulmate/item/SoulmateHoneyFastPassItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { clearsLeft } from '../goOnDate';
import { dropOf } from '../honeyRules';
import { gardenPicture } from './SoulmateHoneyClubItem';

/** A date that can be had again at once. */
export class SoulmateHoneyFastPassItem extends SoulmateHoneyFastPassItemUI {
  setData(stage: SoulmateStageRef, soulmateRefId: number) {
    const { imgCard, imgGarden, lbName, lbLeft, boxDrop, btnPass } = this;
    // The list hands over passed dates only, so the stage is there.
    const { starCount } = SoulmateProxy.re.dates.getStage(stage.refId)!;
    const left = clearsLeft(stage);
    imgCard.skin = left ? 'card' : 'card-off';
    imgGarden.skin = gardenPicture(stage.place, soulmateRefId);
    lbName.text = stage.name;
    lbLeft.text = left ? `${starCount}朵花  今日还能去${left}次` : '今天去够了';
    // The drop is worked out for the best result so far. Only its first item is drawn, so there
    // must be at least one.
    boxDrop.setData(ItemUtils.design2itemList(dropOf(stage, starCount))[0]!);
    btnPass.skin = left ? 'btn-blue' : 'btn-grey';
  }
}
