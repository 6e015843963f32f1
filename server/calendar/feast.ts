/*
 * Builds the single plan of the flower feast. Troubles and score steps hand out flowers, and the
 * shop takes them. The score also drives the ranks and the city race, so the stat name 'score' has
 * to stay the same in the tables, the race and ownStats.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { FeastRefs } from '@/game/view/feast/feastRules';
import type { Plan } from '../activities';
import { diamonds, gold, item, tickets, wishes } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';

const { FeastFlower } = eCURRENCY_INITIAL_TYPE;
/**
 * Rewards and prices both use it, and the plan names the same item as its points.
 */
const flowers = (count: number) => item(FeastFlower, count);

/** Two a day, for six days. */
const TROUBLES = 12;

/**
 * Steps are totals, not amounts on top of the last step. Three of the six bring flowers, 200 in
 * all.
 */
const SCORES: [score: number, reward: string][] = [
  [40, `${diamonds(30)},${flowers(40)}`],
  [120, `${gold(100)},${flowers(60)}`],
  [240, `${diamonds(60)},${tickets(1)}`],
  [380, `${wishes(1)},${flowers(100)}`],
  [520, `${diamonds(100)},${tickets(2)}`],
  [660, `${wishes(2)},${gold(200)}`],
];

/**
 * Ranks 1 to 100 are covered without a gap, both ends of a row included.
 */
const PLACES: [rank1: number, rank2: number, reward: string][] = [
  [1, 1, `${diamonds(600)},${tickets(6)}`],
  [2, 3, `${diamonds(400)},${tickets(4)}`],
  [4, 10, `${diamonds(250)},${tickets(2)}`],
  [11, 30, `${diamonds(150)},${gold(200)}`],
  [31, 100, `${diamonds(60)},${gold(100)}`],
];

/**
 * Costs are in flowers. Buying out all but the two daily rows takes 3210, while troubles and
 * scores bring 920, so players have to choose.
 */
const GOODS: [reward: string, cost: number, resetType: number, limit: number][] = [
  [tickets(1), 80, IN_ALL, 6],
  [wishes(1), 120, IN_ALL, 4],
  [diamonds(50), 100, IN_ALL, 4],
  [item(200183, 1), 30, A_DAY, 2],
  [item(200152, 1), 30, A_DAY, 2],
  [item(200011, 5), 40, IN_ALL, 10],
  [item(200073, 5), 50, IN_ALL, 8],
  [item(200114, 1), 90, IN_ALL, 5],
  [gold(80), 30, IN_ALL, 20],
];

/**
 * The twelve trouble rows differ only in refId: each asks for 1, not for a running total. Together
 * they bring 720 flowers.
 */
const tables: FeastRefs = {
  feastTroubleRef: Array.from({ length: TROUBLES }, (_, i) => ({
    ...{ refId: i + 1, stat: 'trouble', targetValue: 1 },
    reward: `${diamonds(20)},${gold(50)},${flowers(60)}`,
  })),
  feastScoreRef: SCORES.map(([targetValue, reward], i) => ({ refId: i + 1, stat: 'score', targetValue, reward })),
  feastRankRef: PLACES.map(([rank1, rank2, reward]) => ({ stat: 'score', rank1, rank2, reward })),
  feastShopRef: GOODS.map(([reward, cost, resetType, limit], i) => ({
    ...{ refId: i + 1, reward, cost: flowers(cost), resetType, limit },
  })),
};

/**
 * The spread of weekOf stands first, so the fields written out here win over its own.
 */
export const plans: Plan<FeastRefs>[] = [
  {
    ...weekOf('feast'),
    key: 'feast',
    type: net.CmdEnumActivityType.feastActivity,
    name: '花宴',
    description: '花开在桌上，菜摆在花里。坐哪儿都有蝴蝶。',
    farewell: '灯先别关。还有人在找筷子。',
    icon: 'icon/cherry-blossom',
    way: eGetWayType.Feast,
    fnId: eOpenRefId.Feast,
    feast: 'spring',
    isMain: true,
    points: FeastFlower,
    late: { gold: 2, from: 'closeTime' },
    race: { among: 'city', stat: 'score', best: 130 },
    ownStats: ['trouble', 'score'],
    tables,
  },
];
