import { CmdCode } from '@gen/net';
import { MainCityViewUI } from '@gen/ui/mainCity/MainCityViewUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { openView } from '@/game/view/common/openView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** The player's city, where everything begins. */
export class MainCityView extends BaseMediator<MainCityViewUI> {
  static readonly NAME = 'MainCityView';

  init() {
    this.setViewComponent(new MainCityViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.PlayerBc, CmdCode.PlayerRename];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    this.ui.lbName.onClick(() => openView(async () => (await import('@/game/view/setUp/SetUpView')).SetUpView));
    this.draw();
  }

  private draw() {
    const { DOLLAR, DIAMONDS } = eCURRENCY_INITIAL_TYPE;
    this.ui.lbName.text = GlobalData.player.nickname;
    showCurrencies(this.ui, [DOLLAR, DIAMONDS]);
  }
}
