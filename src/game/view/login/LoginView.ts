/*
 * Runs the first screen: server, account, consent and the way into the game. Setup draws what is
 * known locally, then loads the remote config and the servers in the background, and draws the
 * server once they settle. Every login passes the consent and the checkbox before GameMgr takes
 * over, and its steps move the loading bar. Faults come back to one place that picks the words.
 * Most waits can outlast the screen, so the drawing after them checks isShut.
 */
import { LoginViewUI } from '@gen/ui/login/LoginViewUI';
import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { LaunchParams } from '@/data/LaunchParams';
import { UserLocalStore } from '@/data/UserLocalStore';
import { offerAccount } from '@/game/view/common/offerAccount';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AccountManager } from '@/login/AccountManager';
import { GameMgr } from '@/login/GameMgr';
import { LoadManager } from '@/login/LoadManager';
import { LoginFault } from '@/login/LoginFault';
import { loadRemoteConfig } from '@/login/RemoteConfigLoader';
import { SdkPlatform } from '@/login/SdkPlatform';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { LoginLog } from '@/qj/util/LogMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { eLegal, loadLegal, openLegal } from './legal';

/** So many steps lead from the account to the city; each is an answer on which the player waits. */
const STAGES = 7;
/**
 * The game starts loading this long after begin has drawn the server. A failure there is
 * swallowed; openNotices calls loadGame again and does tell the player.
 */
const SEEN_MS = 200;
/** What the game's own parts take of the loading bar. */
const PARTS = 0.4;

/** Where the player meets the game. With `true` it asks for an account. */
export class LoginView extends BaseMediator<LoginViewUI, boolean | undefined> {
  static readonly NAME = 'LoginView';

  /** It begins with the server list, and says how that goes. */
  override isBuiltAhead = false;
  /**
   * Steps reported by GameMgr in the present try, and the words of the last one. play resets both.
   */
  private stage = 0;
  private words = '';

  init() {
    this.setViewComponent(new LoginViewUI());
  }

  override onInitUI() {
    const { lbApp, lbRes, txtIsbn1, txtIsbn2 } = this.ui;
    this.fitItemsTopHeight = [lbApp, lbRes, txtIsbn1, txtIsbn2];
    this.writeTexts();
    this.bindClicks();
    this.showLoading(false);
    this.showAccount();
    this.showAgreement();
    // Not awaited: the account dialog below may open while the servers are still loading.
    this.begin();
    if (this.getArgs()) this.openAccount();
  }

  private writeTexts() {
    const { ui } = this;
    const { VersionName, productVersion, channelPackage, isbnDict, logoDict } = GameConfig;
    ui.lbApp.text = `应用 ${VersionName}`;
    ui.lbRes.text = `资源 ${productVersion}`;
    // The text is split into two lines, one for each label. With a single line, or no entry for
    // the channel, the second label gets its default instead of undefined.
    [ui.txtIsbn1.text = '', ui.txtIsbn2.text = ''] = (isbnDict[channelPackage] ?? '').split('\n');
    if (logoDict[channelPackage]) ui.imgLogo.skin = logoDict[channelPackage];
    // The href carries the row's id, which onLink turns back into a number for openLegal.
    const link = (id: number, name: string) => `<span href='${id}' color='#FFD25C'>${name}</span>`;
    ui.lbAgree.innerHTML = `<font size='24' color='#FFF1D6'>同意 ${link(eLegal.agreement, '用户协议')} 与 ${link(eLegal.privacy, '隐私政策')}</font>`;
    ui.lbAgree.onLink = id => openLegal(Number(id));
  }

  private bindClicks() {
    const { ui } = this;
    ui.btnLogin.onClick(() => this.login());
    ui.btnAccount.onClick(() => this.openAccount());
    ui.btnViewLogin.onClick(() => this.openAccount());
    ui.btnServerList.onClick(() => this.openServers());
    ui.btnNotice.onClick(() => this.openNotices());
    ui.imgAgeRemind.onClick(() => openLegal(eLegal.ageRating));
    ui.checkAgree.onChange = agreed => UserLocalStore.set(UserLocalStore.AgreeStatementCheckFlag, agreed);
  }

  /** What the screen can do without comes once it is there. */
  private async begin() {
    // A failure is told and not thrown on, so the screen still goes on to the server, the consent
    // and the automatic login.
    await Promise.all([loadRemoteConfig(), AccountManager.ins().loadServers()]).catch(fault => this.tell(fault));
    if (this.isShut) return;
    this.showServer();
    if (!this.hasConsent) this.askConsent();
    else if (LaunchParams._url.autoLogin === '1') {
      // Once: who was thrown out would throw the other device out in turn.
      LaunchParams._url.autoLogin = false;
      this.login();
    }
    // Once the player sees the screen.
    this.ui.timer.once(SEEN_MS, () => LoadManager.it.loadGame().catch(() => {}));
  }

