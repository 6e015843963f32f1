/*
 * Fills the row of a daily task: the inner row draws the shared part, and a figure and a bar are
 * added for the progress.
 */
import { net } from '@gen/net';
import type { DailyTaskRef } from '@gen/refs';
import { DailyTaskItemUI } from '@gen/ui/task/item/DailyTaskItemUI';
import { TaskProxy } from '../TaskProxy';

const { dailyType } = net.CmdTaskType;

export class DailyTaskItem extends DailyTaskItemUI {
  setData(row: DailyTaskRef) {
    const progress = TaskProxy.re.getTaskInfo(dailyType, row.id)?.progress ?? 0;
    this.row.setData(dailyType, row);
    this.txtGuage.text = `${progress}/${row.count}`;
    // 3 of 4 fills 0.75 of the bar in yellow; 4 of 4 fills it in green.
    this.pbGuage.value = progress / row.count;
    this.pbGuage.fillSkin = progress < row.count ? 'bar-yellow' : 'bar-green';
  }
}
