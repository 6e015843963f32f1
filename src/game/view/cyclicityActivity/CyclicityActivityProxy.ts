import { CmdCode, net } from '@gen/net';
import { getLeft, isRoadBought, measures } from '@/game/view/dynamicActivity/activityRewards';
import { type ActivityGoods, doneFor } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { isInWardrobe } from '@/game/view/item/askForSecond';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type CyclicityRefs, ROUNDS, roundsSince, VIP_EXP_A_YUAN } from './cyclicityRules';

const { CyclicityActivity } = net.CmdEnumActivityType;

measures[CyclicityActivity] = (goal, activityId) => {
  const { re } = DynamicActivityProxy;
  if (goal.stat !== ROUNDS) return doneFor(re.getProgress(activityId), goal);
  return roundsSince(re.getActivityVOById(activityId)!.startTime, TimerUtils.serverTime);
};

/** The big wheel by the river, with a cabin for each of its pages. */
export class CyclicityActivityProxy extends BaseProxy {
  static readonly NAME = 'CyclicityActivityProxy';
  static readonly CyclicityActivityCollectRef = 'cyclicityActivityCollectRef';
  static get re() {
    return proxy(CyclicityActivityProxy);
  }

  /** The player has looked at his tickets in the bag. */
  itemRed = false;

  override onRegister() {
    NetClient.it.on(CmdCode.CyclicityActivityInvestmentBc, this, push =>
      this.sendNotification(CmdCode.CyclicityActivityInvestmentBc, push),
    );
  }

  /** Only for who asks while there is a wheel. */
  get info() {
    return DynamicActivityProxy.re.getActivityVO(CyclicityActivity)!;
  }

  getRef<Table extends keyof CyclicityRefs>(table: Table) {
    return [...this.info.getRefs<CyclicityRefs[Table][number]>(table)];
  }

  private get progress() {
    return DynamicActivityProxy.re.getProgress(this.info.activityId);
  }

  /** What payments of these days have brought. */
  get chargeVipExp() {
    return (this.progress.done.yuanPaid ?? 0) * VIP_EXP_A_YUAN;
  }

  /** The rows of the charge page whose rewards were taken. */
  get chargeReward() {
    return Object.keys(this.progress.taken.cyclicityActivityChargeRef ?? {}).map(Number);
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.info.activityId);
  }

  get isInvested() {
    return isRoadBought(this.info);
  }

  getCollectCount(refId: number) {
    return this.progress.taken.cyclicityActivityCollectRef?.[refId]?.times ?? 0;
  }

  /** What can still be had comes first. */
  getCollectRefs() {
    const table = CyclicityActivityProxy.CyclicityActivityCollectRef;
    const orderOf = (row: ActivityGoods) => (!getLeft(this.info, table, row) ? 2 : isInWardrobe(row.reward) ? 1 : 0);
    return this.getRef(table).sort((a, b) => orderOf(a) - orderOf(b) || a.refId - b.refId);
  }

  sendCyclicityActivityCollectEnter() {
    return NetClient.it.send(CmdCode.CyclicityActivityCollectEnter, { activityId: this.info.activityId });
  }

  sendCyclicityActivityCollectExchange(refId: number, count: number) {
    const { activityId } = this.info;
    return NetClient.it.askOnce(CmdCode.CyclicityActivityCollectExchange, { activityId, refId, count });
  }

  sendCyclicityActivityTakeChargeReward(refId: number) {
    const { activityId } = this.info;
    return NetClient.it.askOnce(CmdCode.CyclicityActivityTakeChargeReward, { activityId, refId });
  }

  /** One reward of a page, or all that wait there. */
  sendTakeReward(page: net.CmdCyclicityPage, refId?: number) {
    const { activityId } = this.info;
    return NetClient.it.askOnce(CmdCode.CyclicityActivityTakeReward, { activityId, page, refId });
  }
}
