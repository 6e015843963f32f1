import { CmdCode } from '@gen/net';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData, Player } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { LogEvent } from '@/data/LogEvent';
import { LogEventConst } from '@/data/LogEventConst';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { LoginView } from '@/game/view/login/LoginView';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { endVisit, visit } from '@/qj/util/visit';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { AccountManager } from './AccountManager';
import { LoginProcedure } from './LoginProcedure';
import { SdkPlatform } from './SdkPlatform';

export enum eGameState {
  /** The first screen is on its way. */
  loading,
  login,
  /** From the account to the game server. */
  entering,
  playing,
}

/** Knows which phase the client is in, and leads from one to the next. */
export class GameMgr {
  static readonly it = new GameMgr();

  state = eGameState.loading;
  private login!: typeof LoginView;
  private leaveCity = () => {};

  /** The login screen leads back here, so it is handed in. */
  async start(login: typeof LoginView) {
    this.login = login;
    NetClient.it.heartBeat = GameConfig.heartBeat;
    NetClient.it.on(CmdCode.PlayerKickBc, this, ({ type }) => this.onKicked(type));
    await ViewMgr.it.push(login);
    this.state = eGameState.login;
  }

  /**
   * Into the city; `say` names each stage. A LoginFault leaves the player on the login screen. Whoever has begun anew by
   * then, or was led back, hears nothing of it.
   */
  async play(say: (stage: string) => void) {
    endVisit();
    if (this.state === eGameState.entering) this.leave();
    const { isOver, during } = visit();
    this.state = eGameState.entering;
    const enter = (stage: string) => {
      LogEvent.send(LogEventConst.LOGIN, { stage });
      say(stage);
    };
    try {
      await during(new LoginProcedure(enter).run());
      enter(Language.p054);
      const { EnterGameMgr } = await during(import('./EnterGameMgr'));
      this.leaveCity = EnterGameMgr.leave;
      await during(EnterGameMgr.enter(() => this.toLogin(Language.b1)));
      this.state = eGameState.playing;
    } catch (fault) {
      if (isOver()) return;
      endVisit();
      ViewMgr.it.popByName('ChooseGenderView');
      this.leave();
      throw fault;
    }
  }

  /** Back to the login screen, where the player reads why, or chooses another account. */
  async toLogin(reason = '', askAccount = false) {
    endVisit();
    const { during } = visit();
    if (!(await during(ViewMgr.it.replaceAll(this.login, askAccount)))) return;
    this.leave();
    if (reason) UIHelper.showGameTipsDialog({ content: reason });
  }

  /** Another account is to play on this device. */
  switchAccount() {
    AccountManager.ins().account = undefined;
    SdkPlatform.instance.logout();
    return this.toLogin('', true);
  }

  copyText2Clipboard(text: string) {
    return SdkPlatform.instance.copy(text);
  }

  /** Nothing of this player stays. */
  private leave() {
    this.state = eGameState.login;
    LogEvent.sessionIdNum++;
    this.leaveCity();
    NetClient.it.close();
    GlobalData.player = new Player();
    AppFacade.it.renewProxies();
  }

  private onKicked(type: number) {
    const reason = Language.BeKickedDesc[type] ?? Language.b1;
    this.toLogin(type === 0 ? `${reason}<br>${Language.p26}` : reason);
  }
}
