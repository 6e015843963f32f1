/*
 * Finds the envelope offers and sends the request to open one. The base class picks the activities
 * of the type set here and orders them, make wraps each, and the view looks up its own by id.
 */
import { CmdCode, net } from '@gen/net';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { PaidOffers } from './PaidOffers';
import { PaidOfferVO } from './PaidOfferVO';

/** An envelope with change for who has paid something that day. */
export class StochasticRechargeProxy extends PaidOffers<PaidOfferVO> {
  static readonly NAME = 'StochasticRechargeProxy';
  static get re() {
    return proxy(StochasticRechargeProxy);
  }

  /**
   * The view's getActivityType must name the same type, or its id is not found in activityMap.
   */
  protected readonly type = net.CmdEnumActivityType.stochasticRecharge;

  protected make(info: DynamicActivityVO) {
    return new PaidOfferVO(info);
  }

  requestOpen(activityId: string) {
    return NetClient.it.sendOnce(CmdCode.StochasticRechargeOpen, { activityId });
  }
}
