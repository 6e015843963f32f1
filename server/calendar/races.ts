/*
 * Makes one plan for each contest between players, all of the same activity type and with the same
 * prizes and gifts. `race` takes a short description, splits off what belongs in the tables and
 * passes the rest on as the plan. The reward bands join without a gap from place 1 to 100, and
 * each is stamped with the stat of its race.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import type { RaceRefs } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import type { Plan } from '../activities';
import type { Stats } from '../stats';

/** Up to 20 places each: diamonds, gold and books, as much as a good week of daily tasks for the first. */
const REWARDS: [rank1: number, rank2: number, reward: string][] = [
  [1, 1, '1_100002_800,1_100005_600,1_200011_20'],
  [2, 2, '1_100002_600,1_100005_450,1_200011_15'],
  [3, 3, '1_100002_500,1_100005_350,1_200011_12'],
  [4, 10, '1_100002_320,1_100005_240,1_200011_8'],
  [11, 20, '1_100002_200,1_100005_160,1_200011_5'],
  [21, 50, '1_100002_120,1_100005_100,1_200011_3'],
  [51, 100, '1_100002_60,1_100005_50,1_200011_1'],
];

/**
 * Position becomes refId, so these are 1 to 3 in every race.
 */
const GIFTS: [name: string, reward: string, cost: string, limit: number][] = [
  ['加油小礼包', '1_100005_120,1_200011_2', '1_100002_60', 3],
  ['冲刺大礼包', '1_100005_500,1_200011_8', '1_100002_220', 2],
  ['夺魁豪礼包', '1_100005_1500,1_200011_25', '1_100002_600', 1],
];

/**
 * `day`, `every` and `runs` are the schedule. In a cycle of six days race-money holds days 0 to 2
 * and race-power days 3 to 5, which alone leaves no day empty; the other three overlap them.
 * Shortening either one can open a gap.
 */
interface Race extends Pick<Plan, 'key' | 'name' | 'icon' | 'day' | 'every' | 'runs' | 'feast'> {
  type: number;
  title: string;
  /** Who wins, as a question. */
  contest: string;
  /**
   * Both the ranking row and the reward rows carry it, so they can't drift apart.
   */
  stat: keyof Stats;
  pace: number;
  /**
   * Where the counting is done. It goes into the table row, while the plan's own `way` leads to
   * the race.
   */
  goal: eGetWayType;
}

/**
 * `type` is taken out of the rest because the plan has another `type`, the activity. `contest` is
 * set into a sentence, so it needs no full stop. Give each race a feast: `resources` is read from
 * it, and the `!` keeps the compiler quiet if it is left out.
 */
export const race = ({ type, title, contest, stat, pace, goal, ...plan }: Race): Plan => {
  const tables: RaceRefs = {
    rankActivityRef: [{ type, title, resources: plan.feast!, stat, pace, way: goal }],
    rankActivityRewardRef: REWARDS.map(([rank1, rank2, reward]) => ({ stat, rank1, rank2, reward })),
    rankActivityGiftRef: GIFTS.map(([name, reward, cost, limit], i) => ({ refId: i + 1, name, reward, cost, limit })),
  };
  return {
    ...plan,
    type: net.CmdEnumActivityType.rankActivity,
    description: `比赛期间，${contest}，谁就是榜首。`,
    way: eGetWayType.DyRankActivity,
    claims: 1,
    tables: { ...tables },
  };
};

/** Every day at least one of them runs. */
export const plans = [
  race({
    key: 'race-money',
    name: '赚速冲榜',
    icon: 'icon/money-bag',
    feast: 'harbour',
    type: 1,
    title: '赚速提升',
    contest: '谁的赚速涨得最多',
    stat: 'makeMoneySpeed',
    pace: 0,
    goal: eGetWayType.BUILDING,
    day: 0,
    every: 6,
    runs: 3,
  }),
  race({
    key: 'race-celebration',
    name: '庆典冲榜',
    icon: 'icon/party-popper',
    feast: 'newyear',
    type: 17,
    title: '举办庆典',
    contest: '谁办的庆典最多',
    stat: 'celebrations',
    pace: 5,
    goal: eGetWayType.MARKETING_VIEW,
    day: 1,
    every: 6,
    runs: 4,
  }),
  race({
    key: 'race-power',
    name: '势力冲榜',
    icon: 'icon/trophy',
    feast: 'lantern',
    type: 2,
    title: '势力提升',
    contest: '谁的势力涨得最多',
    stat: 'talentPower',
    pace: 0,
    goal: eGetWayType.TALENT,
    day: 3,
    every: 6,
    runs: 3,
  }),
  race({
    key: 'race-workers',
    name: '招贤冲榜',
    icon: 'icon/handshake',
    feast: 'rose',
    type: 22,
    title: '招募员工',
    contest: '谁招的员工最多',
    stat: 'workersHired',
    pace: 40,
    goal: eGetWayType.BUILDING,
    day: 5,
    every: 12,
    runs: 3,
  }),
  race({
    key: 'race-hatch',
    name: '孵化冲榜',
    icon: 'icon/hatching-chick',
    feast: 'spring',
    type: 19,
    title: '孵化灵宠',
    contest: '谁孵的蛋最多',
    stat: 'petHatches',
    pace: 0,
    goal: eGetWayType.PET_LOTTERY,
    day: 11,
    every: 12,
    runs: 3,
  }),
];
