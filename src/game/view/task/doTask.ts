import { CmdCode, net } from '@gen/net';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TaskProxy } from './TaskProxy';

const { mainType } = net.CmdTaskType;

/** So long after a claim another task may have come under the finger. */
const SETTLING_MS = 700;
let claimedAt = Number.NEGATIVE_INFINITY;

/** Claims what an achieved task gives; else the player goes to where it is done. */
export async function doTask(task: net.CmdTaskInfoVO | undefined, targetLocation: string, event: ClickEvent) {
  if (task?.state !== net.TaskState.Achieved) {
    if (performance.now() - claimedAt < SETTLING_MS) return;
    if (!targetLocation) return UIHelper.showTips('继续加油，达成后就能领取');
    return GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(targetLocation, 10), event);
  }
  BeMgr.it.bindCode(event.target, CmdCode.TaskReward);
  const { re } = TaskProxy;
  // Main tasks that were done before their turn want no taps of their own.
  const next = () => (task.type === mainType ? re.getFirstMainTask() : re.getTaskInfo(task.type, task.taskRefId));
  await claimAll(
    () => [next()].filter(one => one?.state === net.TaskState.Achieved),
    one => re.taskReward(one!.type, one!.taskRefId),
  );
  claimedAt = performance.now();
}
