/*
 * Shows the draws that the proxy keeps for one pool, or a box that says there are none.
 */
import { DrawLogDialogUI } from '@gen/ui/draw/DrawLogDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DrawProxy } from './DrawProxy';

/** What the player has drawn lately; opened with the pool's key. */
export class DrawLogDialog extends BaseMediator<DrawLogDialogUI, string> {
  static readonly NAME = 'DrawLogDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new DrawLogDialogUI());
  }

  override onInitUI() {
    const { list, boxEmpty } = this.ui;
    // The proxy's array is readonly and its own, so the list gets a copy.
    list.array = [...DrawProxy.re.getDrawn(this.getArgs())];
    boxEmpty.visible = !list.array.length;
    // Comes after the data, as the dialog is fitted to the list.
    fitDialog(this.ui, list);
  }
}
