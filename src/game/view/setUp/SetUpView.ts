/*
 * Binds the controls of the settings once in onInitUI, while draw fills in the player's data, the
 * server and the labels and can run again. The switches for performance, music and sound act on
 * this device, whereas the one for notices sends a request. Changing the account, quitting,
 * withdrawing consent and clearing the cache ask for confirmation first. Further dialogs are
 * imported when their button is pressed.
 */
import { CmdCode } from '@gen/net';
import { SetUpViewUI } from '@gen/ui/setUp/SetUpViewUI';
import { eGetWayType } from '@/data/constants';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { eLegal, openLegal } from '@/game/view/login/legal';
import { openRename } from '@/game/view/mainCity/openRename';
import { NoticeProxy } from '@/game/view/notice/NoticeProxy';
import { AccountManager } from '@/login/AccountManager';
import { GameMgr } from '@/login/GameMgr';
import { performanceMode } from '@/login/performanceMode';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { clearCache } from './clearCache';

const CLEAR_CACHE = '清空缓存会忘掉本机的偏好设置，并重新加载游戏。账号和进度都会保留，是否继续？';
const NO_CACHE = '这个浏览器不保存数据，没有缓存可清';

/** All that concerns the account, the device and the operator. */
export class SetUpView extends BaseMediator<SetUpViewUI> {
  static readonly NAME = 'SetUpView';

  init() {
    this.toDialog();
    this.setViewComponent(new SetUpViewUI());
  }

  override listNotificationInterests() {
    // Name and notice switch are the shown values that a server message can change.
    return [CmdCode.PlayerRename, CmdCode.ActivityNoticeSwitch];
  }

  override onInitUI() {
    this.bindSwitches();
    this.bindServices();
    this.bindAccount();
  }

  override draw() {
    const { ui } = this;
    const { nickname, playerId, activityNoticeSwitch } = GlobalData.player;
    // There may be no login server, in which case the label stays empty.
    const server = AccountManager.ins().getLoginServer();
    ui.lbName.text = nickname;
    ui.lbId.text = `编号 ${playerId}`;
    ui.lbServer.text = server ? `${server.showServerName} ${server.name}` : '';
    ui.lbVersion.text = `版本 ${GameConfig.VersionName}`;
    // Follows the player data and not the last click, since the click itself only sends a request.
    ui.checkNotice.selected = activityNoticeSwitch;
    ui.btnService.label = Language.p646;
    ui.btnCache.label = Language.p644;
    ui.btnQuit.label = Language.p10;
  }

  private bindSwitches() {
    const { checkNotice, checkPerformance, checkMusic, checkSound } = this.ui;
    checkNotice.onChange = on => NoticeProxy.re.sendActivityNoticeSwitch(on);
    // The state is filled in before onChange is attached, so that filling it in does not count as
    // a change by the player.
    checkPerformance.selected = performanceMode.isOn;
    // Handed over without its object, so performanceMode.set must work without relying on this.
    checkPerformance.onChange = performanceMode.set;
    checkMusic.selected = Sound.musicOn;
    checkMusic.onChange = on => {
      Sound.musicOn = on;
    };
    checkSound.selected = Sound.effectsOn;
    checkSound.onChange = on => {
      Sound.effectsOn = on;
    };
  }

  private bindServices() {
    const { ui } = this;
    ui.btnCopy.onClick(async () => {
      if (await GameMgr.it.copyText2Clipboard(String(GlobalData.player.playerId))) UIHelper.showTips('编号已复制');
    });
    RPMgr.setNode(ui.btnNotice, NoticeProxy.badge);
    ui.btnNotice.onClick(() => NoticeProxy.re.openNotices());
    ui.btnCode.onClick(() => openView(async () => (await import('./SetUpSubDialog')).SetUpSubDialog));
    UIHelper.bindClick(ui.btnRename, openRename);
    UIHelper.bindClick(ui.btnFigure, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.Change, event));
    ui.btnService.onClick(() => openView(async () => (await import('./FeedbackDialog')).FeedbackDialog));
    ui.btnCache.onClick(() =>
      LocalStorage.lasts ? UIHelper.showConfirmView(CLEAR_CACHE, clearCache) : UIHelper.showTips(NO_CACHE),
    );
    // The href carries the number of the legal text; onLink gets it back as text and turns it into
    // a number for openLegal.
    const link = (id: number, name: string) => `<span href='${id}' color='#097298'>${name}</span>`;
    ui.lbLegal.innerHTML = `${link(eLegal.agreement, '用户协议')}　${link(eLegal.privacy, '隐私政策')}`;
    ui.lbLegal.onLink = id => openLegal(Number(id));
    // Outside production the button shows for testers only, and in production for nobody.
    ui.btnGm.visible = import.meta.env.MODE !== 'production' && AccountManager.ins().isTester;
    // The mode is asked again on its own because it is fixed when the game is built: in a
    // production build this branch can be dropped together with its import of GmView. isTester is
    // known only at run time and could not do that.
    if (import.meta.env.MODE !== 'production') {
      ui.btnGm.onClick(() => openView(async () => (await import('@/game/view/gm/GmView')).GmView));
    }
  }

  private bindAccount() {
    const { ui } = this;
    ui.btnAccount.onClick(() => UIHelper.showConfirmView(Language.xf19, () => GameMgr.it.switchAccount()));
    ui.btnQuit.onClick(() => UIHelper.showConfirmView(Language.xf18, () => GameMgr.it.toLogin()));
    // Both flags are cleared before the way back to the login, which would otherwise still find
    // the old consent stored.
    const withdraw = () => {
      UserLocalStore.set(UserLocalStore.AgreeStatementFlag, false);
      UserLocalStore.set(UserLocalStore.AgreeStatementCheckFlag, false);
      GameMgr.it.toLogin();
    };
    ui.btnConsent.onClick(() =>
      UIHelper.showConfirmView(Language.l110, withdraw, null, null, null, Language.l111, Language.l112),
    );
  }
}
