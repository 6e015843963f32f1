import { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A feast that somebody gives for everybody. */
export class ObservatoryFeastVO extends net.CmdObservatoryFeast {
  get playerDesc() {
    return this.host!;
  }

  isOpening() {
    return TimerUtils.serverTime < this.endTime;
  }

  getEndTime() {
    return this.endTime;
  }
}
