/*
 * Shows one task as a goal row and fits the row's button to the task's state. setData first hands
 * the whole task to the inherited draw and then changes the button on top of that, so the order
 * matters.
 */
import { CmdCode, net } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GoalRow } from '@/game/view/dynamicActivity/item/GoalRow';
import { NormalClothingProxy } from '../NormalClothingProxy';
import type { NormalClothingTaskVO } from '../NormalClothingVO';

/** A task of the activity. */
export class NormalClothingTaskItem extends GoalRow {
  setData(task: NormalClothingTaskVO) {
    const { activityId, ref, desc, targetLocation, state } = task;
    // The spread comes first, so the four keys after it win over fields of the same name in the
    // task.
    this.draw({
      ...task,
      title: desc,
      way: Number(targetLocation),
      code: CmdCode.NormalClothingTakeTaskReward,
      claim: () => NormalClothingProxy.re.requestNormalClothingTakeTaskReward(activityId, ref.refId),
    });
    if (state === net.TaskState.Achieved) this.btnGo.label = Language.p655;
    if (state !== net.TaskState.Finished) return;
    // Its own button says so.
    this.imgClaimed.visible = false;
    Object.assign(this.btnGo, { visible: true, skin: 'btn-grey', label: Language.p653 });
    this.btnGo.onClick(() => UIHelper.showTips(Language.p653));
  }
}
