/*
 * Shows the daily tasks as a page of tasks, leaving out those that isPossible rules out; TaskPage
 * does the rest.
 */
import { net } from '@gen/net';
import type { DailyTaskRef } from '@gen/refs';
import { DailyTaskViewUI } from '@gen/ui/task/DailyTaskViewUI';
import { DailyTaskRefMgr } from '@/data/ref/DailyTaskRefMgr';
import { isPossible } from './isPossible';
import { TaskPage } from './TaskPage';
import { TaskProxy } from './TaskProxy';

export class DailyTaskView extends TaskPage<DailyTaskRef> {
  static readonly NAME = 'DailyTaskView';
  protected readonly type = net.CmdTaskType.dailyType;

  init() {
    this.setViewComponent(new DailyTaskViewUI());
  }

  protected getRows() {
    // A task without an entry counts as progress 0. With a count of 5 and progress 3, isPossible
    // is asked about the remaining 2.
    const progressOf = (id: number) => TaskProxy.re.getTaskInfo(this.type, id)?.progress ?? 0;
    return DailyTaskRefMgr.it.getAllRefs().filter(({ id, stat, count }) => isPossible(stat, count - progressOf(id)));
  }
}
