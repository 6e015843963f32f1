import { beginSeen } from '@/qj/engine/ahead';
import { Frame } from '@/qj/engine/Frame';
import { safely } from '@/qj/util/safely';
import type { Due, RPOptions } from './badges';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPPathMgr } from './RPPathMgr';

const FRAME_MS = 16;
/** Whoever enters the city has all badges checked: taps and frames get their turns in between. */
const SPARE_TIME = 6;

/** The badge rules of one function. */
export abstract class RPBaseFn {
  /** What is to be checked at the end of this frame. */
  private static readonly due = new Set<RPBaseFn>();
  private static timer?: ReturnType<typeof setTimeout>;

  constructor(
    readonly owner: RPBaseCtrl,
    readonly fnId: number,
  ) {}

  isUse() {
    return this.owner.isUse(this.fnId);
  }

  toggle(due: Due, path: string, options?: RPOptions) {
    this.owner.toggle(due, path, options);
  }

  prePath() {
    return RPPathMgr.prePath(this.fnId);
  }

  /** Checks the badges once for all that happens within a frame. */
  throttle() {
    beginSeen(() => {
      RPBaseFn.due.add(this);
      RPBaseFn.timer ??= setTimeout(RPBaseFn.checkDue, FRAME_MS);
    });
  }

  /** Nobody is there any more to whom it would matter. */
  static forget() {
    RPBaseFn.due.clear();
  }

  private static checkDue() {
    const { due } = RPBaseFn;
    // A new screen is to be seen first.
    if (Frame.late) {
      RPBaseFn.timer = setTimeout(RPBaseFn.checkDue, FRAME_MS);
      return;
    }
    const end = performance.now() + SPARE_TIME;
    for (const fn of [...due]) {
      if (performance.now() > end) break;
      due.delete(fn);
      safely(() => fn.onCheck());
    }
    RPBaseFn.timer = due.size ? setTimeout(RPBaseFn.checkDue) : undefined;
  }

  checkByUI(flag: boolean) {
    this.onCheck(flag);
  }

  /** Switches the badges. `flag` tells that a screen of the function has opened or closed; the answer whether it checked. */
  protected abstract onCheck(flag?: boolean): boolean;
}
