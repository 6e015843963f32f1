import { CmdCode } from '@gen/net';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import type { TaskRef } from '@/game/view/dynamicActivity/activityRules';
import { GoalRow } from '@/game/view/dynamicActivity/item/GoalRow';
import { FlopProxy } from '../FlopProxy';

/** A task that lets the player turn some more cards. */
export class FlopTaskItem extends GoalRow {
  setData({ ref, ...goal }: Goal<TaskRef>) {
    const { refId, desc, targetValue, reward, targetLocation } = ref;
    this.draw({
      ...goal,
      title: desc,
      targetValue,
      reward,
      way: Number(targetLocation),
      code: CmdCode.FlopTakeTaskReward,
      claim: () => FlopProxy.re.sendTakeTask(refId),
    });
  }
}
