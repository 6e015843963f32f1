import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import type { PuckyRef } from './puckyRules';

const TABLE = 'puckyRef';

/** The market of the koi, while there is one. */
export class PuckyProxy extends BaseProxy {
  static readonly NAME = 'PuckyProxy';
  static get re() {
    return proxy(PuckyProxy);
  }

  get info() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.pucky);
  }

  get stalls() {
    return this.info?.getRefs<PuckyRef>(TABLE) ?? [];
  }

  getOffer(stall: PuckyRef) {
    const buy = (count: number) => this.sendBuy(stall.refId, count);
    return { ...offerOf(this.info!, TABLE, stall), code: CmdCode.PuckyBuy, buy };
  }

  async sendBuy(refId: number, count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.PuckyBuy, { activityId: this.info!.activityId, refId, count });
    this.sendNotification(CmdCode.PuckyBuy, { refId });
    return reply;
  }
}