  private showServer() {
    const { ui } = this;
    // There may be no server yet; then a line of text stands in for the name and the state picture
    // is hidden, as it has no state to show.
    const server = AccountManager.ins().getLoginServer();
    ui.lbServer.text = server ? `${server.showServerName} ${server.name}` : Language.p27;
    ui.imgState.visible = !!server;
    if (server) ui.imgState.skin = `login/state-${server.state}`;
    // The account dialog comes back here too, so the buttons must follow a login token that may
    // have changed.
    this.showAccount();
  }

  private showAccount() {
    // One of the two buttons shows, by whether a token is there; both open the same dialog.
    const isKnown = !!SdkPlatform.instance.getLoginToken();
    this.ui.btnAccount.visible = isKnown;
    this.ui.btnViewLogin.visible = !isKnown;
  }

  private showAgreement() {
    this.ui.checkAgree.selected = UserLocalStore.isOn(UserLocalStore.AgreeStatementCheckFlag);
  }

  private get hasConsent() {
    return UserLocalStore.isOn(UserLocalStore.AgreeStatementFlag);
  }

  private async askConsent() {
    // Without the text there is nothing to agree to. loadLegal has shown its own tip by then, and
    // the next login asks again.
    if (!(await loadLegal(eLegal.rights))) return;
    const load = async () => (await import('./UserRightsDialog')).UserRightsDialog;
    openView(load, () => {
      this.showAgreement();
      this.login();
    });
  }

  private login() {
    // Consent leads back here: the dialog stores both flags, showAgreement ticks the box from
    // them, and the second pass gets through both checks.
    if (!this.hasConsent) return this.askConsent();
    if (!this.ui.checkAgree.selected) return UIHelper.showTips(Language.w80);
    const play = () => this.play();
    // Where storage does not last and no token is held, the player is offered an account first;
    // offerAccount gets both ways on.
    if (LocalStorage.lasts || AccountManager.ins().token) play();
    else offerAccount(() => this.openAccount(), play);
  }

  private async play() {
    // These come before showLoading, which draws the bar at once and would otherwise show the step
    // and words of the last try.
    this.stage = 0;
    this.words = Language.p6;
    this.showLoading(true);
    try {
      await GameMgr.it.play(stage => this.showStage(stage));
    } catch (fault) {
      if (this.isShut) return;
      // tell comes last, because showLoading wipes the fault line.
      this.showLoading(false);
      this.showServer();
      this.tell(fault);
    }
  }

  /** Words that stay until the player does something about them and, where it is known, the next step. */
  private tell(fault: unknown) {
    // A LoginFault brings words meant for the player. Any other fault is logged and shown with one
    // general text.
    if (!(fault instanceof LoginFault)) LoginLog.error(fault);
    const words = fault instanceof LoginFault ? fault.message : Language.b40;
    const again = () => this.login();
    // One message gets a dialog whose button logs in again; all others stay on the screen as plain
    // text.
    if (words !== Language.p1011) this.showFault(words);
    else UIHelper.showConfirmView(words, again, null, null, null, Language.p309);
  }

  private showFault(words: string) {
    // begin can report a fault after the screen has shut.
    if (this.isShut) return;
    this.ui.imgFault.visible = !!words;
    this.ui.lbFault.text = words;
  }

  private showLoading(loading: boolean) {
    const { ui } = this;
    this.showFault('');
    ui.boxLoading.visible = loading;
    ui.boxLogin.visible = ui.boxSide.visible = !loading;
    // LoadManager has one listener. It is emptied while the bar is hidden, so that loading in the
    // background does not redraw it.
    LoadManager.it.onProgress = loading ? () => this.showStage() : () => {};
    this.showStage();
  }

  private showStage(stage?: string) {
    if (this.isShut) return;
    // A call with a stage counts as a step; a call without one just redraws after loading
    // progress.
    if (stage) {
      this.stage++;
      this.words = stage;
    }
    const { progress, stage: part } = LoadManager.it;
    // While the game's parts are still loading, their words go before those of the login step.
    this.ui.lbLoading.text = progress < 1 ? part : this.words;
    // Parts fill the first 0.4 and steps the rest. With loading half done and no step, the bar
    // stands at 0.2; with loading done and 3 of 7 steps, at 0.4 + 3/7 × 0.6, about 0.66.
    this.ui.progress.value = progress * PARTS + (this.stage / STAGES) * (1 - PARTS);
  }

  private openAccount() {
    this.showFault('');
    const load = async () => (await import('./AccountDialog')).AccountDialog;
    openView(load, () => this.showServer());
  }

  private async openServers() {
    this.showFault('');
    try {
      // Loaded afresh before the list opens, since ServerListView reads the servers once, as it is
      // set up. On failure it does not open.
      await AccountManager.ins().loadServers();
    } catch (fault) {
      return this.tell(fault);
    }
    const load = async () => (await import('./ServerListView')).ServerListView;
    openView(load, () => this.showServer());
  }

  private async openNotices() {
    try {
      // Waits for the game's parts before the notice code is imported, and tells a failure instead
      // of opening anything.
      await LoadManager.it.loadGame();
    } catch (fault) {
      return this.tell(fault);
    }
    (await import('@/game/view/notice/NoticeProxy')).NoticeProxy.re.openNotices();
  }
}
