import { DrawLogDialogUI } from '@gen/ui/draw/DrawLogDialogUI';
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
    const { list, lbEmpty } = this.ui;
    list.array = [...DrawProxy.re.getDrawn(this.getArgs())];
    lbEmpty.visible = !list.array.length;
  }
}
