import { CmdCode, net } from '@gen/net';
import { getGoals, hasReward, measures } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { freshPuzzle, type PayPuzzlePieceRef, PLACED, PUZZLE_GOALS, piecesInAll, piecesOf } from './puzzleRules';

measures[net.CmdEnumActivityType.payPuzzle] = () => PayPuzzleProxy.re.piecesInAll;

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

  get isGoing() {
    return !!this.info && DynamicActivityProxy.re.activityIsOpenAndGoing(this.info.activityId);
  }

  /** Pieces that can be put down now. */
  get waiting() {
    return this.isGoing ? piecesOf(this.state, this.placed) : 0;
  }

  get piecesInAll() {
    return piecesInAll(this.state, this.placed, !this.isGoing);
  }

  /** Something can be claimed: the prize, or what was stuck to forgotten pieces. */
  get isDue() {
    return !!this.info && PUZZLE_GOALS.some(table => hasReward(this.info!, table));
  }

  /** What brings the next piece today, and how much of it is done: the last one when all is. */
  get nextPiece() {
    const { today } = DynamicActivityProxy.re.getProgress(this.info!.activityId);
    const pieces = this.info!.getRefs<PayPuzzlePieceRef>('payPuzzlePieceRef').map(ref => {
      const done = today[ref.stat] ?? 0;
      return { ref, done, isEarned: done >= ref.count };
    });
    return pieces.find(({ isEarned }) => !isEarned) ?? pieces.at(-1)!;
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
