import { LoginViewUI } from '@gen/ui/login/LoginViewUI';
import type { Ticket } from '@server/accounts';
import { GameMgr } from '@/login/GameMgr';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { Http } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Where the player meets the game. */
export class LoginView extends BaseMediator<LoginViewUI> {
  static readonly NAME = 'LoginView';

  init() {
    this.setViewComponent(new LoginViewUI());
  }

  override async onInitUI() {
    const { ui } = this;
    ui.btnLogin.onClick(() => this.login());
    ui.btnLogin.visible = false;
    const { loadGame } = await import('@/boot/game');
    let steps = 0;
    await loadGame(() => {
      ui.progress.value = ++steps / 5;
    });
    ui.boxLoading.visible = false;
    ui.btnLogin.visible = true;
  }

  private async login() {
    AppFacade.it.registerProxy(LoginGameProxy);
    const ticket = await Http.get<Ticket>('login');
    await NetClient.it.connect(`${location.protocol === 'https:' ? 'wss' : 'ws'}://${location.host}`);
    await LoginGameProxy.re.login({
      ...ticket,
      serverId: 1,
      curVersion: '',
      mac: '',
      bigChannel: '',
      smallChannel: '',
      smallChannelPack: '',
    });
    await LoginGameProxy.re.askForModels();
    await GameMgr.it.toCity();
  }
}
