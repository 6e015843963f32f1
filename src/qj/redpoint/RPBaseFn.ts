import type { RPOptions } from './badges';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPPathMgr } from './RPPathMgr';

/** The badge rules of one function. */
export abstract class RPBaseFn {
  constructor(
    readonly owner: RPBaseCtrl,
    readonly fnId: number,
  ) {}

  isUse() {
    return this.owner.isUse(this.fnId);
  }

  toggle(show: boolean, path: string, options?: RPOptions) {
    this.owner.toggle(show, path, options);
  }

  prePath() {
    return RPPathMgr.prePath(this.fnId);
  }

  throttle() {
    this.onCheck();
  }

  checkByUI(flag: boolean) {
    this.onCheck(flag);
  }

  /** Switches the badges. `flag` tells that a screen of the function has opened or closed; the answer whether it checked. */
  protected abstract onCheck(flag?: boolean): boolean;
}
