/*
 * Gives the wish tree its share of the common draw state and sends its wishes. It stores nothing
 * itself: pools come from the rules, and free times, counts and past draws from DrawProxy, so each
 * call builds a new snapshot.
 */
import { CmdCode, type net } from '@gen/net';
import type { WishType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { WishTreeVO } from './WishTreeVO';
import { isMale, wishPool } from './wishRules';

/** The tree in which clothes hang, and the player's wishes. */
export class WishTreeProxy extends BaseProxy {
  static readonly NAME = 'WishTreeProxy';
  static get re() {
    return proxy(WishTreeProxy);
  }

  getPool(kind: WishType) {
    // The pool depends on the player's sex as well as the kind, and is looked up at each call.
    return wishPool(kind, isMale(GlobalData.player));
  }

  /** Nothing before it has arrived. */
  getWishTreeVO(kind: WishType) {
    const { re } = DrawProxy;
    if (!re.isKnown) return;
    const pool = this.getPool(kind);
    const wish = new WishTreeVO();
    wish.setData({
      refId: kind,
      freeTime: re.getFreeTime(pool),
      times: [...re.getDrawn(pool.key)],
      box: re.getDrawsToSure(pool),
      totalCount: re.getCount(pool.key),
    });
    return wish;
  }

  sendWish(refId: WishType, costType: net.WishTreeCostType) {
    return NetClient.it.askOnce(CmdCode.WishTree, { refId, costType });
  }
}
