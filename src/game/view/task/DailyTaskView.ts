import { net } from '@gen/net';
import type { DailyTaskRef } from '@gen/refs';
import { DailyTaskViewUI } from '@gen/ui/task/DailyTaskViewUI';
import { DailyTaskRefMgr } from '@/data/ref/DailyTaskRefMgr';
import { TaskPage } from './TaskPage';

export class DailyTaskView extends TaskPage<DailyTaskRef> {
  static readonly NAME = 'DailyTaskView';
  protected readonly type = net.CmdTaskType.dailyType;

  init() {
    this.setViewComponent(new DailyTaskViewUI());
  }

  protected getRows() {
    return DailyTaskRefMgr.it.getAllRefs();
  }
}
