/*
 * Shows the legal text and takes the player's yes or no. Agreeing stores the consent, calls the
 * argument and closes; refusing shows a tip and closes. The text is read straight from
 * PreDescRefMgr, so it has to be loaded before the dialog opens.
 */
import { UserRightsDialogUI } from '@gen/ui/login/UserRightsDialogUI';
import { Language } from '@/data/Language';
import { PreDescRefMgr } from '@/data/ref/PreDescRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { HtmlLabel } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { eLegal, openLegal } from './legal';

/** Asks for consent before the first login, once the legal texts are there. The argument is called when the player has agreed. */
export class UserRightsDialog extends BaseMediator<UserRightsDialogUI, () => void> {
  static readonly NAME = 'UserRightsDialog';

  init() {
    this.toDialog(true, false);
    this.setViewComponent(new UserRightsDialogUI());
  }

  override onInitUI() {
    const { btnClose, btnAgree, btnRefuse } = this.ui;
    btnClose.visible = false;
    btnAgree.onClick(() => this.agree());
    // Nothing is stored and the argument is not called, so the next login asks again.
    btnRefuse.onClick(() => {
      UIHelper.showTips(Language.w80);
      this.onBtnClose();
    });
    const innerHTML = PreDescRefMgr.it.getDescRefById(eLegal.rights)!.desc;
    const text = Object.assign(new HtmlLabel(), { style: 'body', width: this.ui.panel.width, innerHTML });
    text.onLink = id => openLegal(Number(id));
    this.ui.panel.addChild(text);
  }

  private agree() {
    // Both flags are set before the argument is called: the login screen's callback reads them at
    // once and would otherwise ask for consent again.
    UserLocalStore.set(UserLocalStore.AgreeStatementFlag, true);
    UserLocalStore.set(UserLocalStore.AgreeStatementCheckFlag, true);
    this.getArgs()();
    this.onBtnClose();
  }
}
