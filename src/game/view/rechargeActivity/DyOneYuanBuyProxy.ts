/*
 * Keeps the one-yuan offers and shows what the server hands out for them. There is no request
 * here, since these are paid for with money; the goods come in by push.
 */
import { CmdCode, net } from '@gen/net';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { showReward } from '@/game/view/item/showReward';
import { proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { PaidOffers } from './PaidOffers';
import { PaidOfferVO } from './PaidOfferVO';

export class DyOneYuanBuyVO extends PaidOfferVO {}

/** Small things for a yuan each. */
export class DyOneYuanBuyProxy extends PaidOffers<DyOneYuanBuyVO> {
  static readonly NAME = 'DyOneYuanBuyProxy';
  static get re() {
    return proxy(DyOneYuanBuyProxy);
  }

  protected readonly type = net.CmdEnumActivityType.oneYuanBuy;

  protected make(info: DynamicActivityVO) {
    return new DyOneYuanBuyVO(info);
  }

  override onRegister() {
    // One push serves both the reward display and the views listening for the same code.
    NetClient.it.on(CmdCode.OneYuanBuyRewardBc, this, push => {
      showReward(push.reward);
      this.sendNotification(CmdCode.OneYuanBuyRewardBc, push);
    });
  }
}
