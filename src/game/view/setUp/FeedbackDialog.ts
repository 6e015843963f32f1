import { FeedbackDialogUI } from '@gen/ui/setUp/FeedbackDialogUI';
import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { PlatformSdkHelper } from '@/login/PlatformSdkHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** A message to the people who run the game. */
export class FeedbackDialog extends BaseMediator<FeedbackDialogUI> {
  static readonly NAME = 'FeedbackDialog';

  init() {
    this.toDialog(true);
    this.setViewComponent(new FeedbackDialogUI());
  }

  override onInitUI() {
    this.ui.btnSend.onClick(() => this.send());
  }

  private async send() {
    const words = this.ui.input.text.trim();
    if (!words) return UIHelper.showTips(this.ui.input.prompt);
    const answer = await PlatformSdkHelper.call<{ thanks: string }>(GameConfig.fanKuiUrl, { words });
    UIHelper.showTips(answer?.thanks ?? Language.p1);
    if (answer) this.onBtnClose();
  }
}
