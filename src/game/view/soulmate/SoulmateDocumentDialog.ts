/*
 * Shows one soulmate's place and the documents about him, and lets the player share him or make
 * him the favourite. The soulmate's refId is the dialog's only argument, and each method reads it
 * from there. SoulmateProxy holds the favourite, which the click handler and draw both compare
 * with that refId, so button and answer agree.
 */
import { CmdCode } from '@gen/net';
import { SoulmateDocumentDialogUI } from '@gen/ui/soulmate/SoulmateDocumentDialogUI';
import { eOpenRefId } from '@/data/constants';
import { SoulmateDocumentRefMgr } from '@/data/ref/SoulmateDocumentRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateProxy } from './SoulmateProxy';
import { SoulmateShareDialog } from './SoulmateShareDialog';

/** What one knows of a soulmate; more with every level of intimacy. */
export class SoulmateDocumentDialog extends BaseMediator<SoulmateDocumentDialogUI, number> {
  static readonly NAME = 'SoulmateDocumentDialog';
  static readonly fnId = eOpenRefId.soulmate;

  init() {
    this.setViewComponent(new SoulmateDocumentDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateChooseFavorite, CmdCode.SoulmateIntimacyInfoBc];
  }

  override onInitUI() {
    const { ui } = this;
    const refId = this.getArgs();
    const { name } = SoulmateRefMgr.it.getSoulmateRefById(refId)!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.titleName.text = `${name}档案`;
    ui.btnShare.onClick(({ target }) => {
      BeMgr.it.bindView(SoulmateShareDialog.NAME, BeTransVO.create(target));
      ViewMgr.it.push(SoulmateShareDialog, refId);
    });
    ui.btnFavorite.onClick(async ({ target }) => {
      // The grey button can still be clicked, so the favourite is asked for again at the click. A
      // value kept from onInitUI would be out of date after the first change.
      if (SoulmateProxy.re.favoriteRefId === refId) return UIHelper.showTips('他已经在秋千上坐着了');
      BeMgr.it.bindCode(target, CmdCode.SoulmateChooseFavorite);
      // The tip waits for the reply, so a request that fails brings no false news of him sitting
      // there.
      await SoulmateProxy.re.sendChooseFavorite(refId);
      UIHelper.showTips(`${name}去你家院子里坐着了`);
    });
  }

  override draw() {
    const { ui } = this;
    const refId = this.getArgs();
    // Info and intimacy are taken for granted: this dialog may be opened only for a soulmate the
    // player already has.
    const { intimacy, clothingRefId } = SoulmateProxy.re.getInfo(refId)!;
    const isFavorite = SoulmateProxy.re.favoriteRefId === refId;
    ui.boxPlace.show(refId, clothingRefId);
    // The handler holds the level of this draw, so it is set anew before the rows go in. Each cell
    // can then weigh its row against the current level.
    ui.list.renderHandler = (cell, _, row) => cell.setData(row, intimacy!.level);
    ui.list.array = SoulmateDocumentRefMgr.it.getDocumentsOf(refId);
    ui.btnFavorite.label = isFavorite ? '已在心上' : '放在心上';
    ui.btnFavorite.skin = isFavorite ? 'btn-grey' : 'btn-yellow';
  }
}
