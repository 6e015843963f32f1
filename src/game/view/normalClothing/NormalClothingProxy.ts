import { CmdCode, net } from '@gen/net';
import { claimState } from '@/game/view/common/claims';
import { type ActivityGoods, leftOf, type Purchases } from '@/game/view/dynamicActivity/activityGoods';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO, Progress } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { ClothingRefs, ClothingState } from './clothingRules';
import type {
  NormalClothingGiftVO,
  NormalClothingShopVO,
  NormalClothingTaskVO,
  NormalClothingVO,
} from './NormalClothingVO';

const { ClothingActivity } = net.CmdEnumActivityType;

/** The clothing activity of these days: tasks, goods, gifts, and what coupons were spent for. */
export class NormalClothingProxy extends BaseProxy {
  static readonly NAME = 'NormalClothingProxy';
  static get re() {
    return proxy(NormalClothingProxy);
  }

  /** Nothing between two activities. */
  getNormalClothingVO(): NormalClothingVO | undefined {
    const info = DynamicActivityProxy.re.getActivityVO(ClothingActivity);
    if (!info) return;
    const [config] = refsOf(info, 'normalClothingConfigRef');
    return { info, config: config!, rankRefList: refsOf(info, 'normalClothingRankRef') };
  }

  /** Coupons that the player has spent. */
  getScore(activityId: string) {
    return this.stateOf(activityId)?.score ?? 0;
  }

  getGifts(info: DynamicActivityVO): NormalClothingGiftVO[] {
    const { activityId } = info;
    const { gifts } = this.stateOf(activityId) ?? {};
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    return refsOf(info, 'normalClothingGiftRef').map(ref => {
      const limits = limitsOf(ref, ref.resetType, gifts);
      const free = !ref.cost;
      return { activityId, name: ref.name, ref, free, showRp: free && isGoing && !limits.sellout, ...limits };
    });
  }

  getGoods(info: DynamicActivityVO): NormalClothingShopVO[] {
    const { activityId } = info;
    const { exchanged } = this.stateOf(activityId) ?? {};
    return refsOf(info, 'normalClothingShopRef').map(ref => ({
      activityId,
      ref,
      ...limitsOf(ref, ref.buyType, exchanged),
    }));
  }

  getTasks(info: DynamicActivityVO): NormalClothingTaskVO[] {
    const { done = {}, tasks = [] } = this.stateOf(info.activityId) ?? {};
    return refsOf(info, 'normalClothingTaskRef').map(ref => {
      const { refId, desc, stat, targetValue, reward, targetLocation } = ref;
      const progress = Math.min(done[stat] ?? 0, targetValue);
      const state = claimState(progress >= targetValue, tasks.includes(refId));
      return { activityId: info.activityId, ref, desc, progress, targetValue, state, reward, targetLocation };
    });
  }

  /** What spent coupons bring on the way. */
  getStages(info: DynamicActivityVO) {
    const { score = 0, stages = [] } = this.stateOf(info.activityId) ?? {};
    return refsOf(info, 'normalClothingStageRef').map(ref => ({
      ref,
      state: claimState(score >= ref.score, stages.includes(ref.refId)),
    }));
  }

  getRankRewardState({ info, rankRefList }: NormalClothingVO) {
    const place = RankProxy.re.myRankVO(net.CmdRankType.normalClothingActivity).getRank();
    const isOver = !DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
    const isEarned = isOver && rankRefList.some(({ rank1, rank2 }) => rank1 <= place && place <= rank2);
    return claimState(isEarned, !!this.stateOf(info.activityId)?.rankTaken);
  }

  requestNormalClothingDirectBuy(activityId: string, refId: number, count?: number) {
    return this.tell(
      CmdCode.NormalClothingDirectBuy,
      NetClient.it.sendOnce(CmdCode.NormalClothingDirectBuy, { activityId, refId, count }),
    );
  }

  requestNormalClothingExchange(activityId: string, refId: number, count: number) {
    return this.tell(
      CmdCode.NormalClothingExchange,
      NetClient.it.sendOnce(CmdCode.NormalClothingExchange, { activityId, refId, count }),
    );
  }

  requestNormalClothingTakeTaskReward(activityId: string, refId: number) {
    return this.tell(
      CmdCode.NormalClothingTakeTaskReward,
      NetClient.it.sendOnce(CmdCode.NormalClothingTakeTaskReward, { activityId, refId }),
    );
  }

  requestNormalClothingTakeStageReward(activityId: string, refId: number) {
    return this.tell(
      CmdCode.NormalClothingTakeStageReward,
      NetClient.it.sendOnce(CmdCode.NormalClothingTakeStageReward, { activityId, refId }),
    );
  }

  requestNormalClothingTakeRankReward(activityId: string) {
    return this.tell(
      CmdCode.NormalClothingTakeRankReward,
      NetClient.it.sendOnce(CmdCode.NormalClothingTakeRankReward, { activityId }),
    );
  }

  /** Spends coupons on what the activity is about. */
  requestClothingActivityUse(activityId: string, refId: number, count: number) {
    return this.tell(
      CmdCode.ClothingActivityUse,
      NetClient.it.sendOnce(CmdCode.ClothingActivityUse, { activityId, refId, count }),
    );
  }

  /** The new state has come before the reply. */
  private async tell<Reply>(code: number, asked: Promise<Reply>) {
    const reply = await asked;
    this.sendNotification(code, reply);
    return reply;
  }

  private stateOf(activityId: string) {
    return DynamicActivityProxy.re.getPlayerInfo<ClothingState & Progress>(activityId);
  }
}

const refsOf = <Table extends keyof ClothingRefs>(info: DynamicActivityVO, table: Table) =>
  info.getRefs<ClothingRefs[Table][number]>(table);

function limitsOf(goods: ActivityGoods, limitType: number, purchases: Purchases = {}) {
  const canBuyMax = leftOf(goods, purchases, TimerUtils.serverTime, limitType);
  return { canBuyMax, sellout: !canBuyMax };
}
