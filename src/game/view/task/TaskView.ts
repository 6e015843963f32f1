/*
 * Shows the daily tasks and the achievements as two tabs of one window, with a line of points that
 * goes with the tab in front. A change of tab and each item broadcast both end in drawPoints,
 * which reads the count afresh, so no figure is kept here that could grow stale. The badges on the
 * tabs are switched elsewhere, by taskCtrlFn; this class only ties each tab to its path.
 */
import { CmdCode } from '@gen/net';
import { TaskViewUI } from '@gen/ui/task/TaskViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType, TaskTabType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { AchievementTaskView } from './AchievementTaskView';
import { DailyTaskView } from './DailyTaskView';
import { taskCtrlFn } from './taskCtrlFn';

const { ACHIEVEMENT_POINT, DAILY_POINT, DIAMONDS, DOLLAR } = eCURRENCY_INITIAL_TYPE;

/** The tasks of the day, and what the player achieves over the years. */
export class TaskView extends BaseTabMediator<TaskViewUI, { tabIndex?: TaskTabType }> {
  static readonly NAME = 'TaskView';
  static readonly fnId = eOpenRefId.achieve;

  init() {
    this.setViewComponent(new TaskViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override handleNotification() {
    this.drawPoints();
  }

  override getSubNameList() {
    // In the order of the tabs that addTabItems adds, daily first, as the two are matched by
    // position.
    return [DailyTaskView, AchievementTaskView];
  }

  override addTabItems() {
    // The path has to be the very one that taskCtrlFn toggles, hence it is asked for and not put
    // together here.
    RPMgr.setNode(this.tab.addItem(Language.p795), taskCtrlFn.getDailyPath());
    RPMgr.setNode(this.tab.addItem(Language.p794), taskCtrlFn.getAchievePath());
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.task;
    showCurrencies(ui, [DIAMONDS, DOLLAR]);
    super.onInitUI();
  }

  override onTabChanged() {
    this.drawPoints();
  }

  private drawPoints() {
    // Whatever index isn't DAILY counts as the achievements, so a third tab would show their
    // points.
    const isDaily = this.tab.selectedIndex === TaskTabType.DAILY;
    const points = MathUtil.brief(ItemUtils.getResItemNum(isDaily ? DAILY_POINT : ACHIEVEMENT_POINT));
    this.ui.lbPoints.text = `${isDaily ? Language.p789 : new ItemVO(ACHIEVEMENT_POINT).itemName} ${points}`;
  }
}
