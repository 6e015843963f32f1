/*
 * Holds one record for each bought gift, by refId, and sends the requests that change them. The
 * info reply replaces all records through hold; buying and both kinds of claim answer with a
 * single record, which take stores before it shows the reward.
 */
import { CmdCode, type net } from '@gen/net';
import { ZeroBuyRefMgr } from '@/data/ref/ZeroBuyRefMgr';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { dueDays } from './zeroBuyRules';

/** Gifts that cost nothing in the end: which ones the player has bought. */
export class ZeroBuyProxy extends BaseProxy {
  static readonly NAME = 'ZeroBuyProxy';
  static get re() {
    return proxy(ZeroBuyProxy);
  }

  private readonly bought = new Map<number, net.CmdZeroBuyInfo>();

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.ZeroBuyInfo, this.hold);
  }

  /** Nothing when it was not bought. */
  getZeroBuyInfo(refId: number) {
    return this.bought.get(refId);
  }

  /** Every gift was bought, and all of it has come back. */
  get isSettled() {
    return [...ZeroBuyRefMgr.it.zeroBuyRefDict.values()].every(gift => {
      const info = this.bought.get(gift.refId);
      // A gift without a record gives undefined here and so counts as open. Unclaimed daily gifts
      // keep it open too, even after the deposit is back.
      return info?.receivedReturnReward && !dueDays(gift, info, TimerUtils.serverTime).length;
    });
  }

  sendZeroBuyInfo() {
    return NetClient.it.ask(CmdCode.ZeroBuyInfo, {}, this.hold);
  }

  sendZeroBuy(refId: number) {
    return NetClient.it.askOnce(CmdCode.ZeroBuy, { refId }, this.take);
  }

  sendZeroBuyReturnReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.ZeroBuyReturnReward, { refId }, this.take);
  }

  sendZeroBuyDailyReward(refId: number, day: number) {
    return NetClient.it.askOnce(CmdCode.ZeroBuyDailyReward, { refId, day }, this.take);
  }

  /**
   * An arrow field, like hold, because it is passed on as a bare callback and still needs this.
   */
  private readonly take = ({ info, reward }: net.CmdZeroBuyRspMsg) => {
    this.bought.set(info!.refId, info!);
    showReward(reward);
  };

  private readonly hold = ({ info }: net.CmdZeroBuyInfoRspMsg) => {
    // The reply is the full list, so gifts absent from it must not linger.
    this.bought.clear();
    for (const one of info) this.bought.set(one.refId, one);
  };
}
