/*
 * The common part of the task pages: it draws gifts and rows, and offers one button that claims
 * whatever is ready. Subclasses give the type and the candidate rows; this class drops those that
 * lead nowhere yet and sorts the rest by state. States come from TaskProxy at each draw, so
 * nothing has to be kept in step here.
 */
import { CmdCode, net } from '@gen/net';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import { SHOP_CHANGES } from '@/game/view/building/shopChanges';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { Button, List, UIComponent, View } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { TaskGiftBar } from './item/TaskGiftBar';
import type { TaskRow } from './item/TaskItem';
import type { PointKind } from './points';
import { TaskProxy } from './TaskProxy';

/**
 * The little that the page needs from a layout, so that different generated views fit.
 */
interface PageUI<Row> extends View {
  gifts: TaskGiftBar;
  list: Pick<List<UIComponent, Row>, 'array' | 'bottom'>;
  btnClaimAll: Button;
}

/** A page of tasks, with the gifts for their points. */
export abstract class TaskPage<Row extends TaskRow> extends BaseSubMediator<PageUI<Row>> {
  protected abstract readonly type: PointKind;

  /** The tasks that may be shown. */
  protected abstract getRows(): readonly Row[];

  override listNotificationInterests() {
    return [
      CmdCode.TaskInfoVobc,
      CmdCode.TaskReward,
      CmdCode.TaskInfoList,
      CmdCode.TaskActiveReward,
      CmdCode.FuncOpenBc,
      ...SHOP_CHANGES,
    ];
  }

  override draw() {
    this.ui.gifts.setData(this.type);
    const { list, btnClaimAll } = this.ui;
    // toSorted copies, which leaves the rows of the subclass untouched, and it is stable: rows
    // with equal claimOrder keep their table order.
    list.array = this.shownRows.toSorted((a, b) => claimOrder(this.stateOf(a)) - claimOrder(this.stateOf(b)));
    drawClaimAll(
      btnClaimAll,
      () => this.ready,
      claim => claim(),
      list,
    );
  }

  /** What can be claimed: the tasks first, for their points bring gifts. */
  private get ready() {
    const { re } = TaskProxy;
    const tasks = this.shownRows.filter(row => this.stateOf(row) === net.TaskState.Achieved);
    const gifts = ActiveRewardRefMgr.it.getActiveRewardRefs(this.type).filter(gift => re.isGiftReady(gift));
    // Each entry is a function that sends its request when called; building the list sends
    // nothing.
    return [
      ...tasks.map(
        ({ id }) =>
          () =>
            re.taskReward(this.type, id),
      ),
      ...gifts.map(gift => () => re.sendTaskActiveReward(this.type, gift.activeRewardRefId)),
    ];
  }

  private get shownRows() {
    return this.getRows().filter(row => this.isWithinReach(row));
  }

  /** Where a task leads to something that is not open yet, it waits until then. */
  private isWithinReach({ id, targetLocation }: Row) {
    // Progress wins over the closed way: a task already begun stays visible. With progress 0 or no
    // entry, the target must be open.
    return !!TaskProxy.re.getTaskInfo(this.type, id)?.progress || GetWayMgr.it.isOpen(Number(targetLocation));
  }

  private stateOf({ id }: Row) {
    // Undefined for a task that the server has not listed; such a row can be shown but never
    // counts as ready.
    return TaskProxy.re.getTaskInfo(this.type, id)?.state;
  }
}
