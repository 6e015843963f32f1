/*
 * Keeps the offers that reward a total of payments, and claims their goals. The claim function is
 * handed to each VO, so a goal can be claimed without knowing the proxy.
 */
import { CmdCode, net } from '@gen/net';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { showReward } from '@/game/view/item/showReward';
import { proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { DyRechargeActivityVO } from './DyRechargeActivityVO';
import { PaidOffers } from './PaidOffers';

/** Presents for who has paid so much. */
export class DyRechargeActivityProxy extends PaidOffers<DyRechargeActivityVO> {
  static readonly NAME = 'DyRechargeActivityProxy';
  static get re() {
    return proxy(DyRechargeActivityProxy);
  }

  protected readonly type = net.CmdEnumActivityType.rechargeActivity;

  protected make(info: DynamicActivityVO) {
    return new DyRechargeActivityVO(info, this.requestReward);
  }

  getDyRechargeActivityVO(activityId: string) {
    return this.activityMap.get(activityId);
  }

  /**
   * An arrow function, because it is passed on as a bare value. The reward comes in the answer to
   * the request and is shown from there, not from a push.
   */
  private readonly requestReward = async (activityId: string, refId: number) => {
    showReward((await NetClient.it.sendOnce(CmdCode.DyRechargeActivityReward, { activityId, refId })).reward);
  };
}
