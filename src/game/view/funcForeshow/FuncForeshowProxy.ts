/*
 * Splits the foreshown functions into open and coming ones, and compares the open ones with the
 * ids that the player has saved as seen. The lists are worked out afresh at each read, so they
 * follow an opening or a save without being reset.
 */
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';

const SEEN = 'FuncForeshow';

/** The functions that a player can look forward to. */
export class FuncForeshowProxy extends BaseProxy {
  static readonly NAME = 'FuncForeshowProxy';
  static get re() {
    return proxy(FuncForeshowProxy);
  }

  private get opened() {
    return FunctionOpenRefMgr.it.getForeshowRefs().filter(({ refId }) => FuncOpenProxy.re.isOpen(refId));
  }

  /** Those that have opened since the player last looked. */
  get news() {
    const seen = PlayerAppendInfoProxy.re.getJson<number[]>(SEEN, []);
    return this.opened.filter(({ refId }) => !seen.includes(refId));
  }

  get coming() {
    return FunctionOpenRefMgr.it.getForeshowRefs().filter(({ refId }) => !FuncOpenProxy.re.isOpen(refId));
  }

  async markSeen() {
    // All open functions are written, not just the new ones, so the saved list stands by itself:
    // with 1 and 2 seen and 3 newly open, it becomes [1,2,3].
    const seen = JSON.stringify(this.opened.map(({ refId }) => refId));
    // Without news no request is sent.
    if (this.news.length) await PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(SEEN, seen);
  }
}
