/*
 * Celebrates new soulmates one at a time, working through a list of ids. The dialog shows the
 * first id of its arguments; closing it records that one as seen and opens the same dialog with
 * the rest. Every way out therefore has to pass through onBtnClose, including the button that
 * leads on to the soulmate's own screen.
 */
import { SoulmateUnlockDialogUI } from '@gen/ui/soulmate/SoulmateUnlockDialogUI';
import { eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { SoulmateWordRefMgr } from '@/data/ref/SoulmateWordRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { openInCity } from '@/game/view/common/openView';
import { DressHelper } from '@/game/view/dress/DressHelper';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmatePlayerMainDialog } from './SoulmatePlayerMainDialog';
import { newsKey } from './soulmateRules';

/** Somebody whom the story has brought close is a soulmate from now on. Of several each has his own moment. */
export class SoulmateUnlockDialog extends BaseMediator<SoulmateUnlockDialogUI, readonly number[]> {
  static readonly NAME = 'SoulmateUnlockDialog';
  static readonly fnId = eOpenRefId.soulmate;

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateUnlockDialogUI());
  }

  /**
   * The list must hold at least one id. Name, place, clothing and the saved key all follow from
   * this one, so they can't get out of step.
   */
  private get refId() {
    return this.getArgs()[0]!;
  }

  private get clothing() {
    // The first entry of his clothing table; what he wears according to SoulmateProxy is not
    // consulted.
    return SoulmateClothingRefMgr.it.getClothesOf(this.refId)[0]!.refId;
  }

  private get place() {
    return `ui/soulmate/place/${this.refId}-back.png`;
  }

  override onInitUI() {
    const { ui, refId } = this;
    const { name, title } = SoulmateRefMgr.it.getSoulmateRefById(refId)!;
    ui.imgPlace.skin = this.place;
    turnRays(ui.imgRays);
    ui.confetti.rain();
    DressHelper.putMaleModel(this.clothing, ui.boxMan);
    ui.lbName.text = `${name} 成为知己`;
    ui.lbTitle.text = title;
    ui.lbLine.text = `“${SoulmateWordRefMgr.it.getWords(refId, 'talk')[0]!.desc}”`;
    ui.onClick(() => this.onBtnClose());
    ui.btnGo.onClick(() => {
      // Closing comes first, as it also saves the news key and hands on the remaining ids; a bare
      // push would skip both.
      this.onBtnClose();
      ViewMgr.it.push(SoulmatePlayerMainDialog, refId);
    });
  }

  /** Who never got to see it, because the page went away, is told again. */
  override onBtnClose(event?: ClickEvent) {
    super.onBtnClose(event);
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(newsKey(this.refId), 'false');
    // The list shrinks by one with each closing: [3, 1, 4] shows 3, then opens with [1, 4], then
    // with [4], and after that nothing is left to open.
    const others = this.getArgs().slice(1);
    if (others.length) openInCity(async () => SoulmateUnlockDialog, others);
  }
}
