/*
 * Looks up the suit of the piece passed as first argument, counts how many of its pieces the
 * player has, and shows the whole suit on a model beside name, count and stars. A piece whose suit
 * has no config is logged and the dialog closes at once. The optional second argument is kept
 * until `finalClose`, where it runs as the caller's callback.
 */
import type { ClothingRef } from '@gen/refs';
import { DressClothingSuitDialogUI } from '@gen/ui/dress/DressClothingSuitDialogUI';
import { CGuideUid } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { SysLog } from '@/qj/util/LogMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressHelper } from './DressHelper';
import { DressUtil } from './DressUtil';

type Args = [piece: Pick<ClothingRef, 'refId' | 'suitRefId'>, closed?: () => void];

/** How far a suit is, when one of its pieces has come. */
export class DressClothingSuitDialog extends BaseMediator<DressClothingSuitDialogUI, Args> {
  static readonly NAME = 'DressClothingSuitDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new DressClothingSuitDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [{ refId, suitRefId }] = this.getArgs();
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    // The return has to come before the filling in below, which reads the suit's name and stars.
    if (!suit) {
      SysLog.error(`服装${refId}配置所属的套装${suitRefId}不存在！自动关闭套装收集弹窗`);
      return this.onBtnClose();
    }
    const pieces = ClothingSuitRefMgr.it.getPieces(suit);
    // Counts different pieces, not copies: a suit of 5 with 3 in the bag shows (3/5), and only 5/5
    // sets off the confetti.
    const own = pieces.filter(piece => ItemProxy.re.hasItem(piece)).length;
    ui.lbName.text = `${Language.p319}${suit.name}(${own}/${pieces.length})`;
    DressHelper.putModelWithSuit(ui.boxModel, suitRefId);
    DressUtil.setStarByCount(ui.imgStar, suit.star);
    turnRays(ui.imgRays);
    if (own === pieces.length) ui.confetti.burst();
    ui.btnLook.onClick(async () => {
      await DressUtil.openSuit(suitRefId);
      // In the city between them other news would come up.
      this.onBtnClose();
    });
  }

  /**
   * The notice to listeners goes out before the caller's callback, which is skipped when none was
   * given.
   */
  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, DressClothingSuitDialog.NAME);
    this.getArgs()[1]?.();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid33, () => this.ui.btnClose);
  }
}
