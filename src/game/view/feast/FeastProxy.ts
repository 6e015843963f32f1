/*
 * Holds what the server last said of the trouble and of the guest whose table the player has
 * reached, and sends the requests of the feast. Replies to information and fights replace
 * `trouble`; information, search and plunder settle `met`. The player's own progress is not kept
 * here but read from `DynamicActivityProxy` through `getState`. Views send through these methods
 * and read the fields afterwards.
 */
import { CmdCode, net } from '@gen/net';
import { measures } from '@/game/view/dynamicActivity/activityRewards';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type FeastGoalTable, type FeastState, freshFeast, troubleEnd } from './feastRules';

const { feastActivity } = net.CmdEnumActivityType;

/** The flower feast: what troubles it, and how far the player is. */
export class FeastProxy extends BaseProxy {
  static readonly NAME = 'FeastProxy';
  static get re() {
    return proxy(FeastProxy);
  }

  /** As of the last reply; nothing when the feast is over. */
  trouble?: net.CmdFeastTrouble;
  /** At whose table the player stands. */
  met?: net.CmdFeastGuest;

  override onRegister() {
    // Tells the shared reward code how far a goal of this activity is. A trouble goal counts 0 or
    // 1; its refId starts at 1 and troubles at 0, so goal 3 asks for trouble 2. Other goals use
    // the common progress.
    measures[feastActivity] = (goal, activityId) =>
      goal.stat === 'trouble'
        ? Number(this.isWon(activityId, goal.refId - 1))
        : doneFor(DynamicActivityProxy.re.getProgress(activityId), goal);
  }

  get info() {
    return DynamicActivityProxy.re.getActivityVO(feastActivity);
  }

  /**
   * Needs a current activity: without one the `!` does not help and reading the id throws.
   */
  private get activityId() {
    return this.info!.activityId;
  }

  /**
   * Fields that the player's info lacks come from `freshFeast`, so callers can read them before
   * the first deed. The order of the spreads matters, as the later one wins.
   */
  getState(activityId = this.activityId) {
    return { ...freshFeast, ...DynamicActivityProxy.re.getPlayerInfo<FeastState>(activityId) };
  }

  /** The player has helped with a trouble, and it is over. */
  private isWon(activityId: string, number: number) {
    const { trouble } = this;
    // The proxy knows the remaining strength of one trouble alone. For the others, `isWon` waits
    // until their time has run out.
    const isBeaten = trouble?.number === number && !Number(trouble.left);
    const end = troubleEnd(DynamicActivityProxy.re.getActivityVOById(activityId)!, number);
    // Without a blow of his own the player has not won, whoever beat the trouble.
    return !!this.getState(activityId).fought[number] && (isBeaten || TimerUtils.serverTime >= end);
  }

  sendFeastInfo() {
    return NetClient.it.ask(CmdCode.FeastInfo, { activityId: this.activityId }, reply => {
      // A reply without a trouble clears the old one; null becomes undefined to fit the field.
      this.trouble = reply.trouble ?? undefined;
      this.met = reply.met ?? undefined;
    });
  }

  sendFeastFight(talentRefId: number[]) {
    return NetClient.it.askOnce(CmdCode.FeastFight, { activityId: this.activityId, talentRefId }, reply => {
      this.trouble = reply.trouble;
    });
  }

  sendFeastChoose(eventRefId: number, choice: number) {
    const { activityId } = this;
    return NetClient.it.askOnce(CmdCode.FeastChoose, { activityId, eventRefId, choice });
  }

  sendFeastSearch(placeRefId: number) {
    return NetClient.it.askOnce(CmdCode.FeastSearch, { activityId: this.activityId, placeRefId }, reply => {
      // Unlike `sendFeastInfo`, a search that meets nobody leaves the earlier guest in place.
      this.met = reply.met ?? this.met;
    });
  }

  sendFeastPlunder() {
    return NetClient.it.askOnce(CmdCode.FeastPlunder, { activityId: this.activityId }, () => {
      // The guest is cleared with the reply, whatever the outcome, so a request that gets none
      // keeps him.
      this.met = undefined;
    });
  }

  sendFeastRevenge(playerId: number, forgive: boolean) {
    return NetClient.it.sendOnce(CmdCode.FeastRevenge, { activityId: this.activityId, playerId, forgive });
  }

  sendFeastClaim(table: FeastGoalTable, refId: number) {
    return NetClient.it.sendOnce(CmdCode.FeastClaim, { activityId: this.activityId, table, refId });
  }

  sendFeastBuy(refId: number, count: number) {
    return NetClient.it.sendOnce(CmdCode.FeastBuy, { activityId: this.activityId, refId, count });
  }
}
