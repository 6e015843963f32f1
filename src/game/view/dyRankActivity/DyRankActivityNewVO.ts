import { CHALLENGE_RANK_TYPE, type RaceKind } from '@/data/constants';
import { type ActivityGoods, type GoalRef, type PlaceRef, rowOfPlace } from '@/game/view/dynamicActivity/activityRules';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';

const GUILD_RACES = [13, 14, 15];

/** What a race is about. */
export interface RankActivityRef {
  /** By which ranking list it is run. */
  type: number;
  /** The name of the score. */
  title: string;
  /** Its banner, which bears the name of a feast. */
  resources: string;
  /** The figure whose rise is the score. */
  stat: string;
  /** Where the score is made. */
  way: number;
  /** What the button says that leads there. */
  action: string;
}

/** A package that is sold while the race runs. */
export interface RankGiftRef extends ActivityGoods {
  name: string;
}

type CityRaceRef = RankActivityRef & { type: RaceKind };

/** The tables of a race. */
export type RaceRefs = {
  rankActivityRef: CityRaceRef[];
  rankActivityRewardRef: PlaceRef[];
  rankActivityGiftRef: RankGiftRef[];
};

/** A race of this city. */
export class DyRankActivityNewVO {
  constructor(readonly info: DynamicActivityVO) {}

  get activityId() {
    return this.info.activityId;
  }

  get activityRef() {
    return this.info.getRefs<CityRaceRef>('rankActivityRef')[0]!;
  }

  get type() {
    return this.activityRef.type;
  }

  get isOfGuilds() {
    return GUILD_RACES.includes(this.type);
  }

  get rankType() {
    return CHALLENGE_RANK_TYPE[this.type];
  }

  get rewards() {
    return this.info.getRefs<PlaceRef>('rankActivityRewardRef');
  }

  get gifts() {
    return this.info.getRefs<RankGiftRef>('rankActivityGiftRef');
  }

  /** What there is for coming so far. */
  getRankStageRef() {
    return this.info.getRefs<GoalRef>('rankActivityStageRef');
  }

  rewardOf(place: number) {
    return rowOfPlace(this.rewards, place);
  }
}
