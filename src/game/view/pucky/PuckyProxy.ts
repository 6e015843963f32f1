/*
 * Gives access to the koi market's activity and its stalls, and sends purchases. It holds no copy
 * of the data: both getters ask DynamicActivityProxy anew.
 */
import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import type { PuckyRef } from './puckyRules';

/** The market of the koi, while there is one. */
export class PuckyProxy extends BaseProxy {
  static readonly NAME = 'PuckyProxy';
  static readonly PuckyRef = 'puckyRef';
  static get re() {
    return proxy(PuckyProxy);
  }

  get info() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.pucky);
  }

  get stalls() {
    return this.info?.getRefs<PuckyRef>(PuckyProxy.PuckyRef) ?? [];
  }

  /**
   * Needs a running activity. The notification goes out after the reply, and makes PuckyView let
   * the fish leap and redraw.
   */
  async sendBuy(refId: number, count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.PuckyBuy, { activityId: this.info!.activityId, refId, count });
    this.sendNotification(CmdCode.PuckyBuy, { refId });
    return reply;
  }
}
