/*
 * Sends the purchases and claims of the seven-day activity and wraps its current info in a
 * SevenDayActivityVO. On registering, it also enters a measure for this activity type in the
 * shared measures table, through which the start of a goal's day decides whether its progress
 * counts.
 */
import { CmdCode, net } from '@gen/net';
import { measures } from '@/game/view/dynamicActivity/activityRewards';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SevenDayActivityVO } from './SevenDayActivityVO';
import { isBegun } from './sevenDayRules';

const { sevenDayActivity } = net.CmdEnumActivityType;

/** The player's first week in the city. */
export class SevenDayActivityDyProxy extends BaseProxy {
  static readonly NAME = 'SevenDayActivityDyProxy';
  static get re() {
    return proxy(SevenDayActivityDyProxy);
  }

  override onRegister() {
    measures[sevenDayActivity] = goal => {
      const { info } = this.getSevenDayVO();
      const isOpen = isBegun(goal, info.startTime, TimerUtils.serverTime);
      // Until the goal has begun it stands at 0, whatever progress is already recorded.
      return isOpen ? doneFor(DynamicActivityProxy.re.getProgress(info.activityId), goal) : 0;
    };
  }

  getSevenDayVO() {
    // Built anew at each call around the info held at that moment. The activity must exist: the
    // exclamation mark only quiets the type check, and the VO would be left without info.
    return new SevenDayActivityVO(DynamicActivityProxy.re.getActivityVO(sevenDayActivity)!);
  }

  sendCmdSevenDayActivityPurchaseGiftReqMsg(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.SevenDayActivityPurchaseGift, { activityId, refId });
  }

  sendCmdSevenDayActivityTaskRewardReqMsg(activityId: string, taskRefId: number) {
    return NetClient.it.askOnce(CmdCode.SevenDayActivityTaskReward, { activityId, taskRefId });
  }

  sendCmdSevenDayActivityActiveRewardReqMsg(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.SevenDayActivityActiveReward, { activityId, refId });
  }
}
