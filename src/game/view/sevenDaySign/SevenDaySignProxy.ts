/*
 * Holds how many days the player has logged in and which sign rewards were received. The info
 * request fills both fields; state, waiting, ready and isOver are worked out from them on each
 * read, so nothing else needs updating after a claim.
 */
import { CmdCode, net } from '@gen/net';
import { SevenSignRefMgr } from '@/data/ref/WelfareRefs';
import { claimState } from '@/game/view/common/claims';
import { WelfareProxy } from '@/game/view/welfare/WelfareProxy';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** What the first seven days in the city bring. */
export class SevenDaySignProxy extends BaseProxy {
  static readonly NAME = 'SevenDaySignProxy';
  static get re() {
    return proxy(SevenDaySignProxy);
  }

  cumulativeLoginDays = 0;
  receivedRefId: number[] = [];

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.SevenDaySignInfo, ({ cumulativeLoginDays, receivedRefId }) =>
      Object.assign(this, { cumulativeLoginDays, receivedRefId }),
    );
  }

  /**
   * The refId doubles as the day number: with 3 logins and [1, 2] received, row 3 is reached and
   * untaken, row 4 not yet reached.
   */
  getState(refId: number) {
    return claimState(refId <= this.cumulativeLoginDays, this.receivedRefId.includes(refId));
  }

  /** The days whose rewards wait. */
  get waiting() {
    return SevenSignRefMgr.it.getRefs().filter(({ refId }) => this.getState(refId) === net.TaskState.Achieved);
  }

  get ready() {
    return this.waiting[0];
  }

  /**
   * Compares counts, not ids, so it relies on receivedRefId holding no id twice.
   */
  get isOver() {
    return this.receivedRefId.length >= SevenSignRefMgr.it.getRefs().length;
  }

  sendSevenDaySign(refId: number) {
    return NetClient.it.askOnce(CmdCode.SevenDaySign, { refId }, async reply => {
      // The reply brings the whole list, so it replaces the old one instead of being added to it.
      this.receivedRefId = reply.receivedRefId;
      // It signs the calendar, too.
      await WelfareProxy.re.sendMonthSignInInfo();
    });
  }
}
