/*
 * Switches the badges on the two tabs of the task screen. A check runs through TaskFn.onCheck,
 * which calls back into the one TaskCtrlFn, and that toggles a path for each kind of task.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TaskProxy } from './TaskProxy';

class TaskFn extends RPBaseFn {
  protected onCheck() {
    // The constant at the foot of the module is used here, so no check may run before the
    // constructor is through.
    taskCtrlFn.checkDailyTask();
    taskCtrlFn.checkAchieveTask();
    return true;
  }
}

/** Badges of the task screen: something to claim on a tab. */
class TaskCtrlFn extends RPBaseCtrl {
  protected readonly fn = new TaskFn(this, eOpenRefId.achieve);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.TaskInfoList,
    CmdCode.TaskInfoVobc,
    CmdCode.TaskReward,
    CmdCode.TaskMainSweep,
    CmdCode.TaskActiveReward,
  ];

  /**
   * TaskView hangs its tab on this path and checkDailyTask toggles it, so both must get it from
   * here.
   */
  getDailyPath() {
    return RPPathMgr.p2(this.fn.prePath(), RPPath.TASK_TAB_DAILY);
  }

  getAchievePath() {
    return RPPathMgr.p2(this.fn.prePath(), RPPath.TASK_TAB_ACHIEVEMENT);
  }

  checkDailyTask() {
    this.check(net.CmdTaskType.dailyType, this.getDailyPath());
  }

  checkAchieveTask() {
    this.check(net.CmdTaskType.achievementType, this.getAchievePath());
  }

  private check(type: net.CmdTaskType, path: string) {
    // A function not in use switches the badge off, whatever there is to claim.
    this.fn.toggle(this.fn.isUse() && TaskProxy.re.hasReward(type), path);
  }
}

export const taskCtrlFn = new TaskCtrlFn();
