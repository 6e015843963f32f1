/*
 * Holds the ad count and the claimed tiers, and answers from them which tier is open. Replies of
 * all three commands end in the same hold function, so state changes in one place.
 */
import { CmdCode } from '@gen/net';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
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
    return new DailyReqFn(CmdCode.AdInfo, this.hold);
  }

  /** Whether the tier of that count was claimed. */
  isReceive(count: number) {
    return this.received.includes(count);
  }

  isCanReward(count: number) {
    // With 3 ads watched the tier of 3 is open until it is claimed, and the tier of 5 is not.
    return this.count >= count && !this.isReceive(count);
  }

  sendAdInfo() {
    return NetClient.it.ask(CmdCode.AdInfo, {}, this.hold);
  }

  sendAdWatch() {
    // Only the count is handed on, which leaves the claimed tiers as they are.
    return NetClient.it.ask(CmdCode.AdWatch, {}, reply => this.hold({ count: reply.count }));
  }

  sendAdGetReward(count: number) {
    return NetClient.it.askOnce(CmdCode.AdGetReward, { count }, reply => this.hold({ received: reply.received }));
  }

  /**
   * Each default reads the present field, so a reply without it changes nothing.
   */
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
