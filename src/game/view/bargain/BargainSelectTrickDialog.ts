/*
 * Shows a trick beside a bar that fills in a fixed time, then closes itself and tells the trick's
 * share as a tip. One tween drives the bar and its percentage through a small object with an
 * accessor. Closing clears that tween, and the final close announces the dialog's name to
 * listeners.
 */
import { BargainSelectTrickDialogUI } from '@gen/ui/bargain/BargainSelectTrickDialogUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Ease, Tween } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';

const FILL_MS = 1500;

/** A trick is carried out. */
export class BargainSelectTrickDialog extends BaseMediator<BargainSelectTrickDialogUI, [trickRefId: number]> {
  static readonly NAME = 'BargainSelectTrickDialog';

  init() {
    this.toDialog();
    this.closesOutside = this.closesByKey = false;
    this.setViewComponent(new BargainSelectTrickDialogUI());
  }

  override onInitUI() {
    const { imgTrick, lbDesc, bar } = this.ui;
    const [trickRefId] = this.getArgs();
    const { name, desc2, bigIcon, share } = BargainRefMgr.it.getRandom(trickRefId)!;
    this.setTitle(name);
    lbDesc.text = desc2;
    imgTrick.skin = `ui/mainline/map/${bigIcon}.png`;
    // The tween changes only part; the setter keeps bar and label in step. Rounding down shows
    // 0.456 as 45%, so 100% appears only at the very end.
    const progress = {
      get part() {
        return bar.value;
      },
      set part(part: number) {
        bar.value = part;
        bar.label = `${Math.floor(part * 100)}%`;
      },
    };
    progress.part = 0;
    // Kept for onClose, which clears the tween by this object. Without that, a dialog closed early
    // could still reach the tween's end and show the tip.
    this.progress = progress;
    Tween.to(progress, { part: 1 }, FILL_MS, Ease.linear, () => {
      this.onBtnClose();
      tellShare(share);
    });
  }

  private progress = {};

  override onClose() {
    Tween.clear(this.progress);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, BargainSelectTrickDialog.NAME);
  }
}

export const tellShare = (share: number) => UIHelper.showTips(`${Language.p256}+${share}`);
