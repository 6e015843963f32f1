/*
 * Lets the player edit his declaration and saves it after a check of the words. The field starts
 * with the present text; on confirming, the text goes through `msgSecCheck`, then to the server,
 * and the dialog closes once the server has answered.
 */
import { CmdCode } from '@gen/net';
import { IdentityDeclarationDialogUI } from '@gen/ui/Identity/IdentityDeclarationDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { InputMgr } from '@/game/view/common/InputMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { IdentityProxy } from './IdentityProxy';
import { DECLARATION_LENGTH } from './identityRules';

/** The line by which the player greets who visits him. */
export class IdentityDeclarationDialog extends BaseMediator<IdentityDeclarationDialogUI> {
  static readonly NAME = 'IdentityDeclarationDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new IdentityDeclarationDialogUI());
  }

  override onInitUI() {
    const { input, btnConfirm } = this.ui;
    input.maxChars = DECLARATION_LENGTH;
    input.text = GlobalData.player.declaration;
    btnConfirm.onClick(event => this.save(event));
  }

  private async save({ target }: ClickEvent) {
    const { result, msg } = await InputMgr.msgSecCheck(this.ui.input.text);
    // A refused text is replaced in the field by what the check returned, and the dialog stays
    // open for another try. Nothing is sent.
    if (!result) {
      this.ui.input.text = msg;
      return UIHelper.showTips('输入含有敏感字眼，请重新输入');
    }
    BeMgr.it.bindCode(target, CmdCode.PlayerModifyDeclaration);
    // What is sent is the `msg` from the check, not the text of the field.
    await IdentityProxy.re.sendModifyDeclaration(msg);
    UIHelper.showTips('换好了，街坊一来就能看见');
    this.onBtnClose();
  }
}
