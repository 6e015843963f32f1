/*
 * Reads a gift code from the input, sends it to the server and shows what it brought. A code that
 * is empty or only blanks ends in a tip, and nothing is sent.
 */
import { CmdCode } from '@gen/net';
import { UserCDKeyDialogUI } from '@gen/ui/common/UserCDKeyDialogUI';
import { Language } from '@/data/Language';
import { PlayerProxy } from '@/data/PlayerProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Redeems a gift code. */
export class SetUpSubDialog extends BaseMediator<UserCDKeyDialogUI> {
  static readonly NAME: string = 'SetUpSubDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new UserCDKeyDialogUI());
  }

  override onInitUI() {
    this.ui.input.prompt = Language.p311;
    this.ui.btnConfirm.onClick(event => this.redeem(event));
  }

  private async redeem({ target }: ClickEvent) {
    const code = this.ui.input.text.trim();
    if (!code) return UIHelper.showTips(Language.p311);
    BeMgr.it.bindCode(target, CmdCode.PlayerUseCDKey);
    const { reward } = await PlayerProxy.re.sendUseCDKey(code);
    // Reached only when the request succeeded: a rejected one throws at the await, and the dialog
    // stays open with the code in it.
    this.onBtnClose();
    showReward(reward);
  }
}
