/*
 * Passes the typed name through the text check and, if it is accepted, renames the outfit whose
 * index the dialog was opened with.
 */
import { DressPlanRenameViewUI } from '@gen/ui/dress/DressPlanRenameViewUI';
import { InputMgr } from '@/game/view/common/InputMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';

/** Names an outfit. */
export class DressPlanRenameView extends BaseMediator<DressPlanRenameViewUI, number> {
  static readonly NAME = 'DressPlanRenameView';

  init() {
    this.toDialog();
    this.setViewComponent(new DressPlanRenameViewUI());
  }

  override onInitUI() {
    this.ui.btnConfirm.onClick(() => this.rename());
  }

  private async rename() {
    const { result, msg } = await InputMgr.msgSecCheck(this.ui.input.text);
    // An accepted but empty text is turned down as well.
    if (!result || !msg) return UIHelper.showTips('换个名字试试吧');
    // Sends the text that the check gave back, not the raw input, and closes only after the reply.
    await DressProxy.re.requestRename(this.getArgs(), msg);
    this.onBtnClose();
  }
}
