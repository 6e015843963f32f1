import { CmdCode, net } from '@gen/net';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { getGoals, measures } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { dayOfPot, daysTable, freshPots, type PotDayRef, type PotRef } from './potRules';

const { cornucopia } = net.CmdEnumActivityType;
const seenKey = (activityId: string) => `Cornucopia${activityId}`;

/** The pots that are full again every morning. */
export class CornucopiaProxy extends BaseProxy {
  static readonly NAME = 'CornucopiaProxy';
  static get re() {
    return proxy(CornucopiaProxy);
  }

  override onRegister() {
    measures[cornucopia] = goal => this.getDay((goal as PotDayRef).potRefId);
  }

  get info() {
    return DynamicActivityProxy.re.getActivityVO(cornucopia);
  }

  get pots() {
    return this.info?.getRefs<PotRef>('cornucopiaRef') ?? [];
  }

  /** Which day of a pot it is; 0 for one that the player doesn't have. */
  getDay(potRefId: number) {
    const state = DynamicActivityProxy.re.getPlayerInfo<typeof freshPots>(this.info?.activityId ?? '') ?? freshPots;
    return dayOfPot(state, potRefId, TimerUtils.serverTime);
  }

  getDays(potRefId: number) {
    return this.info ? getGoals<PotDayRef>(this.info, daysTable(potRefId)) : [];
  }

  /** How many days' worth lies in a pot. */
  getWaiting(potRefId: number) {
    return this.getDays(potRefId).filter(({ state }) => state === net.TaskState.Achieved).length;
  }

  /** Something lies in the player's own. */
  get isDue() {
    return this.pots.some(({ refId }) => this.getWaiting(refId) > 0);
  }

  /** Pots are for sale. */
  private get isGoing() {
    return !!this.info && DynamicActivityProxy.re.activityIsOpenAndGoing(this.info.activityId);
  }

  /** Afterwards they are there for who has one. */
  get isThere() {
    return this.isGoing || this.pots.some(({ refId }) => this.getDay(refId) > 0);
  }

  /** Nobody has looked at the pots of these days yet. */
  get isNew() {
    return this.isGoing && !PlayerAppendInfoProxy.re.getJson(seenKey(this.info!.activityId), false);
  }

  see() {
    if (this.isNew) PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(seenKey(this.info!.activityId), 'true');
  }

  sendTake(potRefId: number) {
    return NetClient.it.askOnce(CmdCode.CornucopiaTake, { activityId: this.info!.activityId, potRefId });
  }
}
