/*
 * Answers what the card table looks like for this player and sends his moves to the server. The
 * getters compute from the activity's tables and the player's progress, both held by
 * DynamicActivityProxy, so a changed answer there shows at the next read. Reading tables works
 * without an activity, but the pool, the senders and `sources` rely on `info` being there.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { TokenSources } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { type FlopRefs, flopPool, freshFlop } from './flopRules';

/** The card table of these days: the deck that lies there, and what is open. */
export class FlopProxy extends BaseProxy {
  static readonly NAME = 'FlopProxy';
  static readonly itemId = eCURRENCY_INITIAL_TYPE.FlopCost;
  static readonly FlopStageRef = 'flopStageRef';
  static readonly FlopRewardRef = 'flopRewardRef';
  static readonly FlopTaskRef = 'flopTaskRef';
  static readonly FlopGiftRef = 'flopGiftRef';
  static get re() {
    return proxy(FlopProxy);
  }

  /** Nothing when no cards are played in these days. */
  get info() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.Flop);
  }

  /**
   * Without an activity or stored progress this is the shared `freshFlop` object, deck 1 with no
   * open cards, so readers must not write to it.
   */
  private get state() {
    return DynamicActivityProxy.re.getPlayerInfo<typeof freshFlop>(this.info?.activityId ?? '') ?? freshFlop;
  }

  get stageId() {
    return this.state.stageId;
  }

  get cards() {
    return this.state.cards;
  }

  /**
   * An empty list when there is no activity; `stage` is then undefined.
   */
  getRef<Table extends keyof FlopRefs>(table: Table): readonly FlopRefs[Table][number][] {
    return this.info?.getRefs<FlopRefs[Table][number]>(table) ?? [];
  }

  get stage() {
    return this.getRef(FlopProxy.FlopStageRef).find(({ refId }) => refId === this.stageId);
  }

  /**
   * Computed anew at each read, with the tokens that the bag holds now. It throws without an
   * activity or a row for the current deck, so check `info` and `stage` first, as `canTurn` does.
   */
  get pool() {
    // Copied because `getRef` hands out readonly arrays and `flopPool` takes mutable ones.
    const tables = {
      flopStageRef: [...this.getRef(FlopProxy.FlopStageRef)],
      flopRewardRef: [...this.getRef(FlopProxy.FlopRewardRef)],
    };
    return flopPool(this.info!, tables, this.state, ItemUtils.getResItemNum);
  }

  hasGiftRed() {
    return !!this.info && hasReward(this.info, FlopProxy.FlopGiftRef);
  }

  hasTaskRed() {
    return !!this.info && hasReward(this.info, FlopProxy.FlopTaskRef);
  }

  /** There is a card to turn, and something to pay for it. */
  canTurn() {
    const { info, stage } = this;
    const isGoing = !!info && DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
    // The order counts: `pool` may only be read once the activity and the stage are known to
    // exist.
    return isGoing && !!stage && this.pool.prizes.length > 0 && ItemUtils.isCostEnough(stage.cost);
  }

  /** Without a place all cards that he can pay. */
  sendTurn(place?: number) {
    return NetClient.it.askOnce(CmdCode.FlopTurn, { activityId: this.info!.activityId, place });
  }

  sendTakeTask(refId: number) {
    return NetClient.it.askOnce(CmdCode.FlopTakeTaskReward, { activityId: this.info!.activityId, refId });
  }

  sendBuyGift(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.FlopBuyGift, { activityId: this.info!.activityId, refId, count });
  }

  /**
   * What FlopTaskDialog needs to show both its pages: the token, the tasks with the way to claim
   * them, and the gifts. `page` may be left out.
   */
  sources(page?: number): TokenSources {
    const { FlopTaskRef, FlopGiftRef, itemId } = FlopProxy;
    const claim = (refId: number) => this.sendTakeTask(refId);
    const tasks = { table: FlopTaskRef, code: CmdCode.FlopTakeTaskReward, claim };
    return { info: this.info!, itemId, tasks, gifts: FlopGiftRef, page };
  }
}
