import { net } from '@gen/net';
import type { AchievementTaskRef } from '@gen/refs';
import { AchievementTaskViewUI } from '@gen/ui/task/AchievementTaskViewUI';
import { AchievementTaskRefMgr } from '@/data/ref/AchievementTaskRefMgr';
import { TaskPage } from './TaskPage';
import { TaskProxy } from './TaskProxy';

export class AchievementTaskView extends TaskPage<AchievementTaskRef> {
  static readonly NAME = 'AchievementTaskView';
  protected readonly type = net.CmdTaskType.achievementType;

  init() {
    this.setViewComponent(new AchievementTaskViewUI());
  }

  /** Of each achievement the step that the player is at: the last one that the server speaks of. */
  protected getRows() {
    return AchievementTaskRefMgr.it.categories.map(
      steps => steps.findLast(({ id }) => TaskProxy.re.getTaskInfo(this.type, id)) ?? steps[0]!,
    );
  }
}
