/*
 * Builds the plan of the big wheel, a main activity of seven days with two more for claims.
 * Logins, tasks and charges hand out rides, the activity's own item, and the shop takes them.
 * Turns of the wheel are counted under ROUNDS, which the investment rows measure. The short tuples
 * at the top hold only what differs between rows; tables adds numbers, stats and cells to them.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { type CyclicityRefs, ROUNDS, VIP_EXP_A_YUAN } from '@/game/view/cyclicityActivity/cyclicityRules';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { Plan } from '../activities';
import { diamonds, gold, item, suit, tickets } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';
import type { Stats } from '../stats';

const { CYCLICITY_ACTIVITY_ITEM } = eCURRENCY_INITIAL_TYPE;
/**
 * Used for rewards and shop prices alike, and the plan names the same item as its points.
 */
const rides = (count: number) => item(CYCLICITY_ACTIVITY_ITEM, count);

/**
 * The place in the list is the number of login days asked for. Seven entries match the plan's runs
 * of 7; an eighth could not be reached in that time.
 */
const LOGIN = [gold(100), diamonds(30), item(200011, 6), tickets(2), rides(30), item(200012, 2), tickets(5)];

/**
 * The count is in rides. The four daily tasks bring 48 a day, or 336 in seven days, and the three
 * others 120 once. With the 30 from LOGIN that makes 486.
 */
const TASKS: [desc: string, stat: keyof Stats, targetValue: number, resetType: number, count: number, way: number][] = [
  ['举办3场庆典，从上面看得见', 'celebrations', 3, A_DAY, 12, 15],
  ['培养伙伴10次，怕高的先练胆', 'talentTrainings', 10, A_DAY, 12, 1],
  ['接受1次赐福，求它别停在半空', 'blessings', 1, A_DAY, 12, 222],
  ['送出花篮1个，轮子转过来接', 'basketsGiven', 1, A_DAY, 12, 2],
  ['招募伙伴10次，一舱坐得下', 'talentRecruits', 10, IN_ALL, 40, 165],
  ['送花10朵，从舱里往下撒', 'flowersGiven', 10, IN_ALL, 40, 45],
  ['替商会砍价5回，砍的是票价', 'bargains', 5, IN_ALL, 40, 59],
];

/** On these days of the wheel, for who has put in his spoonful. */
const INVESTMENT: [day: number, diamonds: number][] = [
  [2, 300],
  [3, 500],
  [5, 900],
  [7, 2300],
];

/**
 * Thresholds on yuanPaid, not prices of single purchases. All four together bring 260 rides,
 * exactly the price of one suit.
 */
const CHARGES: [desc: string, yuan: number, reward: string][] = [
  ['坐一站', 6, `${rides(20)},${diamonds(60)}`],
  ['坐半圈', 30, `${rides(40)},${diamonds(300)},${gold(200)}`],
  ['坐一圈', 98, `${rides(80)},${diamonds(900)},${gold(500)}`],
  ['不下来了', 198, `${rides(120)},${diamonds(1800)},${item(200012, 8)}`],
];

/**
 * Costs are in rides. Both suits take 520, more than the 486 that logins and tasks bring, so
 * having both needs a charge as well.
 */
const GOODS: [reward: string, cost: number, limit: number][] = [
  [suit(508014), 260, 1],
  [suit(508066), 260, 1],
  [tickets(1), 20, 10],
  [diamonds(50), 30, 5],
  [gold(100), 12, 10],
  [item(200073, 5), 15, 10],
  [item(200012, 1), 20, 5],
  [item(200011, 3), 10, 10],
  [item(200183, 1), 15, 5],
];

/**
 * The investment rows all name product 461, so one purchase stands behind all four, worth 4000
 * diamonds in total. In the charge rows the yuan figure is used three times: as target, as
 * progress shown and, times VIP_EXP_A_YUAN, as vipExp.
 */
const tables: CyclicityRefs = {
  cyclicityActivityLoginRef: LOGIN.map((reward, i) => ({
    ...{ refId: i + 1, stat: 'loginDays', targetValue: i + 1, reward },
  })),
  cyclicityActivityTaskRef: TASKS.map(([desc, stat, targetValue, resetType, count, way], i) => ({
    ...{ refId: i + 1, desc, stat, targetValue, resetType, reward: rides(count), targetLocation: `${way}` },
  })),
  cyclicityActivityInvestmentRef: INVESTMENT.map(([targetValue, count], i) => ({
    ...{ refId: i + 1, stat: ROUNDS, targetValue, reward: diamonds(count), isPaid: true, productId: 461 },
  })),
  cyclicityActivityChargeRef: CHARGES.map(([desc, yuan, reward], i) => ({
    ...{ refId: i + 1, desc, stat: 'yuanPaid', targetValue: yuan, reward },
    ...{ vipExp: yuan * VIP_EXP_A_YUAN, showProgress: yuan },
  })),
  cyclicityActivityCollectRef: GOODS.map(([reward, cost, limit], i) => ({
    ...{ refId: i + 1, reward, cost: rides(cost), limit },
  })),
};

/**
 * weekOf is spread first on purpose: the runs, claims and key below it replace whatever it gives.
 * Moved to the end, it could overrule them.
 */
export const plans: Plan<CyclicityRefs>[] = [
  {
    ...weekOf('wheel'),
    // The seventh day is the best one, and tickets are good for two more.
    runs: 7,
    claims: 2,
    key: 'wheel',
    type: net.CmdEnumActivityType.CyclicityActivity,
    name: '又转一圈',
    description: '河边立起个大轮子。坐上去，看看自家屋顶，再下来。',
    farewell: '轮子拆走了。河边留下一个圆，草长得比别处高。',
    icon: 'icon/ferris-wheel',
    way: eGetWayType.CYCLICITY_ACTIVITY,
    fnId: eOpenRefId.CyclicityActivity,
    feast: 'starry',
    isMain: true,
    points: CYCLICITY_ACTIVITY_ITEM,
    late: { gold: 6, from: 'closeTime' },
    ownStats: [ROUNDS],
    tables,
  },
];
