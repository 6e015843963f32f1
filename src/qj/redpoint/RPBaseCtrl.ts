import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import type { NotificationName } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Due, RPOptions } from './badges';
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

  /** A badge lights now, or at the moment from which on it is due. */
  toggle(due: Due, path: string, options?: RPOptions) {
    const isLater = typeof due === 'number' && due > TimerUtils.serverTime;
    if (isLater && Number.isFinite(due)) ExpireTimerProxy.re.add(due, { name: QJNotifyName.BADGE_DUE, body: this });
    RPMgr.toggle(due !== false && !isLater, path, options);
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
