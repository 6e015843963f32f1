import { EventCenter } from '@/qj/facade/EventCenter';
import type { NotificationName } from '@/qj/facade/Notification';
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

  /** The notifications after which the badges are checked again. */
  protected abstract readonly causes: NotificationName[];

  /** The badge rules, and the function that they belong to. */
  protected abstract readonly fn: RPBaseFn;

  constructor() {
    RPBaseCtrl.all.push(this);
  }

  /** The function that the badges belong to. */
  get fnId() {
    return this.fn.fnId;
  }

  isUse(fnId: number) {
    return RPBaseCtrl.isOpen(fnId);
  }

  toggle(show: boolean, path: string, options?: RPOptions) {
    RPMgr.toggle(show, path, options);
  }

  start() {
    for (const cause of this.causes) EventCenter.ED.on(cause, this, this.throttle);
    this.init();
  }

  stop() {
    for (const cause of this.causes) EventCenter.ED.off(cause, this, this.throttle);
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
