/*
 * Asks before clearing the managed area, naming the area and the number of its pieces, and then
 * sends the ids of these pieces in one request.
 */
import { ManorClearConfirmViewUI } from '@gen/ui/manor/ManorClearConfirmViewUI';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Takes back all that stands in the managed area. */
export class ManorClearConfirmView extends BaseMediator<ManorClearConfirmViewUI> {
  static readonly NAME = 'ManorClearConfirmView';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorClearConfirmViewUI());
  }

  override onInitUI() {
    const { curManageArea, furniture } = ManorProxy.re;
    // Gathered once when the dialog is set up, and used for both the text and the request, so the
    // ids sent match the number the player agreed to.
    const pieces = furniture.filter(({ areaId }) => areaId === curManageArea);
    const { name } = ManorAreaRefMgr.it.getRef(curManageArea)!;
    this.ui.lbContent.text = `${name}里摆着${pieces.length}件家具，确认全部收回吗？收回的家具可以重新摆放。`;
    this.ui.btnCancel.onClick(() => this.onBtnClose());
    this.ui.btnConfirm.onClick(() => {
      this.onBtnClose();
      ManorProxy.re.sendTakeBack(pieces.map(({ id }) => id));
    });
  }
}
