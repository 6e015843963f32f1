/*
 * Fills one row of a suit list, in a plain and a training mode. The piece count comes from
 * ItemProxy, stage and level from SuitProxy, and whether the suit itself counts as owned from the
 * info in DressProxy. That info decides the icon's strength, the level box and the reward button.
 */
import type { ClothingSuitRef } from '@gen/refs';
import { DressSuitListItemUI } from '@gen/ui/dress/suit/DressSuitListItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { claimAll } from '@/game/view/item/showReward';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { DressProxy } from '../DressProxy';
import { DressUtil } from '../DressUtil';
import { RPDressPath } from '../dressCtrl';
import { SuitProxy } from '../SuitProxy';

/** A suit, and how much of it the player has. */
export class DressSuitListItem extends DressSuitListItemUI {
  /** `forTraining` shows what can be trained in place of the reward. */
  setData(suit: ClothingSuitRef, forTraining = false) {
    const { refId } = suit;
    const pieces = ClothingSuitRefMgr.it.getPieces(suit);
    const info = DressProxy.re.getSuitInfo(refId);
    const { stage, level } = SuitProxy.re.getInfo(refId);
    PathUtil.getDressSuitIconPathByRef(suit, this.imgIcon);
    this.imgIcon.alpha = info ? 1 : 0.85;
    // Counts different pieces, not copies: two of one piece and none of the other three still show
    // 1 of 4.
    this.lbOwn.text = `${pieces.filter(piece => ItemProxy.re.hasItem(piece)).length}`;
    this.lbAll.text = `/${pieces.length}`;
    this.lbName.text = suit.name;
    DressUtil.setStarByCount(this.imgStar, suit.star);
    this.boxLevel.visible = !!info;
    this.lbLevel.text = StringUtil.format(Language.w202, stage, level);
    this.imgReward.visible = !forTraining && !!info?.canReward;
    // The suits are filtered when claimAll calls the function, over the whole table, so the button
    // is not limited to the suit of this row.
    this.imgReward.onClick(() =>
      claimAll(
        () => ClothingSuitRefMgr.it.getRefs().filter(({ refId }) => DressProxy.re.getSuitInfo(refId)?.canReward),
        ({ refId }) => DressProxy.re.requestClothingSuitReward(refId),
      ),
    );
    RPMgr.setNode(this.imgReward, RPDressPath.suitReward(suit));
    // The node is set in both modes, so a row that is filled again does not keep the path of its
    // former suit.
    RPMgr.setNode(this, forTraining ? RPDressPath.suitTraining(suit) : 'None');
  }
}
