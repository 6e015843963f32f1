import { UserRightsDialogUI } from '@gen/ui/login/UserRightsDialogUI';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { HtmlLabel } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { eLegal, loadLegal, openLegal } from './legal';

/** Asks for consent before the first login. The argument is called when the player has agreed. */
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
    btnRefuse.onClick(() => UIHelper.showTips(Language.w80));
    this.write();
  }

  private async write() {
    const row = await loadLegal(eLegal.rights);
    if (!row || this.isShut) return;
    const text = Object.assign(new HtmlLabel(), { style: 'body', width: this.ui.panel.width, innerHTML: row.desc });
    text.onLink = id => openLegal(Number(id));
    this.ui.panel.addChild(text);
  }

  private agree() {
    UserLocalStore.set(UserLocalStore.AgreeStatementFlag, true);
    UserLocalStore.set(UserLocalStore.AgreeStatementCheckFlag, true);
    this.getArgs()();
    this.onBtnClose();
  }
}
