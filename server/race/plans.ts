import { net } from '@gen/net';
import { eGetWayType, eOpenRefId, type RaceKind } from '@/data/constants';
import { shareOf } from '@/game/view/dynamicActivity/activityRules';
import type { Plan, Race } from '../activities';
import type { RaceDays } from './turns';

export type Places = [rank1: number, rank2: number, reward: string][];
type Stages = [targetValue: number, reward: string][];
type Gifts = [name: string, reward: string, cost: string, limit: number][];

/** The ranking list of a race: by a row of CHALLENGE_RANK_TYPE in this city, else one of those that towns have together. */
type Ranking =
  | { among: 'city'; isLocal?: undefined; type: RaceKind }
  | { among: 'guilds'; isLocal: true; type: RaceKind }
  | { among: 'guilds' | 'towns'; isLocal?: undefined; type: net.CmdKfRankType };

interface About extends Pick<Race, 'stat' | 'best'>, Pick<Plan, 'key' | 'name' | 'icon' | 'feast' | 'fnId'> {
  title: string;
  /** Who wins, as a question. */
  contest: string;
  goal: eGetWayType;
  /** What the button says that leads there. */
  action?: string;
  /** It is run by what grows with the player: its stages are `SHARES`. */
  isShare?: boolean;
  stages: Stages;
}

type Line = About & Ranking;

const GIFTS: Gifts = [
  ['加油小礼包', '1_200127_8', '1_100002_60', 3],
  ['冲刺大礼包', '1_200128_4', '1_100002_220', 2],
  ['夺魁豪礼包', '1_200128_11', '1_100002_600', 1],
];

/** Hundredths of what a good player gains: the goals of who competes by what grows with him. */
export const SHARES = [10, 20, 40, 60, 80] as const;
const REWARDS = [
  '1_100005_40',
  '1_100002_10,1_100005_40',
  '1_100002_15,1_100005_60',
  '1_100002_20,1_100005_80',
  '1_100002_30,1_200011_3',
];
export const deeds = (...targets: number[]) => REWARDS.map((reward, i): [number, string] => [targets[i]!, reward]);

/** Diamonds, gold and books, as much as a good week of daily tasks for the first. */
export const PEOPLE: Places = [
  [1, 1, '1_100002_800,1_100005_600,1_200011_20'],
  [2, 2, '1_100002_600,1_100005_450,1_200011_15'],
  [3, 3, '1_100002_500,1_100005_350,1_200011_12'],
  [4, 10, '1_100002_320,1_100005_240,1_200011_8'],
  [11, 20, '1_100002_200,1_100005_160,1_200011_5'],
  [21, 50, '1_100002_120,1_100005_100,1_200011_3'],
  [51, 100, '1_100002_60,1_100005_50,1_200011_1'],
];
/** Among all towns, where the towns' rewards come on top. */
const FAR_PEOPLE: Places = [
  [1, 1, '1_100002_400,1_100005_800,1_200011_25'],
  [2, 2, '1_100002_320,1_100005_650,1_200011_20'],
  [3, 3, '1_100002_260,1_100005_500,1_200011_16'],
  [4, 10, '1_100002_200,1_100005_380,1_200011_12'],
  [11, 20, '1_100002_140,1_100005_260,1_200011_8'],
  [21, 50, '1_100002_90,1_100005_160,1_200011_5'],
  [51, 100, '1_100002_50,1_100005_80,1_200011_2'],
];
/** For everybody of a town, or of a guild, who has done his part. */
export const TEAMS: Places = [
  [1, 1, '1_100002_120,1_100005_300'],
  [2, 3, '1_100002_80,1_100005_200'],
  [4, 9, '1_100002_50,1_100005_100'],
  [10, 40, '1_100002_30,1_100005_50'],
];
/** What its president gets besides. */
const PRESIDENTS: Places = [
  [1, 1, '1_100002_100,1_200011_10'],
  [2, 3, '1_100002_60,1_200011_6'],
  [4, 9, '1_100002_30,1_200011_3'],
];

const KINDS = {
  city: { type: net.CmdEnumActivityType.rankActivity, prefix: 'rank' },
  towns: { type: net.CmdEnumActivityType.kfRankActivity, prefix: 'kfRank' },
  guilds: {
    type: net.CmdEnumActivityType.kfGuildRankActivity,
    way: eGetWayType.KF_CHALLENGE_RANK,
    prefix: 'kfGuildRank',
  },
};

/** A race from a line of the calendar: its places, stages and packages are the same for all of a kind. */
export function race(line: Line): Omit<Plan, keyof RaceDays> {
  const { type, title, contest, stat, goal, action = '去冲榜', among, isLocal, best, isShare, stages, ...plan } = line;
  const { prefix, ...kind } = KINDS[among];
  const isHome = among === 'city' || !!isLocal;
  const places = (rows: Places, by?: 'town' | 'guild' | 'president') =>
    rows.map(([rank1, rank2, reward]) => ({ stat, by, rank1, rank2, reward }));
  const rewards = {
    city: { RewardRef: places(PEOPLE) },
    towns: { RewardRef: places(FAR_PEOPLE), ServerRewardRef: places(TEAMS.slice(0, 3), 'town') },
    guilds: { RewardRef: places(PRESIDENTS, 'president'), MemberRewardRef: places(TEAMS, 'guild') },
  }[among];
  const goalOf = isShare ? shareOf(stat) : stat;
  const tables = {
    ConfigRef: [{ refId: type }],
    Ref: [{ type, title, resources: isHome ? plan.feast : among, stat, way: goal, action }],
    StageRef: stages.map(([targetValue, reward], i) => ({ refId: i + 1, stat: goalOf, targetValue, reward })),
    GiftRef: GIFTS.map(([name, reward, cost, limit], i) => ({ refId: i + 1, name, reward, cost, limit })),
    ...rewards,
  };
  return {
    ...plan,
    ...kind,
    race: { type, among, isLocal, stat, best, isShare },
    way: isHome ? eGetWayType.DyRankActivity : eGetWayType.KF_CHALLENGE_RANK,
    fnId: isHome ? plan.fnId : eOpenRefId.kfChallengeRank,
    description: `${contest}，谁就是榜首。${isShare ? '阶段奖励，只跟同级的好手比。' : ''}`,
    tables: Object.fromEntries(Object.entries(tables).map(([name, rows]) => [`${prefix}Activity${name}`, rows])),
  };
}
