import { CmdCode, net } from '@gen/net';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { freshPuzzle, type PayPuzzlePieceRef, PLACED, piecesOf } from './puzzleRules';

/** The puzzle on the table at the window, while there is one. */
export class PayPuzzleProxy extends BaseProxy {
  static readonly NAME = 'PayPuzzleProxy';
  static get re() {
    return proxy(PayPuzzleProxy);
  }

  get info() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.payPuzzle);
  }

  private get state() {
    return DynamicActivityProxy.re.getPlayerInfo<typeof freshPuzzle>(this.info?.activityId ?? '') ?? freshPuzzle;
  }

  get placed() {
    return DynamicActivityProxy.re.getProgress(this.info?.activityId ?? '').done[PLACED] ?? 0;
  }

  /** Pieces that can be put down now. */
  get waiting() {
    const isGoing = !!this.info && DynamicActivityProxy.re.activityIsOpenAndGoing(this.info.activityId);
    return isGoing ? piecesOf(this.state, this.placed) : 0;
  }

  /** What was charged today, and with how much there is the next piece. */
  get charged() {
    const { yuan } = this.state.visit;
    const steps = this.info?.getRefs<PayPuzzlePieceRef>('payPuzzlePieceRef') ?? [];
    return { yuan, next: (steps.find(step => step.yuan > yuan) ?? steps.at(-1))?.yuan ?? 0 };
  }

  get prize() {
    return this.info && getGoals(this.info, 'payPuzzlePrizeRef')[0];
  }

  sendPlace() {
    return NetClient.it.sendOnce(CmdCode.PayPuzzlePlace, { activityId: this.info!.activityId });
  }

  sendPrize() {
    return NetClient.it.sendOnce(CmdCode.PayPuzzlePrize, { activityId: this.info!.activityId });
  }
}
