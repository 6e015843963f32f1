import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** What the player missed while he was away, and can still fetch. */
export class RewardRecoveryProxy extends BaseProxy {
  static readonly NAME = 'RewardRecoveryProxy';
  static get re() {
    return proxy(RewardRecoveryProxy);
  }

  private readonly days = new Map<number, number>();

  override getInitReqFns() {
    const fn = ({ infos }: net.CmdRewardRecoveryInfoRspMsg) => {
      for (const { refId, days } of infos) this.days.set(refId, days);
    };
    return { cmdCode: CmdCode.RewardRecoveryInfo, fn };
  }

  getDays(refId: number) {
    return this.days.get(refId) ?? 0;
  }

  get canRecover() {
    return [...this.days.values()].some(days => days > 0);
  }

  sendRewardRecoveryTake(refId: number) {
    return NetClient.it.askOnce(CmdCode.RewardRecoveryTake, { refId }, reply => this.days.set(reply.refId, 0));
  }
}
