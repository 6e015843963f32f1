/*
 * Fills the row of an achievement: the inner row draws what all tasks share, and the figure in
 * brackets is added here, red below the count and green from it on.
 */
import { net } from '@gen/net';
import type { AchievementTaskRef } from '@gen/refs';
import { AchievementTaskItemUI } from '@gen/ui/task/item/AchievementTaskItemUI';
import { ColorConsts } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { TaskProxy } from '../TaskProxy';

const { achievementType } = net.CmdTaskType;

export class AchievementTaskItem extends AchievementTaskItemUI {
  constructor() {
    super();
    // The points start where the description does; setData leaves this alone, so once is enough.
    this.row.boxPoint.x = this.row.txtDesc.x;
  }

  setData(row: AchievementTaskRef) {
    // A task without an entry counts as not begun.
    const progress = TaskProxy.re.getTaskInfo(achievementType, row.id)?.progress ?? 0;
    this.row.setData(achievementType, row);
    this.txtGuage.text = `(${MathUtil.briefOf(progress, row.count)})`;
    this.txtGuage.color = progress < row.count ? ColorConsts.RED : ColorConsts.QUALITY_GREEN;
  }
}
