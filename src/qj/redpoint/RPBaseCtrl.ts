import type { RPOptions } from './badges';
import type { RPBaseFn } from './RPBaseFn';
import { RPCtrlCollectVO } from './RPCtrlCollectVO';
import { RPMgr } from './RPMgr';

/** Computes the badges of one feature. Each controller is made once, when its module loads. */
export abstract class RPBaseCtrl {
  /** Every controller there is, in the order in which they were made. */
  static readonly all: RPBaseCtrl[] = [];

  /** Whether a function is open for the player; set by the game. */
  static isOpen: (fnId: number) => boolean = () => true;

  /** The badge rules, and the function that they belong to. */
  protected abstract readonly fn: RPBaseFn;

  constructor() {
    RPBaseCtrl.all.push(this);
  }

  isUse(fnId: number) {
    return RPBaseCtrl.isOpen(fnId);
  }

  toggle(show: boolean, path: string, options?: RPOptions) {
    RPMgr.toggle(show, path, options);
  }

  /** The first check, when the player enters the game. */
  init() {
    this.throttle();
  }

  /** As most controllers need it: what opens is checked anew. */
  collect() {
    const collected = new RPCtrlCollectVO();
    collected.uiFnOpen.set(this.fn.fnId, () => this.init());
    collected.uiSwitch.set(this.fn.fnId, open => this.fn.checkByUI(open));
    return collected;
  }

  /** Checks every badge again. */
  throttle() {
    this.fn.throttle();
  }
}
