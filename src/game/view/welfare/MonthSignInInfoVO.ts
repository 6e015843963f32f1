import { net } from '@gen/net';
import { MonthSignInRefMgr } from '@/data/ref/WelfareRefs';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { daysInMonth } from './calendarRules';

/** How far the player's calendar is. */
export class MonthSignInInfoVO extends net.CmdMonthSignInInfoRspMsg {
  /** A row for each day of this month. */
  getMonthSignInRefs() {
    const days = daysInMonth(TimerUtils.serverTime);
    return MonthSignInRefMgr.it.getRefs().filter(({ sort }) => sort <= days);
  }
}
