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

  /** Nobody has looked at the pots of these days yet. */
  get isNew() {
    const { info } = this;
    const isGoing = !!info && DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
    return isGoing && !PlayerAppendInfoProxy.re.getJson(seenKey(info.activityId), false);
  }

  see() {
    if (this.isNew) PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(seenKey(this.info!.activityId), 'true');
  }

  async sendTake(potRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.CornucopiaTake, { activityId: this.info!.activityId, potRefId });
    this.sendNotification(CmdCode.CornucopiaTake, reply);
    return reply;
  }
}
