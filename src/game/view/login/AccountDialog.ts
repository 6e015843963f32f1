/*
 * Lets the player log in to an account or register one, and switch performance mode. Both ways run
 * through one method that checks the input, locks the login button, sends, and then calls the
 * argument and closes. A LoginFault keeps the dialog open for another try.
 */
import { AccountDialogUI } from '@gen/ui/login/AccountDialogUI';
import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { LoginFault } from '@/login/LoginFault';
import { performanceMode } from '@/login/performanceMode';
import { SdkLoginHelper } from '@/login/SdkLoginHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** An account of one's own, for every device. The argument is called when the player has one. */
export class AccountDialog extends BaseMediator<AccountDialogUI, () => void> {
  static readonly NAME = 'AccountDialog';

  init() {
    this.toDialog(true);
    this.setViewComponent(new AccountDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnLogin.onClick(() => this.ask((account, password) => SdkLoginHelper.loginWith(account, password)));
    ui.checkPerformance.selected = performanceMode.isOn;
    ui.checkPerformance.onChange = performanceMode.set;
    ui.lbRegister.onLink = () => this.register();
  }

  private register() {
    if (!GameConfig.openRegister) return UIHelper.showTips(Language.p524);
    // After registering, the shared path in ask still calls the argument and closes, just as after
    // a login.
    this.ask(async (account, password) => {
      await SdkLoginHelper.register(account, password);
      UIHelper.showTips(Language.p512);
    });
  }

  private async ask(send: (account: string, password: string) => Promise<void>) {
    const { inputAccount, inputPassword, btnLogin } = this.ui;
    // The account loses spaces at its ends, the password keeps them: a password of blanks alone
    // still counts as filled in.
    const [account, password] = [inputAccount.text.trim(), inputPassword.text];
    if (!account || !password) return UIHelper.showTips(Language.a8);
    btnLogin.disabled = true;
    try {
      await send(account, password);
      this.getArgs()();
      this.onBtnClose();
    } catch (fault) {
      // Just a LoginFault has words for the player; anything else is passed on, and the button
      // then stays locked.
      if (!(fault instanceof LoginFault)) throw fault;
      UIHelper.showTips(fault.message);
      // The player may have closed the dialog while the request ran, so its button is touched only
      // if it is still up.
      if (!this.isShut) btnLogin.disabled = false;
    }
  }
}
