/*
 * Shows one suit in the workshop's list: how many of its pieces the player has, and whether
 * another can be made. The button and the icon both lead to open, which checks the level before it
 * pushes the suit's own view.
 */
import type { DesignWorkshopRef } from '@gen/refs';
import { DesignWorkshopItemUI } from '@gen/ui/designWorkshop/item/DesignWorkshopItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DesignWorkshopMakeView } from '../DesignWorkshopMakeView';
import { DesignWorkshopProxy } from '../DesignWorkshopProxy';
import { workshopPath } from '../RPDesignWorkshopCtrl';

/** A suit that the workshop can make, and how much of it there is. */
export class DesignWorkshopItem extends DesignWorkshopItemUI {
  setData(design: DesignWorkshopRef) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(design.refId)!;
    const pieces = ClothingSuitRefMgr.it.getPieces(suit).length;
    // Counts different pieces, not copies: with 7 pieces and 2 missing it is 5, the label says
    // 5/7, and a second copy changes nothing.
    const owned = pieces - DesignWorkshopProxy.re.getMissing(design).length;
    const isUnlocked = DesignWorkshopProxy.re.isUnlocked(design);
    PathUtil.getDressSuitIconPathByRef(suit, this.imgIcon);
    DressUtil.setStarByCount(this.imgStar, suit.star);
    this.lbName.text = suit.name;
    this.bar.value = owned / pieces;
    this.bar.label = `${owned}/${pieces}`;
    this.bar.fillSkin = owned === pieces ? 'bar-green' : 'bar-yellow';
    this.imgCard.skin = DesignWorkshopProxy.re.canMake(design) ? 'card-hot' : 'card';
    // The level goes first: a locked suit shows the level it needs, even if all its pieces are
    // there.
    this.btnMake.label = isUnlocked ? (owned === pieces ? '看看' : '制作') : `${design.level}级`;
    this.btnMake.skin = isUnlocked ? (owned === pieces ? 'btn-white' : 'btn-blue') : 'btn-grey';
    this.btnMake.onClick(event => this.open(design, event));
    UIHelper.bindClick(this.imgIcon, event => this.open(design, event));
    // The same path that the red point's check toggles. It lights one suit at most, while several
    // cards may be hot.
    RPMgr.setNode(this.btnMake, workshopPath(design));
  }

  private open(design: DesignWorkshopRef, { target }: ClickEvent) {
    // The button can still be clicked on a locked suit, so the click is answered with the level
    // that is needed.
    if (!DesignWorkshopProxy.re.isUnlocked(design)) return UIHelper.showTips(`角色等级达到${design.level}级可制作`);
    // Bound by the view's name, before the push opens that view.
    BeMgr.it.bindView(DesignWorkshopMakeView.NAME, BeTransVO.create(target));
    ViewMgr.it.push(DesignWorkshopMakeView, design);
  }
}
