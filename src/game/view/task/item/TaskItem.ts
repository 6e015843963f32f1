/*
 * Draws the part that daily tasks and achievements share: text, points, other rewards and the
 * button. The kind of task decides which entry TaskProxy looks up and which item counts as points.
 * A tap is handed to doTask together with the task as it was when the row was drawn, so the row
 * has to be drawn again after a change.
 */
import { net } from '@gen/net';
import type { DailyTaskRef } from '@gen/refs';
import { TaskItemUI } from '@gen/ui/task/item/TaskItemUI';
import { BeVoF4Type } from '@/data/constants';
import { drawClaim } from '@/game/view/common/claims';
import { toGo } from '@/game/view/common/leadTo';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { doTask } from '../doTask';
import { type PointKind, pointsOf } from '../points';
import { TaskProxy } from '../TaskProxy';

const { Finished } = net.TaskState;

/**
 * Without stat, rows of daily tasks and of achievements both fit.
 */
export type TaskRow = Omit<DailyTaskRef, 'stat'>;

/** What the rows of all tasks have in common. */
export class TaskItem extends TaskItemUI {
  /** Goes with every click into the log. */
  $f4 = '';

  setData(type: PointKind, { id, desc, reward, targetLocation }: TaskRow) {
    const task = TaskProxy.re.getTaskInfo(type, id);
    this.$f4 = BeVoF4Type.TASK + id;
    this.txtDesc.text = desc;
    this.txtDesc.color = task?.state === Finished ? '#94674A' : '#5A3220';
    this.drawReward(type, reward);
    // An empty targetLocation means there is nowhere to go, and parsing it would give NaN.
    const toEarn = targetLocation ? toGo(Number.parseInt(targetLocation, 10)) : undefined;
    drawClaim({ card: this.imgCard, button: this.btnGo, stamp: this.imgFinish }, task?.state, toEarn);
    UIHelper.bindClick(this.btnGo, event => doTask(task, targetLocation, event));
  }

  /** The points stand apart from what else there is. */
  private drawReward(type: PointKind, reward: string) {
    const items = ItemUtils.design2itemList(reward);
    const pointsId = pointsOf(type);
    // -1 when the reward holds no points; the row then shows "+0".
    const at = items.findLastIndex(({ itemRefId }) => itemRefId === pointsId);
    // splice takes the points out of the list as well, so they aren't shown twice: 20 points and 5
    // diamonds give "+20" and a list with the diamonds alone. Of two entries with points, the
    // earlier stays in the list.
    const points = at < 0 ? 0 : items.splice(at, 1)[0]!.count;
    this.imgPoint.skin = new ItemVO(pointsId).getItemIcon();
    this.txtPoint.text = `+${points}`;
    this.listReward.array = items;
  }
}
