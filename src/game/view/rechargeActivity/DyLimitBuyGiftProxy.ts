/*
 * Keeps the limited gift offers and sends the purchases that need no money. A purchase hands back
 * its request, while the goods are shown when the server's push arrives, whichever way they were
 * bought.
 */
import { CmdCode, net } from '@gen/net';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { showReward } from '@/game/view/item/showReward';
import { proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { PaidOffers } from './PaidOffers';
import { PaidOfferVO } from './PaidOfferVO';

export class DyLimitBuyGiftVO extends PaidOfferVO {}

/** Gifts of which everybody gets a few: free, for diamonds, for money. */
export class DyLimitBuyGiftProxy extends PaidOffers<DyLimitBuyGiftVO> {
  static readonly NAME = 'DyLimitBuyGiftProxy';
  static get re() {
    return proxy(DyLimitBuyGiftProxy);
  }

  protected readonly type = net.CmdEnumActivityType.limitBuyGift;

  protected make(info: DynamicActivityVO) {
    return new DyLimitBuyGiftVO(info);
  }

  override onRegister() {
    // The reward is shown first, then the push is passed on unchanged, so that open views can
    // react to it.
    NetClient.it.on(CmdCode.DyLimitBuyGiftBc, this, push => {
      showReward(push.reward);
      this.sendNotification(CmdCode.DyLimitBuyGiftBc, push);
    });
  }

  getDyLimitBuyGiftVO(activityId: string) {
    return this.activityMap.get(activityId);
  }

  /** What costs no money. */
  requestBuy(activityId: string, refId: number, count: number) {
    // The count goes to the server as given; no limit is checked here.
    return NetClient.it.sendOnce(CmdCode.DyLimitBuyGiftBuy, { activityId, refId, count });
  }
}
