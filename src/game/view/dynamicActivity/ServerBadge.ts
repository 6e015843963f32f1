import type { net } from '@gen/net';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { ACTIVITY_CAUSES } from './activityCtrl';

/** A badge of an activity that the server switches: it shows only while the activity is there. */
export class ServerBadge extends RPBadge {
  private isLit = false;

  constructor(fnId: number, isThere: () => boolean, path: string | (() => string)) {
    const isDue = () => this.isLit && isThere();
    super(fnId, ACTIVITY_CAUSES, isDue, path);
  }

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.updateRed(show);
  }

  updateRed(show: boolean) {
    this.isLit = show;
    this.throttle();
  }
}
