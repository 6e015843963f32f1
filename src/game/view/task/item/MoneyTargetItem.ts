/*
 * Draws a target's tab from its table row and the selection, swapping two looks and marking what
 * is claimed; the states come from moneyTarget, so nothing is kept here.
 */
import type { DollarRewardRef } from '@gen/refs';
import { MoneyTargetItemUI } from '@gen/ui/task/item/MoneyTargetItemUI';
import type { Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { isClaimable, isClaimed } from '../moneyTarget';

/** The tab of a make-money target. */
export class MoneyTargetItem extends MoneyTargetItemUI {
  draw(target: DollarRewardRef, isSelected: boolean) {
    const { imgSelect, imgNotSelect } = this;
    imgSelect.visible = isSelected;
    imgNotSelect.visible = !isSelected;
    // Name and badge go on both looks, whichever of them is visible.
    for (const look of [imgSelect, imgNotSelect]) {
      look.find<Label>('lblName')!.text = target.title;
      RPMgr.setIcon(isClaimable(target), look);
    }
    this.img.visible = isClaimed(target);
  }
}
