/*
 * Decides when the badges for promotion and salary show. The messages in `causes` concern the
 * tasks, the identity, the salary and the player, which are what `onCheck` reads. It then switches
 * the two paths separately, and others ask for the result by `getChangeIdentityShow`.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { PlayerIdentityRefTaskMgr } from '@/data/ref/PlayerIdentityRefTaskMgr';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { Achieved, Finished } = net.TaskState;
const PATH = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.player), RPPath.Change_Identity);
/**
 * Lies beneath `PATH`, so a waiting salary lights the promotion's badge too, even when no task is
 * ready.
 */
export const SALARY_PATH = RPPathMgr.p2(PATH, 'salary');

/** A task's reward waits, or all are done. */
function isReady() {
  const { identityRefId } = GlobalData.player;
  // The last identity has no successor, so its tasks call for no badge: at 10 there is no 11.
  if (identityRefId && !PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId + 1)) return false;
  // Tasks without a row in the ref table are left out, or they could keep `every` from holding.
  const tasks = TaskProxy.re
    .getTaskInfoList(net.CmdTaskType.identityTask)
    .filter(({ taskRefId }) => PlayerIdentityRefTaskMgr.it.getPlayerIdentityRefTaskById(taskRefId));
  // One reward to take is enough; otherwise every task must have had its reward taken.
  return tasks.some(({ state }) => state === Achieved) || tasks.every(({ state }) => state === Finished);
}

class IdentityFn extends RPBaseFn {
  protected onCheck() {
    this.toggle(this.isUse() && isReady(), PATH);
    this.toggle(this.owner.isUse(eOpenRefId.industryDayReward) && !GlobalData.player.dailyReward, SALARY_PATH);
    return true;
  }
}

/** Badges of the promotion to the next identity, and of today's salary. */
class IdentityCtrlFn extends RPBaseCtrl {
  protected readonly fn = new IdentityFn(this, eOpenRefId.industryLevel);
  protected readonly causes = [
    CmdCode.TaskInfoVobc,
    CmdCode.TaskInfoList,
    CmdCode.IdentityUp,
    CmdCode.IdentityDailyReward,
    CmdCode.PlayerBc,
  ];

  getChangeIdentityShow() {
    return RPMgr.isShow(PATH);
  }
}

export const identityCtrlFn = new IdentityCtrlFn();
