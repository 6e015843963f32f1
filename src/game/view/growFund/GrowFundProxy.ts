import { CmdCode, net } from '@gen/net';
import { isRoadBought } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { getStops } from '@/game/view/road/stops';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { FUND_ROAD, type FundTaskRef, type FundTypeRef } from './growFundRules';

const { GrowFundActivity } = net.CmdEnumActivityType;
const [FREE, PAID] = FUND_ROAD;

const typeOf = (info: DynamicActivityVO) => info.getRefs<FundTypeRef>('growFundTypeRef')[0]!;

/** The funds: each pays as the player reaches goals of its kind, page by page. */
export class GrowFundProxy extends BaseProxy {
  static readonly NAME = 'GrowFundProxy';
  static get re() {
    return proxy(GrowFundProxy);
  }

  override onRegister() {
    NetClient.it.on(CmdCode.DynamicGrowFundBuyBc, this, push =>
      this.sendNotification(CmdCode.DynamicGrowFundBuyBc, push),
    );
  }

  private get funds() {
    return DynamicActivityProxy.re.getActivityVOs(GrowFundActivity);
  }

  /** The kinds, in the order of their tabs. */
  getTypes() {
    return [...new Set(this.funds.map(fund => typeOf(fund).type))].sort((a, b) => a - b);
  }

  /** The funds of a kind, page by page. */
  getActivityIdsByType(type: number) {
    return this.funds
      .filter(fund => typeOf(fund).type === type)
      .sort((a, b) => typeOf(a).page - typeOf(b).page)
      .map(({ activityId }) => activityId);
  }

  getTypeRefById(activityId: string) {
    return typeOf(this.infoOf(activityId));
  }

  getTaskRefs(activityId: string) {
    return this.infoOf(activityId).getRefs<FundTaskRef>(PAID!);
  }

  getStops(activityId: string) {
    return getStops(this.infoOf(activityId), FREE!, PAID);
  }

  isBought(activityId: string) {
    return isRoadBought(this.infoOf(activityId));
  }

  private infoOf(activityId: string) {
    return DynamicActivityProxy.re.getActivityVOById(activityId)!;
  }

  sendDynamicGrowFundReward(activityId: string, refId: number) {
    return NetClient.it.sendOnce(CmdCode.DynamicGrowFundReward, { activityId, refId });
  }

  /** All that waits in a fund. */
  sendDynamicGrowFundOnceReward(activityId: string, refId: number) {
    return NetClient.it.sendOnce(CmdCode.DynamicGrowFundOnceReward, { activityId, refId });
  }

  sendDynamicGrowFundBuy(activityId: string) {
    return NetClient.it.sendOnce(CmdCode.DynamicGrowFundBuy, { activityId });
  }
}
