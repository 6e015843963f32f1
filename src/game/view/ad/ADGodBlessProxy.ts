import { CmdCode } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The ads of the blessing: how many were watched today, and which tiers were claimed. */
export class ADGodBlessProxy extends BaseProxy {
  static readonly NAME = 'ADGodBlessProxy';
  static get re() {
    return proxy(ADGodBlessProxy);
  }

  count = 0;
  private received: number[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.AdInfo, fn: this.hold, daily: true };
  }

  override clear() {
    this.hold({ count: 0, received: [] });
  }

  /** Whether the tier of that count was claimed. */
  isReceive(count: number) {
    return this.received.includes(count);
  }

  isCanReward(count: number) {
    return this.count >= count && !this.isReceive(count);
  }

  async sendAdInfo() {
    const reply = await NetClient.it.send(CmdCode.AdInfo);
    this.hold(reply);
    this.sendNotification(CmdCode.AdInfo, reply);
  }

  async sendAdWatch() {
    const reply = await NetClient.it.send(CmdCode.AdWatch);
    this.hold({ count: reply.count });
    this.sendNotification(CmdCode.AdWatch, reply);
  }

  async sendAdGetReward(count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.AdGetReward, { count });
    this.hold({ received: reply.received });
    this.sendNotification(CmdCode.AdGetReward, reply);
  }

  private readonly hold = ({
    count = this.count,
    received = this.received,
  }: {
    count?: number;
    received?: number[];
  }) => {
    this.count = count;
    this.received = received;
  };
}
