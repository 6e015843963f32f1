import { CmdCode, type net } from '@gen/net';
import { ZeroBuyRefMgr } from '@/data/ref/ZeroBuyRefMgr';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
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
    return { cmdCode: CmdCode.ZeroBuyInfo, fn: this.hold };
  }

  /** What comes back does so at midnight. */
  override dealOClock() {
    this.sendZeroBuyInfo();
  }

  override clear() {
    this.bought.clear();
  }

  /** Nothing when it was not bought. */
  getZeroBuyInfo(refId: number) {
    return this.bought.get(refId);
  }

  /** Every gift was bought, and all of it has come back. */
  get isSettled() {
    return [...ZeroBuyRefMgr.it.zeroBuyRefDict.values()].every(gift => {
      const info = this.bought.get(gift.refId);
      return info?.receivedReturnReward && !dueDays(gift, info, TimerUtils.serverTime).length;
    });
  }

  async sendZeroBuyInfo() {
    this.hold(await NetClient.it.send(CmdCode.ZeroBuyInfo));
    this.sendNotification(CmdCode.ZeroBuyInfo);
  }

  async sendZeroBuy(refId: number) {
    this.take(CmdCode.ZeroBuy, await NetClient.it.sendOnce(CmdCode.ZeroBuy, { refId }));
  }

  async sendZeroBuyReturnReward(refId: number) {
    this.take(CmdCode.ZeroBuyReturnReward, await NetClient.it.sendOnce(CmdCode.ZeroBuyReturnReward, { refId }));
  }

  async sendZeroBuyDailyReward(refId: number, day: number) {
    this.take(CmdCode.ZeroBuyDailyReward, await NetClient.it.sendOnce(CmdCode.ZeroBuyDailyReward, { refId, day }));
  }

  private take(code: number, reply: net.CmdZeroBuyRspMsg) {
    this.bought.set(reply.info!.refId, reply.info!);
    showReward(reply.reward);
    this.sendNotification(code, reply);
  }

  private readonly hold = ({ info }: net.CmdZeroBuyInfoRspMsg) => {
    this.bought.clear();
    for (const one of info) this.bought.set(one.refId, one);
  };
}
