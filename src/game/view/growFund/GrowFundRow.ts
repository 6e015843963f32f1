import { isOwed, isReady, type Stop } from '@/game/view/road/stops';
import type { FundTaskRef } from './growFundRules';

/** What a tap on a goal does. */
export enum FundState {
  /** It is still to be reached, or all that it has needs the fund. */
  toEarn = 0,
  ready = 2,
  taken = 3,
  /** What is there for everybody was taken, the rest waits for the fund. */
  owed = 4,
}

/** One goal of a fund, a stone of its road. */
export class GrowFundRow {
  constructor(
    private readonly activityId: string,
    private readonly task: FundTaskRef,
    readonly stop: Stop,
  ) {}

  state() {
    const { stop } = this;
    if (isReady(stop)) return FundState.ready;
    if (!stop.isReached || this.notBuyAndFinish()) return FundState.toEarn;
    return isOwed(stop) ? FundState.owed : FundState.taken;
  }

  /** It is reached, and has nothing for who hasn't bought the fund. */
  notBuyAndFinish() {
    return isOwed(this.stop) && !this.stop.free;
  }

  getLvDesc() {
    return this.task.desc;
  }

  getTaskRef() {
    return this.task;
  }

  getActivityId() {
    return this.activityId;
  }

  getRefId() {
    return this.task.refId;
  }
}
