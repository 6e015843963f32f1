/*
 * Draws one target as a tab with two looks, selected and not, of which one is visible, and a mark
 * over it once the target is claimed.
 */
import type { DollarRewardRef } from '@gen/refs';
import { MakeMoneyTargetItemUI } from '@gen/ui/task/item/MakeMoneyTargetItemUI';
import type { Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { isClaimable, isClaimed } from '../makeMoneyTarget';

/** The tab of a make-money target. */
export class MakeMoneyTargetItem extends MakeMoneyTargetItemUI {
  draw(target: DollarRewardRef, isSelected: boolean) {
    const { imgSelect, imgNotSelect } = this;
    imgSelect.visible = isSelected;
    imgNotSelect.visible = !isSelected;
    // Both looks have a label and a badge of their own, so the hidden one is filled too.
    for (const look of [imgSelect, imgNotSelect]) {
      look.find<Label>('lblName')!.text = target.title;
      RPMgr.setIcon(isClaimable(target), look);
    }
    this.img.visible = isClaimed(target);
  }
}
