/*
 * Draws the feast's window: four pages behind tabs, and a line that names the phase and its time.
 * The status held by GuildFeastProxy picks the page to begin with, and onTabChanged shows a page
 * and flushes its script. Notifications redraw the window, or destroy it when the proxy holds no
 * feast any more.
 */
import { CmdCode, net } from '@gen/net';
import { GuildFeastMainUI } from '@gen/ui/guildFeast/GuildFeastMainUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { isMember } from '@/game/view/guild/GuildMediator';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { BaseUIScript } from '@/qj/window/BaseUIScript';
import { GuildFeastProxy } from './GuildFeastProxy';
import { RPGuildFeastPath } from './guildFeastCtrl';
import { GuildFeastBanquetScript } from './script/GuildFeastBanquetScript';
import { GuildFeastEnrollScript } from './script/GuildFeastEnrollScript';
import { GuildFeastRaiseScript } from './script/GuildFeastRaiseScript';
import { GuildFeastVoteScript } from './script/GuildFeastVoteScript';

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_Banquet, Guild_Feast_End } =
  net.CmdGuildFeastStatus;

/**
 * The text for Banquet holds from startTime on; until then draw puts Language.m66 in its place.
 */
const PHASES = {
  [Guild_Feast_Apply]: '东道主报名中',
  [Guild_Feast_Vote]: '东道主投票中',
  [Guild_Feast_Task]: '厨房筹备中',
  [Guild_Feast_Banquet]: Language.m67,
  [Guild_Feast_End]: Language.m50,
};

const HELP =
  '一、报名<br>周一周二，有庄园的掌柜都能报名做东。<br><br>二、投票<br>周三周四，每人三票，给谁都行，一人只能给一票。得票最多的人做东，没人报名就辛苦会长。<br><br>三、筹备<br>周五到周日傍晚，给厨房添食材。大家添得越多，菜单越长；自己添的份数够了，还有谢礼。<br><br>四、开席<br>周日晚上，东道主定时间。一道一道上菜，上来就能吃。放一支烟花，全会都能看。散席后按出力的名次寄谢礼。';

/** The week of a feast: who is the host, what is needed, and the evening itself. */
export class GuildFeastMain extends BaseTabMediator<GuildFeastMainUI> {
  static readonly NAME = 'GuildFeastMain';
  static readonly fnId = eOpenRefId.guildFeast;

  override isThere() {
    return isMember();
  }

  init() {
    this.setViewComponent(new GuildFeastMainUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc];
  }

  override handleNotification() {
    // When the player leaves his guild, the proxy clears the feast before it notifies, and that
    // closes this window.
    if (GuildFeastProxy.re.getGuildFeastVO()) this.draw();
    else this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = true;
    ui.btnTips.onClick(() => UIHelper.showDescView(Language.m59, HELP));
    const [enroll, vote, raise] = ui.tab.items;
    RPMgr.setNode(enroll!, RPGuildFeastPath.apply);
    RPMgr.setNode(vote!, RPGuildFeastPath.vote);
    RPMgr.setNode(raise!, RPGuildFeastPath.raise);
    super.onInitUI();
  }

  /** The page of what is going on. */
  protected override wantedTab() {
    const status = GuildFeastProxy.re.getGuildFeastVO()?.status ?? Guild_Feast_Apply;
    // A page that the base class asks for wins, even page 0, since ?? passes over null and
    // undefined alone. Otherwise the status less one is the index, so the enum's numbers must
    // follow the order of the tabs. Math.min keeps a status above Banquet on the banquet's page.
    return super.wantedTab() ?? Math.min(status, Guild_Feast_Banquet) - 1;
  }

  override onTabChanged(_: undefined, index: number) {
    const { uiEnroll, uiVote, uiRaise, uiBanquet } = this.ui;
    for (const [i, page] of [uiEnroll, uiVote, uiRaise, uiBanquet].entries()) page.visible = i === index;
    // Only the page on show has its script registered and flushed; the hidden ones wait until
    // their tab is chosen.
    if (uiEnroll.visible) BaseUIScript.regScriptFlush(uiEnroll, GuildFeastEnrollScript);
    if (uiVote.visible) BaseUIScript.regScriptFlush(uiVote, GuildFeastVoteScript);
    if (uiRaise.visible) BaseUIScript.regScriptFlush(uiRaise, GuildFeastRaiseScript);
    if (uiBanquet.visible) BaseUIScript.regScriptFlush(uiBanquet, GuildFeastBanquetScript);
  }

  override draw() {
    const { lbPhase, lbTime } = this.ui;
    // This needs a feast, which is why handleNotification destroys the window rather than draw
    // without one.
    const { status, startTime, statusEndTime } = GuildFeastProxy.re.getGuildFeastVO()!.info;
    // The Banquet status begins before the meal does. At 18:30, with startTime at 19:00, the
    // status is Banquet and the guests still wait.
    const isWaiting = status === Guild_Feast_Banquet && startTime > TimerUtils.serverTime;
    lbPhase.text = isWaiting ? Language.m66 : PHASES[status];
    // While waiting, the time shown is startTime; after the end it is statusEndTime with the same
    // words. The other phases show statusEndTime with the words of m69.
    if (isWaiting || status === Guild_Feast_End)
      lbTime.setData(isWaiting ? startTime : statusEndTime, `${Language.m68}{0}`);
    else lbTime.setData(statusEndTime, `${Language.m69}{0}`);
  }
}
