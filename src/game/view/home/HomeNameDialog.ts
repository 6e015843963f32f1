/*
 * Lets the player change the name of his home and the words for guests. Both fields are filled
 * once from the shared record, and the dialog closes only after the server has answered, so a
 * failed save leaves the typed text where it is.
 */
import { CmdCode } from '@gen/net';
import { HomeNameDialogUI } from '@gen/ui/home/HomeNameDialogUI';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the home is called, and what guests read there. */
export class HomeNameDialog extends BaseMediator<HomeNameDialogUI> {
  static readonly NAME = 'HomeNameDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new HomeNameDialogUI());
  }

  override onInitUI() {
    const { inputName, inputContent, btnConfirm } = this.ui;
    const { home } = FarmProxy.re;
    inputName.text = home.record.name;
    inputContent.text = home.record.content;
    btnConfirm.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.HomeSave);
      await home.sendSave(inputName.text.trim(), inputContent.text.trim());
      this.onBtnClose();
    });
  }
}
