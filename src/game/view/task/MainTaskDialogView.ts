/*
 * Shows the current main task in a dialog and sends the player on his way, or lets him claim. The
 * task is not stored here but read from TaskProxy at each use, so a redraw after a push shows the
 * newest one. The button passes the click to doTask and then closes the dialog.
 */
import { CmdCode, net } from '@gen/net';
import { MainTaskDialogUI } from '@gen/ui/task/MainTaskDialogUI';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { MainTaskRefMgr } from '@/data/ref/MainTaskRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { doTask } from './doTask';
import { mainTaskKind } from './mainTaskKind';
import { mainTaskTitle } from './mainTaskTitle';
import { TaskProxy } from './TaskProxy';

/** The main task: what it gives, and the way to it. */
export class MainTaskDialogView extends BaseMediator<MainTaskDialogUI> {
  static readonly NAME = 'MainTaskDialogView';

  init() {
    this.toDialog();
    this.setViewComponent(new MainTaskDialogUI());
  }

  override listNotificationInterests() {
    // PlayerBc is among them because the reward can change with the player's income.
    return [CmdCode.TaskInfoVobc, CmdCode.TaskMainSweep, CmdCode.PlayerBc];
  }

  override onInitUI() {
    UIHelper.bindClick(this.ui.btnGo, event => this.go(event));
  }

  private get task() {
    return TaskProxy.re.getFirstMainTask();
  }

  override draw() {
    const { ui, task } = this;
    // There is no task once the last one is finished, so the dialog closes instead of showing an
    // empty page.
    if (!task) return this.destroy();
    const { desc, finishCondition, reward } = MainTaskRefMgr.it.getMainTaskRefById(task.taskRefId)!;
    const { target } = finishCondition;
    const isAchieved = task.state === net.TaskState.Achieved;
    ui.lbDesc.text = mainTaskTitle(desc);
    ui.lbHint.text = isAchieved ? '完成得真漂亮，奖励都备好啦！' : '完成后就能领取下面的奖励';
    // A fraction: 3 of 4 gives 0.75.
    ui.pbTask.value = task.progress / target;
    ui.pbTask.label = MathUtil.briefOf(task.progress, target);
    ui.listReward.array = ItemUtils.design2itemList(reward);
    ui.btnGo.skin = isAchieved ? 'btn-green' : 'btn-blue';
    ui.btnGo.label = isAchieved ? '领取' : '前往';
  }

  private go(event: ClickEvent) {
    const { taskRefId } = this.task!;
    // Sent before doTask, so that listeners hear of the click before anything is claimed or
    // opened.
    EventCenter.eventAll(NotifyName.MAIN_TASK_CLICK, mainTaskKind(taskRefId));
    doTask(this.task, MainTaskRefMgr.it.getMainTaskRefById(taskRefId)!.targetLocation, event);
    this.destroy();
  }
}
