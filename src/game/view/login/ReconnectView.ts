import { ReconnectViewUI } from '@gen/ui/login/ReconnectViewUI';
import { Language } from '@/data/Language';
import { GameMgr } from '@/login/GameMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';

const PATIENCE_MS = 8000;
/** With the button. */
const HIGH = 356;

/** Stands over the game while the line is lost. */
export class ReconnectView extends BaseMediator<ReconnectViewUI> {
  static readonly NAME = 'ReconnectView';
  override staysInFront = true;

  init() {
    this.toDialog(true, false);
    this.setViewComponent(new ReconnectViewUI());
  }

  override onInitUI() {
    this.showWaitSign(false);
    const { ui } = this;
    ui.lbText.text = Language.p308;
    ui.btnLogin.label = Language.p309;
    ui.btnLogin.visible = false;
    ui.btnLogin.onClick(() => GameMgr.it.toLogin());
    ui.timer.once(PATIENCE_MS, () => {
      ui.lbText.text = Language.p310;
      ui.btnLogin.visible = true;
      ui.height = HIGH;
    });
  }

  override onClose() {
    this.showWaitSign(true);
  }

  /** It would turn in front of the words, and says no more than they do. */
  private showWaitSign(visible: boolean) {
    ViewMgr.it.layer(EQJWinType.loading).visible = visible;
  }
}
