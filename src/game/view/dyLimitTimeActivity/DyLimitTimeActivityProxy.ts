/*
 * Holds what the server tells about the races: progress and claimed gifts in one map, best values
 * in another, both by the kind's refId. Answers, pushes and claims change the maps. Gifts are made
 * anew from them and the activity's refs whenever somebody asks, so a gift is a snapshot: ask
 * again after a change.
 */
import { CmdCode, net } from '@gen/net';
import { DynamicActivityState } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { claimOrder, claimState } from '@/game/view/common/claims';
import { type GoalRef, isShare, writeShare } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { GIFTS, type LimitRewardTypeRef } from './dyLimitTimeRules';

/** A gift for whoever has come so far in one kind of progress. */
export class LimitTimeGiftVO {
  constructor(
    readonly type: LimitRewardTypeRef,
    readonly ref: GoalRef,
    readonly progress: number,
    private readonly isTaken: boolean,
  ) {}

  /**
   * Reaching the target exactly is enough.
   */
  get taskState() {
    return claimState(this.progress >= this.ref.targetValue, this.isTaken);
  }

  /**
   * Shares are written as percent, other figures in short form.
   */
  write(value: number) {
    return isShare(this.ref) ? `${value}%` : MathUtil.brief(value);
  }

  get target() {
    const { targetValue } = this.ref;
    return isShare(this.ref) ? writeShare(targetValue) : this.write(targetValue);
  }

  /** 0 can be claimed, 1 is still to be earned, 2 was claimed. */
  getState() {
    return claimOrder(this.taskState);
  }
}

/** Races of two days, by several figures at once: each kind is an activity of its own. */
export class DyLimitTimeActivityProxy extends BaseProxy {
  static readonly NAME = 'DyLimitTimeActivityProxy';
  static get re() {
    return proxy(DyLimitTimeActivityProxy);
  }

  private readonly infos = new Map<number, net.CmdLimitRewardInfoVO>();
  private readonly extInfos = new Map<number, string>();

  override onRegister() {
    NetClient.it.on(CmdCode.LimitRewardActivityUpdateBc, this, push => {
      // Held before it is passed on, so that listeners already read the new progress.
      this.hold(push);
      this.sendNotification(CmdCode.LimitRewardActivityUpdateBc, push);
    });
  }

  override getInitReqFns() {
    return [
      new DailyReqFn(CmdCode.LimitRewardActivityInfo, this.hold),
      new DailyReqFn(CmdCode.DyLimitRewardActivityInfo, this.holdBest),
    ];
  }

  /**
   * An arrow function, because it is handed over bare and must keep its `this`. An info replaces
   * the former one of its kind as a whole; kinds not named stay as they are.
   */
  private readonly hold = ({ infos }: Pick<net.CmdLimitRewardActivityInfoRspMsg, 'infos'>) => {
    for (const info of infos) this.infos.set(info.typeRefId, info);
  };

  private readonly holdBest = ({ infos }: net.CmdDyLimitRewardActivityInfoRspMsg) => {
    for (const { typeRefId, extInfo } of infos) this.extInfos.set(typeRefId, extInfo);
  };

  getDyLimitTimeActivityVO() {
    return DynamicActivityProxy.re.shown.filter(
      ({ activityType }) => activityType === net.CmdEnumActivityType.limitReward,
    );
  }

  /** The one that runs; all of them begin and end together. */
  get dynamicActivityVo(): DynamicActivityVO | undefined {
    return this.getDyLimitTimeActivityVO()[0];
  }

  /**
   * Closed when no race is shown.
   */
  get activityState() {
    const { dynamicActivityVo } = this;
    return dynamicActivityVo
      ? DynamicActivityProxy.re.getActivityState(dynamicActivityVo).state
      : DynamicActivityState.closed;
  }

  /**
   * Each race must carry a row for its kind; only the first is read.
   */
  getTypeRef(activity: DynamicActivityVO) {
    return activity.getRefs<LimitRewardTypeRef>('limitRewardTypeRef')[0]!;
  }

  /**
   * The gifts of one race, or none when the activity is unknown. Until the server has told of its
   * kind, progress is 0 and nothing counts as claimed. With progress 30 a gift for 20 can be
   * claimed, until its refId is among the received ones.
   */
  getLimitTimeActivityRewardVO(activityId: string) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    if (!activity) return [];
    const type = this.getTypeRef(activity);
    const { progress = 0, receivedGiftRefId = [] } = this.infos.get(type.refId) ?? {};
    return activity
      .getRefs<GoalRef>(GIFTS)
      .map(ref => new LimitTimeGiftVO(type, ref, progress, receivedGiftRefId.includes(ref.refId)));
  }

  /**
   * The gifts of a kind that can be claimed now. Kinds are compared as objects, so pass the ref
   * that `getTypeRef` gives, not a copy.
   */
  getWaiting(type: LimitRewardTypeRef) {
    return this.getDyLimitTimeActivityVO()
      .flatMap(({ activityId }) => this.getLimitTimeActivityRewardVO(activityId))
      .filter(gift => gift.type === type && !gift.getState());
  }

  /** The highest value so far, where only what goes beyond it counts. */
  getExtInfo(type: number) {
    return this.extInfos.get(type) ?? '';
  }

  sendInfo() {
    return NetClient.it.ask(CmdCode.DyLimitRewardActivityInfo, {}, this.holdBest);
  }

  /**
   * Claims a gift. The refIds in the reply are added to the held info, so the next gifts made from
   * it count as claimed without asking again. If no info of this kind is held, nothing is noted.
   */
  sendTake(type: number, refId: number) {
    return NetClient.it.askOnce(CmdCode.LimitRewardActivityReward, { type, refId }, reply =>
      this.infos.get(type)?.receivedGiftRefId.push(...reply.refId),
    );
  }
}
