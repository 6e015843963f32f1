import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { RankActivityTitleRefMgr } from '@/data/ref/RankActivityTitleRefMgr';
import { type Goal, getGoals, getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { type GoalRef, isPlace, isShare, type PlaceRef, writeShare } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { RankActivityRef, RankGiftRef } from '@/game/view/dyRankActivity/DyRankActivityNewVO';

const { kfGuildRankActivity, kfLimitRank, kfRankActivity, limitRank, rankActivity } = net.CmdEnumActivityType;
const PREFIXES: Record<number, string> = {
  [rankActivity]: 'rankActivity',
  [kfRankActivity]: 'kfRankActivity',
  [kfGuildRankActivity]: 'kfGuildRankActivity',
  [limitRank]: 'kfLimitRank',
  [kfLimitRank]: 'kfLimitRank',
};
/** A charm race among towns: its score has a name of its own. */
const CHARM = 119;

/** A race with its tables, whoever competes in it. */
export class RaceVO {
  constructor(readonly info: DynamicActivityVO) {}

  private get prefix() {
    return PREFIXES[this.info.activityType]!;
  }

  get isOfGuilds() {
    return this.info.activityType === kfGuildRankActivity;
  }

  get ref() {
    return this.info.getRefs<RankActivityRef>(`${this.prefix}Ref`)[0]!;
  }

  /** By which its standings are kept, where towns compete, and its winner is known. */
  get configId() {
    return this.info.getRefs<{ refId: number }>(`${this.prefix}ConfigRef`)[0]!.refId;
  }

  get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.info.activityId);
  }

  /** What there is to do for a stage, and how far the player is. */
  describe({ ref, progress }: Pick<Goal, 'ref' | 'progress'>) {
    const write = (value: number) => (isShare(ref) ? `${value}%` : MathUtil.brief(value));
    return {
      title: this.caption + (isShare(ref) ? `，${writeShare(ref.targetValue)}` : write(ref.targetValue)),
      progress: `${write(progress)}/${write(ref.targetValue)}`,
    };
  }

  /** What the score is called. */
  get caption() {
    return this.isOfGuilds ? this.ref.title : this.leaderCaption;
  }

  /** The same for who leads, also among guilds. */
  get leaderCaption() {
    const { title, type } = this.ref;
    return type === CHARM ? Language.x197 : title;
  }

  /** What its winner is called at the banquet; not every race brings a title. */
  get winnersTitle() {
    return RankActivityTitleRefMgr.it.getRankActivityTitleRefByRace(this.configId)?.name;
  }

  get stageTable() {
    return `${this.prefix}StageRef`;
  }

  get stages() {
    return getGoals<GoalRef>(this.info, this.stageTable);
  }

  /** Its stages compare the player with a good one of his level. */
  get isByGrowth() {
    return this.info.getRefs<GoalRef>(this.stageTable).some(isShare);
  }

  get giftTable() {
    return `${this.prefix}GiftRef`;
  }

  get gifts() {
    return this.info.getRefs<RankGiftRef>(this.giftTable);
  }

  /** What places bring, by whose they are: the player's own without a name. */
  placesOf(by?: PlaceRef['by']) {
    return this.info.getRefs<PlaceRef>(this.placeTable(by) ?? '');
  }

  private placeTable(by?: PlaceRef['by']) {
    return this.placeTables.find(table => this.info.getRefs<PlaceRef>(table)[0]!.by === by);
  }

  get placeTables() {
    return Object.keys(this.info.refs).filter(table => this.info.refs[table]!.some(isPlace));
  }

  /** All that the player's places have brought, once the race is over. */
  get placeRewards() {
    return this.placeTables.flatMap(table => getPlaceReward(this.info, table) ?? []);
  }
}
