/*
 * Joins a task's fixed ref with its live state from `TaskProxy`: the ref gives text, goal and
 * reward, the state decides how `drawClaim` dresses card, button and stamp.
 */
import { net } from '@gen/net';
import type { PlayerIdentityTaskRef } from '@gen/refs';
import { IdentityTaskItemUI } from '@gen/ui/Identity/item/IdentityTaskItemUI';
import { MathUtil } from '@/data/MathUtil';
import { drawClaim } from '@/game/view/common/claims';
import { toGo } from '@/game/view/common/leadTo';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { doTask } from '@/game/view/task/doTask';
import { TaskProxy } from '@/game/view/task/TaskProxy';

/** A task before the next promotion. */
export class IdentityTaskItem extends IdentityTaskItemUI {
  setData({ id, desc, count, reward, targetLocation }: PlayerIdentityTaskRef) {
    const task = TaskProxy.re.getTaskInfo(net.CmdTaskType.identityTask, id);
    this.lbDesc.text = desc;
    // A task that the proxy does not hold counts as not begun.
    this.lbProgress.text = MathUtil.briefOf(task?.progress ?? 0, count);
    this.listReward.array = ItemUtils.design2itemList(reward);
    drawClaim(
      { card: this.imgCard, button: this.btnGo, stamp: this.imgFinish },
      task?.state,
      toGo(Number(targetLocation)),
    );
    // The click works with the task as found at this drawing, so a changed task needs `setData`
    // again.
    this.btnGo.onClick(event => doTask(task, targetLocation, event));
  }
}
