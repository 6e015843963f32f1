import { CmdCode, net } from '@gen/net';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { List, UIComponent, View } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { TaskGiftBar } from './item/TaskGiftBar';
import type { TaskRow } from './item/TaskItem';
import type { PointKind } from './points';
import { TaskProxy } from './TaskProxy';

interface PageUI<Row> extends View {
  gifts: TaskGiftBar;
  list: Pick<List<UIComponent, Row>, 'array'>;
}

const { Achieved, Finished } = net.TaskState;

/** A page of tasks, with the gifts for their points. */
export abstract class TaskPage<Row extends TaskRow> extends BaseSubMediator<PageUI<Row>> {
  protected abstract readonly type: PointKind;

  /** The tasks that may be shown. */
  protected abstract getRows(): readonly Row[];

  override listNotificationInterests() {
    return [CmdCode.TaskInfoVobc, CmdCode.TaskInfoList, CmdCode.TaskActiveReward, CmdCode.FuncOpenBc];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    this.draw();
  }

  private draw() {
    this.ui.gifts.setData(this.type);
    this.ui.list.array = this.getRows()
      .filter(row => this.isWithinReach(row))
      .toSorted((a, b) => this.place(a) - this.place(b));
  }

  /** Where a task leads to something that is not open yet, it waits until then. */
  private isWithinReach({ id, targetLocation }: Row) {
    return !!TaskProxy.re.getTaskInfo(this.type, id)?.progress || GetWayMgr.it.isOpen(Number(targetLocation));
  }

  /** First what can be claimed, last what is done. */
  private place({ id }: Row) {
    const state = TaskProxy.re.getTaskInfo(this.type, id)?.state;
    return state === Achieved ? 0 : state === Finished ? 2 : 1;
  }
}
