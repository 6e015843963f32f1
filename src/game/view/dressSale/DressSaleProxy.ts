import { CmdCode, net } from '@gen/net';
import { type ActivityGoods, leftOf, type Purchases } from '@/game/view/dynamicActivity/activityGoods';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';

export interface DressSaleTabRef {
  refId: number;
  name: string;
}

export interface DressSaleShopRef extends ActivityGoods {
  tab: number;
}

/** The tables of a sale. */
export interface DressSaleRefs {
  dressSaleTabRef: DressSaleTabRef[];
  dressSaleShopRef: DressSaleShopRef[];
}

/** What the server keeps of a player. */
export interface DressSaleState {
  bought: Purchases;
}

/** The sale of clothes, while there is one. */
export class DressSaleProxy extends BaseProxy {
  static readonly NAME = 'DressSaleProxy';
  static get re() {
    return proxy(DressSaleProxy);
  }

  get info() {
    const sale = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.GarmentShop);
    return sale && DynamicActivityProxy.re.activityIsOpenAndGoing(sale.activityId) ? sale : undefined;
  }

  getTabRefs() {
    return this.info?.getRefs<DressSaleTabRef>('dressSaleTabRef') ?? [];
  }

  getShopRefs(tabId: number) {
    return (this.info?.getRefs<DressSaleShopRef>('dressSaleShopRef') ?? []).filter(({ tab }) => tab === tabId);
  }

  /** Nothing for what was never bought. */
  getItem(refId: number) {
    const last = this.bought[refId];
    return last && { buyCount: last.times };
  }

  getLeft(goods: DressSaleShopRef) {
    return leftOf(goods, this.bought, TimerUtils.serverTime);
  }

  async sendBuy(refId: number, count: number) {
    const { activityId } = this.info!;
    const reply = await NetClient.it.sendOnce(CmdCode.DressSaleBuy, { activityId, refId, count });
    this.sendNotification(CmdCode.DressSaleBuy, reply);
    return reply;
  }

  private get bought() {
    const { activityId = '' } = this.info ?? {};
    return DynamicActivityProxy.re.getPlayerInfo<DressSaleState>(activityId)?.bought ?? {};
  }
}
