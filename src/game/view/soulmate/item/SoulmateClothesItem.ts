/*
 * Draws one piece of clothing by whether the player owns it and whether the soulmate wears it, and
 * opens the try-on dialog at a tap. Owning is judged by the bag count, wearing by the data in
 * SoulmateProxy, so he must already be a soulmate.
 */
import type { SoulmateClothingRef } from '@gen/refs';
import { SoulmateClothesItemUI } from '@gen/ui/soulmate/item/SoulmateClothesItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateDressTetryonDialog } from '../SoulmateDressTetryonDialog';
import { SoulmateProxy } from '../SoulmateProxy';
import { isNewClothing } from '../soulmateCtrl';

/** One of his clothes. A tap shows him in it. */
export class SoulmateClothesItem extends SoulmateClothesItemUI {
  setData({ refId, soulmateRefId, name }: SoulmateClothingRef) {
    const item = new ItemVO(refId);
    const isOwned = item.getBagCount() > 0;
    // Owned clothes get the frame of their order, so order 3 gives `item-q3`; the others share
    // `item-q0`.
    this.imgFrame.skin = `item-q${isOwned ? item.order : 0}`;
    this.imgIcon.skin = item.getItemIcon();
    this.imgIcon.gray = !isOwned;
    this.imgLock.visible = !isOwned;
    this.imgWorn.visible = SoulmateProxy.re.getInfo(soulmateRefId)!.clothingRefId === refId;
    this.lbName.text = name;
    RPMgr.setIcon(isNewClothing(refId), this);
    UIHelper.bindClick(this, ({ target }) => {
      // The tapped target is bound to the dialog's name before the push, so the transition is
      // known when the dialog opens.
      BeMgr.it.bindView(SoulmateDressTetryonDialog.NAME, BeTransVO.create(target));
      ViewMgr.it.push(SoulmateDressTetryonDialog, [soulmateRefId, refId]);
    });
  }
}
