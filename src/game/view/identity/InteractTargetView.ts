/*
 * Lists the current steps of the social achievements, ordered by what can be claimed. The steps
 * come from `currentSteps`, their states from `TaskProxy`, and both task messages are named as
 * interests because they can change that order.
 */
import { CmdCode, net } from '@gen/net';
import { InteractTargetViewUI } from '@gen/ui/Identity/InteractTargetViewUI';
import { eOpenRefId } from '@/data/constants';
import { claimOrder } from '@/game/view/common/claims';
import { currentSteps } from '@/game/view/task/currentSteps';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Achievements that nobody can reach alone. */
const SOCIAL = ['friends', 'flowersGiven', 'basketsGiven', 'pranks', 'pranksSuffered'];

/** What there is to earn by being a good neighbour, and sometimes a cheeky one. */
export class InteractTargetView extends BaseMediator<InteractTargetViewUI> {
  static readonly NAME = 'InteractTargetView';
  static readonly fnId = eOpenRefId.interactTarget;

  init() {
    this.setViewComponent(new InteractTargetViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TaskInfoVobc, CmdCode.TaskInfoList];
  }

  override draw() {
    // Undefined for an achievement that the proxy holds no task of; `claimOrder` is given that
    // too.
    const stateOf = (id: number) => TaskProxy.re.getTaskInfo(net.CmdTaskType.achievementType, id)?.state;
    // `filter` makes a new array, so sorting leaves the one from `currentSteps` alone. Steps of
    // equal rank keep their order.
    this.ui.list.array = currentSteps()
      .filter(({ stat }) => SOCIAL.includes(stat))
      .sort((a, b) => claimOrder(stateOf(a.id)) - claimOrder(stateOf(b.id)));
  }
}
