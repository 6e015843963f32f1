/*
 * Sends the requests of the furniture lottery and keeps what comes back in one shared
 * FurnitureLotteryVO. Buy counts arrive by three ways, the info reply, the reply to a purchase and
 * the broadcast, and all of them pass through hold. The VO must have its activities before
 * sendFurnitureLotteryInfo is called, because the reply handler reads the running pools from it to
 * set the timers.
 */
import { CmdCode, type net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { FurnitureLotteryVO } from './FurnitureLotteryVO';

/** Furniture that one draws, and the gift shop beside it. */
export class FurnitureLotteryProxy extends BaseProxy {
  static readonly NAME = 'FurnitureLotteryProxy';
  static get re() {
    return proxy(FurnitureLotteryProxy);
  }

  private lottery = new FurnitureLotteryVO();
  /** Lotteries of whose end the client is told. */
  private readonly timed = new Set<string>();

  override onRegister() {
    NetClient.it.on(CmdCode.FurnitureLotteryBuyBc, this, push => {
      this.hold([push.bought!]);
      this.sendNotification(CmdCode.FurnitureLotteryBuyBc, push);
    });
  }

  private hold(bought: readonly net.ICmdFurnitureLotteryBought[]) {
    // A count is a total that replaces the one before, so hearing of the same purchase by reply
    // and by broadcast counts it once.
    for (const { activityId, refId, count } of bought) this.lottery.setBuyCount(activityId, refId, count);
  }

  getFurnitureLotteryVO() {
    return this.lottery;
  }

  sendFurnitureLotteryInfo(activityId: string[]) {
    return NetClient.it.ask(CmdCode.FurnitureLotteryInfo, { activityId }, reply => {
      this.hold(reply.bought);
      for (const { ActivityId, endTime } of this.lottery.getFurnitureLotteryTimeRefs()) {
        // The list has a row for each pool, so a lottery with three rooms comes by three times;
        // the first row adds the timer and the id keeps the others, and later info replies, from
        // adding more.
        if (this.timed.has(ActivityId)) continue;
        this.timed.add(ActivityId);
        ExpireTimerProxy.re.add(endTime, { name: NotifyName.FurnitureLotteryTime });
      }
    });
  }

  sendFurnitureLottery(activityId: string, refId: number, isOnce: boolean) {
    return NetClient.it.askOnce(CmdCode.FurnitureLottery, { activityId, refId, isOnce });
  }

  /** Without a count for a gift. */
  sendFurnitureLotteryBuy(activityId: string, refId: number, count?: number) {
    return NetClient.it.askOnce(CmdCode.FurnitureLotteryBuy, { activityId, refId, count }, reply =>
      this.hold([reply.bought!]),
    );
  }
}
