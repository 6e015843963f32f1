/*
 * Gives the views access to the running sale of clothes, on top of DynamicActivityProxy, which
 * supplies the activity and the progress of purchases. The getter info looks the sale up at each
 * access and yields nothing unless it is open and going. The reading methods build on it and fall
 * back to an empty list, nothing or 0, whereas buying needs a sale.
 */
import { CmdCode, net } from '@gen/net';
import { getLeft } from '@/game/view/dynamicActivity/activityRewards';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { shelfOf } from './saleRules';

export interface DressSaleTabRef {
  refId: number;
  name: string;
}

export interface DressSaleShopRef extends ActivityGoods {
  tab: number;
}

/** The tables of a sale. */
export type DressSaleRefs = {
  dressSaleTabRef: DressSaleTabRef[];
  dressSaleShopRef: DressSaleShopRef[];
};

const SHOP = 'dressSaleShopRef';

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
    // The shelf rules get the item count as a function, so they can ask for the items they need.
    return shelfOf(this.info?.getRefs(SHOP) ?? [], tabId, id => ItemProxy.re.getCount(id));
  }

  /** Nothing for what was never bought. */
  getItem(refId: number) {
    const { taken } = DynamicActivityProxy.re.getProgress(this.info?.activityId ?? '');
    // Purchases are kept by table name and then by goods id; if either entry is absent, the result
    // is undefined.
    const last = taken[SHOP]?.[refId];
    return last && { buyCount: last.times };
  }

  getLeft(goods: DressSaleShopRef) {
    // Without this. in front, the name means the imported function and not this method.
    return this.info ? getLeft(this.info, SHOP, goods) : 0;
  }

  /**
   * Call it only while info yields a sale, since the activity's id is read from there without a
   * fallback.
   */
  sendBuy(refId: number, count: number) {
    const { activityId } = this.info!;
    return NetClient.it.askOnce(CmdCode.DressSaleBuy, { activityId, refId, count });
  }
}
