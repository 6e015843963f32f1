/*
 * Hands out the state of the climbing activity and sends its requests. It stores nothing itself:
 * the data stays in DynamicActivityProxy, and replies go straight back to the caller.
 */
import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { ClimbingVO } from './ClimbingVO';

/** The mountain, while there is one to climb. */
export class ClimbingProxy extends BaseProxy {
  static readonly NAME = 'ClimbingProxy';
  static get re() {
    return proxy(ClimbingProxy);
  }

  getClimbingVO() {
    const info = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.Climbing);
    // Undefined while there is no such activity, so callers must check or know that it runs.
    // Otherwise each call makes a new ClimbingVO.
    return info && new ClimbingVO(info);
  }

  sendClimbingInfo(activityId: string) {
    return NetClient.it.ask(CmdCode.ClimbingInfo, { activityId });
  }

  sendPass(activityId: string) {
    return NetClient.it.sendOnce(CmdCode.ClimbingPass, { activityId });
  }

  sendChest(activityId: string) {
    return NetClient.it.sendOnce(CmdCode.ClimbingChest, { activityId });
  }
}
