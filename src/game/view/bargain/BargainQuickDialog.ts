/*
 * Turns a choice of how often to sweep a stage into one request and shows what came back. The
 * opener passes the attempts held and the stage; the first bounds the picker, the second goes with
 * the chosen count through BargainProxy, and the reply becomes the argument of the reward view.
 */
import { CmdCode } from '@gen/net';
import { BargainQuickDialogUI } from '@gen/ui/bargain/BargainQuickDialogUI';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BargainFastRewardView } from './BargainFastRewardView';
import { BargainProxy } from './BargainProxy';
import { SWEEPS } from './bargainRules';
import { offerAttempts } from './sweep';

/** Asks how many times to sweep a stage. */
export class BargainQuickDialog extends BaseMediator<BargainQuickDialogUI, [held: number, stageRefId: number]> {
  static readonly NAME = 'BargainQuickDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new BargainQuickDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [held, stageRefId] = this.getArgs();
    ui.lbStage.text = BargainRefMgr.it.getStage(stageRefId)!.name;
    // Holding 120 gives 99, holding 7 gives 7.
    const most = Math.min(held, SWEEPS);
    ui.picker.setRange(most, most);
    ui.btnOk.onClick(event => this.confirm(event));
  }

  private async confirm(event: ClickEvent) {
    // The count is read before the dialog closes, while the picker is certainly there.
    const { count } = this.ui.picker;
    this.onBtnClose();
    // A count of 0 sends no request and leads to the offer of attempts.
    if (!count) return offerAttempts(event);
    BeMgr.it.bindCode(event.target, CmdCode.BargainFastFinish);
    ViewMgr.it.push(BargainFastRewardView, [await BargainProxy.re.sendFastFinish(this.getArgs()[1], count)]);
  }
}
