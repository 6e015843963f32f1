/*
 * Finds the limited wish among the dynamic activities and sends its requests. It stores nothing
 * itself: config, suitId and pool are worked out at each access from the activity and the player's
 * gender.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { isMale } from '@/game/view/wishtree/wishRules';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { type LimitConfigRef, type LimitPrizeRef, limitPool } from './limitRules';

/** The week in which the wish tree stands elsewhere. */
export class LimitLotteryProxy extends BaseProxy {
  static readonly NAME = 'LimitLotteryProxy';
  static get re() {
    return proxy(LimitLotteryProxy);
  }

  get activity() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.LimitLottery);
  }

  /**
   * Throws when there is no activity, and so do suitId and pool, which build on it. Check activity
   * first, as LimitLotteryTreeView does in isThere.
   */
  get config() {
    return this.activity!.getRefs<LimitConfigRef>('limitLotteryConfigRef')[0]!;
  }

  /** The great prize, for the player's own figure. */
  get suitId() {
    return this.config.suitIds[isMale(GlobalData.player) ? 1 : 0];
  }

  get pool() {
    const { activityId, closeTime } = this.activity!;
    const prizes = this.activity!.getRefs<LimitPrizeRef>('limitLotteryPrizeRef');
    // The activity's closeTime becomes the end of the pool, and prizes for the other gender are
    // left out.
    return limitPool(activityId, this.config, prizes, isMale(GlobalData.player), closeTime);
  }

  sendLottery(activityId: string, costType: net.WishTreeCostType) {
    return NetClient.it.askOnce(CmdCode.LimitLottery, { activityId, costType });
  }

  sendTask(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.LimitLotteryTask, { activityId, refId });
  }

  sendBuy(activityId: string, refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.LimitLotteryBuy, { activityId, refId, count });
  }
}
