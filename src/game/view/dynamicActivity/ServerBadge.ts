import type { net } from '@gen/net';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { ACTIVITY_CAUSES, dueBadge } from './activityCtrl';
import { DynamicActivityProxy } from './DynamicActivityProxy';

/** A badge of an activity that the server switches: it shows only while the activity is there. */
export class ServerBadge extends RPBadge {
  private isLit = false;

  constructor(kind: net.CmdRedPointType, fnId: number, isThere: () => boolean, path: string | (() => string)) {
    const isDue = () => this.isLit && isThere();
    super(fnId, ACTIVITY_CAUSES, isDue, path);
    rechecks.server[kind] = info => this.checkFromServer(info);
  }

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.updateRed(show);
  }

  updateRed(show: boolean) {
    this.isLit = show;
    this.throttle();
  }
}

/** For what else is due in the activity of a kind while it runs, or `untilGone`. */
export function dueFromServer(
  kind: net.CmdRedPointType,
  fnId: number,
  type: net.CmdEnumActivityType,
  { untilGone = false } = {},
) {
  const isThere = () => {
    const { re } = DynamicActivityProxy;
    return untilGone ? re.activityIsOpen(type) : re.activityIsOpenAndGoingByType(type);
  };
  return new ServerBadge(kind, fnId, isThere, dueBadge(type));
}
