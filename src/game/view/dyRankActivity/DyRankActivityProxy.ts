import { CmdCode, net } from '@gen/net';
import { DynamicActivityState } from '@/data/constants';
import { leftOf, type Purchases } from '@/game/view/dynamicActivity/activityGoods';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DyRankActivityNewVO, type RankGiftRef } from './DyRankActivityNewVO';

interface RaceState {
  taken: boolean;
  bought: Purchases;
}

/** The races of this city: what they bring, and what was claimed and bought. */
export class DyRankActivityProxy extends BaseProxy {
  static readonly NAME = 'DyRankActivityProxy';
  static get re() {
    return proxy(DyRankActivityProxy);
  }

  /** Races end with the day, and the places are final. */
  override dealOClock() {
    this.sendRanks();
  }

  /** By the id of the activity. */
  get activityMap() {
    const races = DynamicActivityProxy.re.shown.filter(
      ({ activityType }) => activityType === net.CmdEnumActivityType.rankActivity,
    );
    return new Map(races.map(race => [race.activityId, new DyRankActivityNewVO(race)]));
  }

  getDyRankActivityVO(activityId: string) {
    return this.activityMap.get(activityId);
  }

  /** Whether the player has a place on the list. */
  isRank({ rankType }: DyRankActivityNewVO) {
    return RankProxy.re.myRankVO(rankType).getRank() > 0;
  }

  /** The reward for the player's place; nothing while the race runs. */
  getActivityRankRewardInfo(activityId: string) {
    const race = this.getDyRankActivityVO(activityId);
    const state = this.stateOf(activityId);
    const { state: phase } = DynamicActivityProxy.re.getActivityStateByActivityId(activityId);
    if (!race || !state || phase !== DynamicActivityState.rewarding) return;
    const place = RankProxy.re.myRankVO(race.rankType).getRank();
    return { canReceivedReward: !!race.rewardOf(place), guildMemberReward: false, alreadyReceived: state.taken };
  }

  /** How often the player can still buy a package. */
  getLeft(activityId: string, gift: RankGiftRef) {
    return leftOf(gift, this.stateOf(activityId)?.bought ?? {}, TimerUtils.serverTime);
  }

  /** Asks for the list of every race. */
  async sendRanks() {
    await Promise.all([...this.activityMap.values()].map(({ rankType }) => RankProxy.re.send2203(rankType)));
  }

  async sendTakeReward(activityId: string) {
    const reply = await NetClient.it.sendOnce(CmdCode.DyRankActivityTakeReward, { activityId });
    this.sendNotification(CmdCode.DyRankActivityTakeReward, reply);
    return reply;
  }

  async sendBuy(activityId: string, refId: number, count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.DyRankActivityBuy, { activityId, refId, count });
    this.sendNotification(CmdCode.DyRankActivityBuy, reply);
    return reply;
  }

  private stateOf(activityId: string) {
    return DynamicActivityProxy.re.getPlayerInfo<RaceState>(activityId);
  }
}
