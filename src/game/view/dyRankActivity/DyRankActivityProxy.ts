import { CmdCode, net } from '@gen/net';
import { ERankActivityType } from '@/data/constants';
import { getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { DyRankActivityNewVO } from './DyRankActivityNewVO';

/** The races of this city: what they bring, and what was claimed and bought. */
export class DyRankActivityProxy extends BaseProxy {
  static readonly NAME = 'DyRankActivityProxy';
  static get re() {
    return proxy(DyRankActivityProxy);
  }

  /** What people can get ready for. */
  next: readonly DynamicActivityVO[] = [];

  /** By the id of the activity. */
  get activityMap() {
    const races = DynamicActivityProxy.re.shown.filter(
      ({ activityType }) => activityType === net.CmdEnumActivityType.rankActivity,
    );
    return new Map(races.map(race => [race.activityId, new DyRankActivityNewVO(race)]));
  }

  /** Those that the hub shows: the star-gazers have their list at the observatory. */
  get races() {
    return new Map([...this.activityMap].filter(([, { type }]) => type !== ERankActivityType.type24));
  }

  /** The race that belongs to the observatory. */
  get starRace() {
    return [...this.activityMap.values()].find(({ type }) => type === ERankActivityType.type24);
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
    const reward = race && getPlaceReward(race.info, 'rankActivityRewardRef');
    return reward && { canReceivedReward: true, guildMemberReward: false, alreadyReceived: reward.isTaken };
  }

  /** Asks for the list of every race. */
  async sendRanks() {
    await Promise.all([...this.activityMap.values()].map(({ rankType }) => RankProxy.re.send2203(rankType)));
  }

  sendNext() {
    return NetClient.it.ask(CmdCode.DyRankActivityNext, {}, reply => {
      this.next = reply.infos.map(info => new DynamicActivityVO(info));
    });
  }

  sendTakeReward(activityId: string) {
    return NetClient.it.askOnce(CmdCode.DyRankActivityTakeReward, { activityId });
  }

  sendBuy(activityId: string, refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.DyRankActivityBuy, { activityId, refId, count });
  }
}
