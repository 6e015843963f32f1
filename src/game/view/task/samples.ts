/*
 * Brings the game into a state worth looking at and then opens a window of the tasks in it. Each
 * sample waits for its preparations before it pushes the view, so the first drawing already finds
 * them. The two tabs of TaskView share busyDay; the other two windows need no more than prosper.
 */
import { CmdCode, net } from '@gen/net';
import { TaskTabType } from '@/data/constants';
import { prosper } from '@/game/view/industry/samples';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { MainTaskDialogView } from './MainTaskDialogView';
import { MakeMoneyTargetDialog } from './MakeMoneyTargetDialog';
import { TaskProxy } from './TaskProxy';
import { TaskView } from './TaskView';

/** A day on which a good deal has been done, and some of it claimed. */
async function busyDay(gm: Gm) {
  await prosper(gm);
  await gm('item', 100009, 200);
  await NetClient.it.send(CmdCode.StartActivity);
  const { dailyType, achievementType } = net.CmdTaskType;
  for (const type of [dailyType, achievementType]) {
    const ready = TaskProxy.re.getTaskInfoList(type).filter(({ state }) => state === net.TaskState.Achieved);
    // At most two of each kind are claimed, one after the other: of five ready tasks three stay
    // claimable, so claimed and unclaimed rows can be seen side by side.
    for (const { taskRefId } of ready.slice(0, 2)) await TaskProxy.re.taskReward(type, taskRefId);
  }
}

const tasks = (tabIndex: TaskTabType) => async (gm: Gm) => {
  await busyDay(gm);
  await ViewMgr.it.push(TaskView, { tabIndex });
};

export const samples: Samples = {
  daily: tasks(TaskTabType.DAILY),
  achievements: tasks(TaskTabType.ACHIEVEMENT),
  async main(gm) {
    await prosper(gm);
    await ViewMgr.it.push(MainTaskDialogView);
  },
  async 'money-targets'(gm) {
    await prosper(gm);
    await ViewMgr.it.push(MakeMoneyTargetDialog);
  },
};
