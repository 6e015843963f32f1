import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { getStops, isDone } from '@/game/view/road/stops';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { FUND_ROAD, type FundTaskRef, type FundTypeRef, fundInfoOf } from './growFundRules';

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
    const { DynamicGrowFundBuyBc, DynamicGrowFundProgressUpdateBc } = CmdCode;
    NetClient.it.on(DynamicGrowFundBuyBc, this, push => this.sendNotification(DynamicGrowFundBuyBc, push));
    NetClient.it.on(DynamicGrowFundProgressUpdateBc, this, push =>
      this.sendNotification(DynamicGrowFundProgressUpdateBc, push),
    );
  }

  private get funds() {
    return DynamicActivityProxy.re.getActivityVOs(GrowFundActivity);
  }

  /** The kinds, in the order of their tabs. */
  getTypes() {
    return [...new Set(this.funds.map(fund => typeOf(fund).type))].sort((a, b) => a - b);
  }

  /** The funds of a kind that are open, page by page: the next one follows when all of the last was taken. */
  getActivityIdsByType(type: number) {
    const ids = this.funds
      .filter(fund => typeOf(fund).type === type)
      .sort((a, b) => typeOf(a).page - typeOf(b).page)
      .map(({ activityId }) => activityId);
    const last = ids.findIndex(id => !this.getStops(id).every(isDone));
    return ids.filter((id, i) => last < 0 || i <= last || this.getFundInfo(id).buy);
  }

  /** How far the player is in those that are open. */
  getFundInfos(type: number) {
    return this.getActivityIdsByType(type).map(id => this.getFundInfo(id));
  }

  getFundInfo(activityId: string) {
    const progress = DynamicActivityProxy.re.getProgress(activityId);
    return fundInfoOf(activityId, this.getTypeRefById(activityId), this.getTaskRefs(activityId), progress);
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
    return NetClient.it.askOnce(CmdCode.DynamicGrowFundBuy, { activityId });
  }
}
