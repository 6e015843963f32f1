/*
 * Joins the tables of a clothing activity with the player's progress into the objects that its
 * views and rows draw, and sends the requests of the activity. Reads go through
 * DynamicActivityProxy and the activity's info, and no copy is kept here, so each call gives the
 * state of the moment. refsOf types the table rows, and limitsOf adds what is left to buy. The
 * request methods hand the answer back and leave it to the caller to show rewards.
 */
import { CmdCode, net } from '@gen/net';
import { claimState } from '@/game/view/common/claims';
import { getGoals, getLeft, getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { type ActivityGoods, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { type ClothingRefs, type ClothingStageRef, type ClothingTaskRef, SCORE } from './clothingRules';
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

  /** That one, or the one of these days; nothing between two activities. */
  getNormalClothingVO(activityId?: string): NormalClothingVO | undefined {
    const { re } = DynamicActivityProxy;
    // An empty id counts as none and falls back to the lookup by type.
    const info = activityId ? re.getActivityVOById(activityId) : re.getActivityVO(ClothingActivity);
    if (!info) return;
    // Only the first row of the config table is used, and it has to exist.
    const [config] = refsOf(info, 'normalClothingConfigRef');
    return { info, config: config!, rankRefList: refsOf(info, 'normalClothingRankRef') };
  }

  /** Coupons that the player has spent. */
  getScore(activityId: string) {
    // A counter that is missing reads as 0, so the stages can be compared with it from the start.
    return DynamicActivityProxy.re.getProgress(activityId).done[SCORE] ?? 0;
  }

  getGifts(info: DynamicActivityVO): NormalClothingGiftVO[] {
    const { activityId } = info;
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    return refsOf(info, 'normalClothingGiftRef').map(ref => {
      const limits = limitsOf(info, 'normalClothingGiftRef', ref);
      // A missing or empty cost makes a gift free.
      const free = !ref.cost;
      // showRp needs all three: a free gift, a running activity and something left. A gift that
      // has to be paid for never sets it.
      return { activityId, name: ref.name, ref, free, showRp: free && isGoing && !limits.sellout, ...limits };
    });
  }

  /**
   * Each row is copied before buyType is added, so the shared table row stays as it was. A row
   * without a resetType gets IN_ALL.
   */
  getGoods(info: DynamicActivityVO): NormalClothingShopVO[] {
    return refsOf(info, 'normalClothingShopRef').map(ref => ({
      activityId: info.activityId,
      ref: { ...ref, buyType: ref.resetType ?? IN_ALL },
      ...limitsOf(info, 'normalClothingShopRef', ref),
    }));
  }

  getTasks(info: DynamicActivityVO): NormalClothingTaskVO[] {
    // The fields of the row are laid flat beside ref, and those of the goal win where both have
    // the same name.
    return getGoals<ClothingTaskRef>(info, 'normalClothingTaskRef').map(task => ({ ...task.ref, ...task }));
  }

  /** What spent coupons bring on the way. */
  getStages(info: DynamicActivityVO) {
    return getGoals<ClothingStageRef>(info, 'normalClothingStageRef');
  }

  /** How many stages are behind the player, claimed or not. */
  getStagesReached({ info }: NormalClothingVO) {
    const score = this.getScore(info.activityId);
    // A target equal to the score is reached: with targets 10, 30 and 60, a score of 30 gives 2.
    // FeastThings shows the first so many things by this count, which fits as long as the rows go
    // up by target.
    return refsOf(info, 'normalClothingStageRef').filter(({ targetValue }) => targetValue <= score).length;
  }

  /**
   * Without a reward for the player's place, claimState gets false for both due and taken.
   */
  getRankRewardState({ info }: NormalClothingVO) {
    const reward = getPlaceReward(info, 'normalClothingRankRef');
    return claimState(!!reward, !!reward?.isTaken);
  }

  /**
   * count may be left out, as the gift row does for a free pack.
   */
  requestNormalClothingDirectBuy(activityId: string, refId: number, count?: number) {
    return NetClient.it.askOnce(CmdCode.NormalClothingDirectBuy, { activityId, refId, count });
  }

  requestNormalClothingExchange(activityId: string, refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.NormalClothingExchange, { activityId, refId, count });
  }

  requestNormalClothingTakeTaskReward(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.NormalClothingTakeTaskReward, { activityId, refId });
  }

  requestNormalClothingTakeStageReward(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.NormalClothingTakeStageReward, { activityId, refId });
  }

  requestNormalClothingTakeRankReward(activityId: string) {
    return NetClient.it.askOnce(CmdCode.NormalClothingTakeRankReward, { activityId });
  }

  /** Spends coupons on what the activity is about. */
  requestClothingActivityUse(activityId: string, refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.ClothingActivityUse, { activityId, refId, count });
  }
}

/**
 * The row type follows from the name of the table, so a wrong name does not compile and callers
 * need no cast.
 */
const refsOf = <Table extends keyof ClothingRefs>(info: DynamicActivityVO, table: Table) =>
  info.getRefs<ClothingRefs[Table][number]>(table);

/**
 * sellout is derived from canBuyMax, so the two cannot disagree: 0 left is sold out.
 */
function limitsOf(info: DynamicActivityVO, table: keyof ClothingRefs, goods: ActivityGoods) {
  const canBuyMax = getLeft(info, table, goods);
  return { canBuyMax, sellout: !canBuyMax };
}
