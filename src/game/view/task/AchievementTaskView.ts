/*
 * Shows achievements as a page of tasks. TaskPage does the sorting, drawing and claiming; this
 * class supplies the layout, the task type and the rows, which come from currentSteps.
 */
import { net } from '@gen/net';
import type { AchievementTaskRef } from '@gen/refs';
import { AchievementTaskViewUI } from '@gen/ui/task/AchievementTaskViewUI';
import { currentSteps } from './currentSteps';
import { TaskPage } from './TaskPage';

export class AchievementTaskView extends TaskPage<AchievementTaskRef> {
  static readonly NAME = 'AchievementTaskView';
  protected readonly type = net.CmdTaskType.achievementType;

  init() {
    this.setViewComponent(new AchievementTaskViewUI());
  }

  protected getRows() {
    return currentSteps();
  }
}
