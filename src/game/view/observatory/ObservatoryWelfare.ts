/*
 * Shows the activity's tasks and its sign-in presents on two tabs. The caller picks the first tab
 * through the arguments, and each later choice redraws. Both lists are filled at every draw, and
 * the selected index decides which of them is visible.
 */
import { CmdCode } from '@gen/net';
import { ObservatoryWelfareUI } from '@gen/ui/observatory/ObservatoryWelfareUI';
import { Language } from '@/data/Language';
import { claimOrder } from '@/game/view/common/claims';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ObservatoryPage } from './ObservatoryPage';
import type { ObservatoryGoalRef } from './observatoryRules';

/**
 * These numbers are at once the tab's index, the tab argument and the place in TABLES, so all
 * three must change together.
 */
export const TASKS = 0;
export const SIGN_IN = 1;
const TABLES = ['observatoryTaskRef', 'observatorySignInRef'] as const;

/** What the nights bring: tasks, and a present for everybody who comes. */
export class ObservatoryWelfare extends ObservatoryPage<ObservatoryWelfareUI, { activityId: string; tab: number }> {
  static readonly NAME = 'ObservatoryWelfare';

  init() {
    this.setViewComponent(new ObservatoryWelfareUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  private get info() {
    return DynamicActivityProxy.re.getActivityVOById(this.getArgs().activityId)!;
  }

  override onInitUI() {
    const { tab, btnTips } = this.ui;
    this.setTitle(StringUtil.format(Language.m115, this.info.activityName));
    btnTips.visible = false;
    for (const [i, table] of TABLES.entries()) RPMgr.setNode(tab.items[i]!, activityBadge(this.info, table));
    // Set before the index below, so that the handler is in place when the first tab is chosen.
    tab.onSelect = () => this.draw();
    tab.selectedIndex = this.getArgs().tab;
  }

  override draw() {
    const { listTask, listSign, tab } = this.ui;
    listTask.visible = tab.selectedIndex === TASKS;
    listSign.visible = tab.selectedIndex === SIGN_IN;
    // The names follow the order of TABLES: tasks first, then sign-in.
    const [tasks, nights] = TABLES.map(table => getGoals<ObservatoryGoalRef>(this.info, table));
    listTask.array = tasks!.sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
    // Nights keep the order of their table, while tasks are sorted by the state of their claim.
    listSign.array = nights!;
  }
}
