/*
 * Gives access to the races by what is spent among all towns. Standings come from RaceProxy, and
 * player info and reward tables from DynamicActivityProxy; this class keeps no copy and wraps them
 * anew on each call. Buying, exchanging and claiming are requests sent through NetClient, whose
 * answers go back to the caller.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { getPlaceReward, measures } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { KfRankInfoVO } from '@/game/view/kfChallengeRank/KfRankInfoVO';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { CHARGED, type ConsumePlaceRef } from './consumeRules';
import { KfLimitInfoVO } from './KfLimitInfoVO';

const { kfLimitRank, limitRank } = net.CmdEnumActivityType;

/** Races among all towns by what is spent: of people, and so of their towns. */
export class KfLimitRankProxy extends BaseProxy {
  static readonly NAME = 'KfLimitRankProxy';
  static readonly kfLimitRankTypeRef = 'kfLimitRankTypeRef';
  static readonly kfLimitRankShopRef = 'kfLimitRankShopRef';
  static readonly kfLimitRankPointsRef = 'kfLimitRankPointsRef';
  static readonly kfLimitRankRewardRef = 'kfLimitRankRewardRef';
  static readonly kfLimitServerRankRewardRef = 'kfLimitServerRankRewardRef';
  static get re() {
    return proxy(KfLimitRankProxy);
  }

  /**
   * One function is entered in the shared measures table for both kinds of race, so the races
   * within this city depend on this registration too.
   */
  override onRegister() {
    // What was charged today brings presents today. Once the race is over, that of any of its days does.
    measures[kfLimitRank] = measures[limitRank] = ({ stat }, activityId) => {
      // Only the CHARGED stat of a running race is answered with the day's charge; in all other
      // cases the result is undefined.
      const isForToday = stat === CHARGED && DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
      return isForToday ? GlobalData.player.cumulativeChargeDaily : undefined;
    };
  }

  getDictionaryKfLimitInfoVO(activityId: string) {
    // Nothing without player info. The check also protects the constructor of KfLimitInfoVO, which
    // takes the info for granted.
    return DynamicActivityProxy.re.getPlayerInfo(activityId) && new KfLimitInfoVO(activityId);
  }

  getRankInfo(activityId: string) {
    // Undefined as long as no standings are known, so screens must be able to draw without a
    // ranking.
    const standings = RaceProxy.re.getStandings(activityId);
    return standings && new KfRankInfoVO(standings);
  }

  private getRefs(activityId: string, table: string) {
    // An unknown activity yields an empty list, so callers can loop over the result without a
    // check.
    return DynamicActivityProxy.re.getActivityVOById(activityId)?.getRefs<ConsumePlaceRef>(table) ?? [];
  }

  getRankList(activityId: string) {
    return this.getRefs(activityId, KfLimitRankProxy.kfLimitRankRewardRef);
  }

  getServerRankList(activityId: string) {
    return this.getRefs(activityId, KfLimitRankProxy.kfLimitServerRankRewardRef);
  }

  private hasReward(activityId: string, table: string) {
    const info = DynamicActivityProxy.re.getActivityVOById(activityId);
    // Compared with false on purpose: without a place reward isTaken is undefined, and that must
    // not count as something to claim. Only a reward that exists and is not taken gives true.
    return !!info && getPlaceReward(info, table)?.isTaken === false;
  }

  hasRankRewardRed(activityId: string) {
    return this.hasReward(activityId, KfLimitRankProxy.kfLimitRankRewardRef);
  }

  hasServerRankRed(activityId: string) {
    return this.hasReward(activityId, KfLimitRankProxy.kfLimitServerRankRewardRef);
  }

  /**
   * The itemId is what ConsumeRace.buy afterwards uses from the bag, so both calls must get the
   * same id and count.
   */
  sendKfLimitRankBuy(activityId: string, itemId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.KfLimitRankBuy, { activityId, itemId, count });
  }

  sendKfLimitRankExchange(activityId: string, key: string, count: number) {
    return NetClient.it.askOnce(CmdCode.KfLimitRankExchange, { activityId, key, count });
  }

  /**
   * With isServer the town's reward is claimed, otherwise the player's own. The reward dialog
   * reads `reward` from the answer.
   */
  sendKfLimitRankReward(activityId: string, isServer: boolean) {
    return NetClient.it.askOnce(CmdCode.KfLimitRankReward, { activityId, isServer });
  }
}
