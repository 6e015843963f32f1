import { CmdCode } from '@gen/net';
import { GoalRow } from '@/game/view/dynamicActivity/item/GoalRow';
import { NormalClothingProxy } from '../NormalClothingProxy';
import type { NormalClothingTaskVO } from '../NormalClothingVO';

/** A task of the activity. */
export class NormalClothingTaskItem extends GoalRow {
  setData(task: NormalClothingTaskVO) {
    const { activityId, ref, desc, targetLocation } = task;
    this.draw({
      ...task,
      title: desc,
      way: Number(targetLocation),
      code: CmdCode.NormalClothingTakeTaskReward,
      claim: () => NormalClothingProxy.re.requestNormalClothingTakeTaskReward(activityId, ref.refId),
    });
  }
}
