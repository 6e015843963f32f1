import { CmdCode, net } from '@gen/net';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { RankActivityRef } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { LimitTimeConsumeProxy } from '@/game/view/limitTimeConsume/LimitTimeConsumeProxy';
import { followRace } from '@/game/view/race/followRace';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import type { ConsumePointsRef, ConsumePresentRef, ConsumeShopRef, ConsumeTypeRef } from './consumeRules';
import { KfLimitRankProxy } from './KfLimitRankProxy';

const STAGES = 'kfLimitRankStageRef';
const city = () => LimitTimeConsumeProxy.re;
const towns = () => KfLimitRankProxy.re;

/** A race by what is spent, in this city or among all towns: each has messages of its own. */
export class ConsumeRace {
  constructor(readonly info: DynamicActivityVO) {}

  /** Nothing when it is gone. */
  static of(activityId: string) {
    const info = DynamicActivityProxy.re.getActivityVOById(activityId);
    return info && new ConsumeRace(info);
  }

  private get id() {
    return this.info.activityId;
  }

  get isOfTowns() {
    return this.info.activityType === net.CmdEnumActivityType.kfLimitRank;
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.id);
  }

  get typeRef() {
    return this.info.getRefs<ConsumeTypeRef>(KfLimitRankProxy.kfLimitRankTypeRef)[0]!;
  }

  /** Where it is run: the name of a scene. */
  get place() {
    return this.info.getRefs<RankActivityRef>('kfLimitRankRef')[0]!.resources;
  }

  get shopRefs() {
    return this.info.getRefs<ConsumeShopRef>(KfLimitRankProxy.kfLimitRankShopRef);
  }

  /** What there is for whoever passes by or charges something. */
  get presents() {
    return getGoals<ConsumePresentRef>(this.info, KfLimitRankProxy.kfLimitRankShopRef);
  }

  get pointsRefs() {
    return this.info.getRefs<ConsumePointsRef>(KfLimitRankProxy.kfLimitRankPointsRef);
  }

  get stages() {
    return getGoals<GoalRef>(this.info, STAGES);
  }

  get state() {
    return this.isOfTowns ? towns().getDictionaryKfLimitInfoVO(this.id) : city().getInfo(this.typeRef.type, this.id);
  }

  get ranks() {
    return this.isOfTowns ? towns().getRankInfo(this.id) : city().getRankInfo(this.typeRef.type);
  }

  /** What the player has bought; with races among towns it comes by itself. */
  askPurchases() {
    if (!this.isOfTowns) city().sendInfo(this.typeRef.type);
  }

  /** Asks for the ranking as long as a screen shows it. */
  follow(ui: Parameters<typeof followRace>[0]) {
    followRace(ui, this.info, () => this.askRanks());
  }

  askRanks() {
    return this.isOfTowns ? RaceProxy.re.send(this.id) : city().sendScoreRank(this.typeRef.type);
  }

  get buyCode() {
    return this.isOfTowns ? CmdCode.KfLimitRankBuy : CmdCode.LimitRankBuy;
  }

  /** Buys parcels and opens them. Whoever is cut off in between finds them in his bag. */
  async buy(refId: number, count: number) {
    if (this.isOfTowns) {
      await towns().sendKfLimitRankBuy(this.id, refId, count);
      return ItemProxy.re.sendItemUse(refId, count);
    }
    await city().sendBuy(this.typeRef.type, refId, count);
    return city().sendUse(refId, count);
  }

  get exchangeCode() {
    return this.isOfTowns ? CmdCode.KfLimitRankExchange : CmdCode.LimitRankExchange;
  }

  exchange(key: string, count: number) {
    return this.isOfTowns
      ? towns().sendKfLimitRankExchange(this.id, key, count)
      : city().sendExchange(this.typeRef.type, key, count);
  }

  get rewardCode() {
    return this.isOfTowns ? CmdCode.KfLimitRankReward : CmdCode.LimitRankReward;
  }

  takeReward(isServer: boolean) {
    return this.isOfTowns ? towns().sendKfLimitRankReward(this.id, isServer) : city().sendReward(this.typeRef.type);
  }
}

/** After these anything of such a race may look different. */
export const CONSUME_CAUSES = [
  CmdCode.PlayerDynamicInfoChangeBc,
  CmdCode.GetDynamicActivityInfo,
  CmdCode.RaceInfo,
  CmdCode.LimitRankInfo,
  CmdCode.LimitScoreRank,
  CmdCode.LimitRankBuy,
  CmdCode.KfLimitRankBuy,
  CmdCode.LimitRankExchange,
  CmdCode.KfLimitRankReward,
  CmdCode.LimitRankReward,
];
