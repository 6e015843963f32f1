import type { NotificationName } from '@/qj/facade/Notification';
import type { Due } from './badges';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPBaseFn } from './RPBaseFn';
import { RPPathMgr } from './RPPathMgr';

class BadgeFn extends RPBaseFn {
  private checked = '';

  constructor(
    private readonly badge: RPBadge,
    fnId: number,
    private readonly getDue: () => Due,
  ) {
    super(badge, fnId);
  }

  protected onCheck() {
    const isOpen = this.isUse();
    const { path } = this.badge;
    if (path !== this.checked) this.toggle(false, this.checked);
    this.toggle(isOpen && this.getDue(), path);
    this.checked = path;
    return isOpen;
  }
}

/**
 * The controller of a single badge: it shows while its function is open and something is due.
 *
 *     export const templeCtrl = new RPBadge(eOpenRefId.Temple, [CmdCode.TempleInfo], () => TempleProxy.re.isWaiting);
 */
export class RPBadge extends RPBaseCtrl {
  protected readonly fn: RPBaseFn;

  constructor(
    fnId: number,
    protected readonly causes: NotificationName[],
    getDue: () => Due,
    /** A function tells it where the badge moves: as from one run of an activity to the next. */
    private readonly place: string | (() => string) = RPPathMgr.prePath(fnId),
  ) {
    super();
    this.fn = new BadgeFn(this, fnId, getDue);
  }

  get path() {
    return typeof this.place === 'string' ? this.place : this.place();
  }
}
