/*
 * Keeps the number of missed days for each refId. The info reply fills the map, the view and the
 * badge read it, and a take sets its entry to 0.
 */
import { CmdCode } from '@gen/net';
import { claimState } from '@/game/view/common/claims';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** What the player missed while he was away, and can still fetch. */
export class RewardRecoveryProxy extends BaseProxy {
  static readonly NAME = 'RewardRecoveryProxy';
  static get re() {
    return proxy(RewardRecoveryProxy);
  }

  private readonly days = new Map<number, number>();

  override getInitReqFns() {
    return new InitReqFn(CmdCode.RewardRecoveryInfo, ({ infos }) => {
      // Writes only what the reply names; a refId that never came counts as 0 days.
      for (const { refId, days } of infos) this.days.set(refId, days);
    });
  }

  getDays(refId: number) {
    return this.days.get(refId) ?? 0;
  }

  getState(refId: number) {
    const days = this.getDays(refId);
    // The two flags are opposites: 3 days give true and false, 0 days false and true.
    return claimState(days > 0, !days);
  }

  get canRecover() {
    return [...this.days.values()].some(days => days > 0);
  }

  sendRewardRecoveryTake(refId: number) {
    return NetClient.it.askOnce(CmdCode.RewardRecoveryTake, { refId }, reply => this.days.set(reply.refId, 0));
  }
}
