import type { NotificationName } from '@/qj/facade/Notification';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPBaseFn } from './RPBaseFn';
import { RPPathMgr } from './RPPathMgr';

class BadgeFn extends RPBaseFn {
  constructor(
    owner: RPBaseCtrl,
    fnId: number,
    private readonly path: string,
    private readonly isDue: () => boolean,
  ) {
    super(owner, fnId);
  }

  protected onCheck() {
    const isOpen = this.isUse();
    this.toggle(isOpen && this.isDue(), this.path);
    return isOpen;
  }
}

/**
 * The controller of a single badge: it shows while its function is open and something is due.
 *
 *     export const petCtrl = new RPBadge(eOpenRefId.pet, [CmdCode.ItemBc], () => PetProxy.re.canHatch);
 */
export class RPBadge extends RPBaseCtrl {
  protected readonly fn: RPBaseFn;

  constructor(
    fnId: number,
    protected readonly causes: NotificationName[],
    isDue: () => boolean,
    readonly path = RPPathMgr.prePath(fnId),
  ) {
    super();
    this.fn = new BadgeFn(this, fnId, path, isDue);
  }
}
